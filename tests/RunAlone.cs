using System.Diagnostics;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// Runs the tests of this project where there is no SDK, such as under Wine.
//   Core.Tests.exe                     runs all tests
//   Core.Tests.exe Room Save           runs the tests that have "Room" or "Save" in their names
//   Core.Tests.exe Room -Wiring        runs those with "Room", but none with "Wiring"
Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true }); // a StreamWriter writes UTF-8 on every system
string[] wordsToSkip = [.. args.Where(word => word.StartsWith('-')).Select(word => word.TrimStart('-'))];
string[] wordsToFind = [.. args.Where(word => !word.StartsWith('-'))];

Assembly tests = Assembly.GetExecutingAssembly();
var listener = new Listener();
var options = new Options();
using var framework = new XunitTestFramework(listener);
using ITestFrameworkDiscoverer discoverer = framework.GetDiscoverer(Reflector.Wrap(tests));
discoverer.Find(includeSourceInformation: false, listener, options);
listener.Wait();
List<ITestCase> chosen = listener.Found.FindAll(test => IsChosen(test.DisplayName));

// The tests get as large a stack as the game, which needs it to load rooms.
const int STACK_BYTES = 32 << 20; // 32 MB
using ITestFrameworkExecutor executor = framework.GetExecutor(tests.GetName());
var play = new Thread(() => executor.RunTests(chosen, listener, options), STACK_BYTES);
play.Start();
listener.Wait();
bool hasPassed = listener is { Failed: 0, Passed: > 0 };
Console.WriteLine($"{(hasPassed ? "Passed" : "Failed")}!  - Failed: {listener.Failed}, Passed: {listener.Passed} - {tests.GetName().Name}");
Environment.Exit(hasPassed ? 0 : 1); // ends the process even if a test has left threads running

bool IsChosen(string name)
{
    if (wordsToSkip.Any(name.Contains)) return false;
    return wordsToFind.Length == 0 || wordsToFind.Any(name.Contains);
}

/// <summary>Hears from xUnit which tests there are and how they end, and writes down each failure.</summary>
internal sealed class Listener : LongLivedMarshalByRefObject, IMessageSink
{
    private static readonly TimeSpan _longestTest = TimeSpan.FromMinutes(10);

    private readonly AutoResetEvent _done = new(false);
    private string _currentTest = "";
    private long _startOfTest = Stopwatch.GetTimestamp();

    public List<ITestCase> Found { get; } = [];

    public int Passed { get; private set; }

    public int Failed { get; private set; }

    /// <summary>
    /// Waits until xUnit has found or run all tests. Gives up when one test takes too long, because a thread that hangs can't be ended.
    /// </summary>
    public void Wait()
    {
        while (!_done.WaitOne(TimeSpan.FromSeconds(1)))
        {
            if (Stopwatch.GetElapsedTime(_startOfTest) < _longestTest) continue;
            Console.WriteLine($"FAILED {_currentTest}\nIt does not end.");
            Failed++;
            return;
        }
    }

    /// <summary>Is called by xUnit for all that happens.</summary>
    /// <returns>Whether xUnit is to go on.</returns>
    public bool OnMessage(IMessageSinkMessage message)
    {
        switch (message)
        {
            case ITestCaseDiscoveryMessage found:
                Found.Add(found.TestCase);
                break;
            case ITestStarting starting:
                _currentTest = starting.Test.DisplayName;
                _startOfTest = Stopwatch.GetTimestamp();
                break;
            case ITestPassed:
                Passed++;
                break;
            case ITestFailed failed:
                AddFailure(failed.Test.DisplayName, failed);
                break;
            case IFailureInformation trouble: // outside a test, such as while a class cleans up
                AddFailure(message.GetType().Name, trouble);
                break;
            case IDiscoveryCompleteMessage or ITestAssemblyFinished:
                _done.Set();
                break;
        }
        return true;
    }

    private void AddFailure(string name, IFailureInformation failure)
    {
        Failed++;
        Console.WriteLine($"FAILED {name}\n{ExceptionUtility.CombineMessages(failure)}\n{ExceptionUtility.CombineStackTraces(failure)}\n");
    }
}

/// <summary>Tells xUnit to run one test after another. All other options have their default values.</summary>
internal sealed class Options : LongLivedMarshalByRefObject, ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
{
    private readonly Dictionary<string, object?> _values = new() { ["xunit.execution.DisableParallelization"] = true };

    /// <returns>The default value of the type if nobody has set the option, which is what xUnit expects.</returns>
    public TValue GetValue<TValue>(string name) => _values.GetValueOrDefault(name) is TValue value ? value : default!;

    public void SetValue<TValue>(string name, TValue value) => _values[name] = value;
}

using System.Diagnostics;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// Runs the tests of this project where there is no SDK, such as under Wine: all, or those that have one of these words in
// their names, and none of those that follow a "-": Core.Tests.exe Room Save -Wiring_in_a_circle
Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true }); // in UTF-8
Assembly tests = Assembly.GetExecutingAssembly();
var listener = new Listener();
using var framework = new XunitTestFramework(listener);
using ITestFrameworkDiscoverer discoverer = framework.GetDiscoverer(Reflector.Wrap(tests));
discoverer.Find(includeSourceInformation: false, listener, listener);
listener.Wait();
ILookup<bool, string> words = args.ToLookup(word => word.StartsWith('-'), word => word.TrimStart('-'));
List<ITestCase> chosen = listener.Found.FindAll(test =>
    !words[true].Any(test.DisplayName.Contains) && (!words[false].Any() || words[false].Any(test.DisplayName.Contains)));
using ITestFrameworkExecutor executor = framework.GetExecutor(tests.GetName());
var play = new Thread(() => executor.RunTests(chosen, listener, listener), maxStackSize: 32 << 20); // as the game's
play.Start();
listener.Wait();
bool isWell = listener is { Failed: 0, Passed: > 0 };
Console.WriteLine($"{(isWell ? "Passed" : "Failed")}!  - Failed: {listener.Failed}, Passed: {listener.Passed} - {tests.GetName().Name}");
Environment.Exit(isWell ? 0 : 1); // whatever threads the tests have left

internal sealed class Listener : LongLivedMarshalByRefObject, IMessageSink, ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
{
    private static readonly TimeSpan _longestTest = TimeSpan.FromMinutes(10);

    private readonly Dictionary<string, object?> _options = new() { ["xunit.execution.DisableParallelization"] = true };
    private readonly AutoResetEvent _done = new(false);
    private string _current = "";
    private long _since = Stopwatch.GetTimestamp();

    public List<ITestCase> Found { get; } = [];

    public int Passed, Failed;

    /// <summary>Gives up all when one test takes too long, for nothing ends a thread that hangs.</summary>
    public void Wait()
    {
        while (!_done.WaitOne(TimeSpan.FromSeconds(1)))
        {
            if (Stopwatch.GetElapsedTime(_since) < _longestTest) continue;
            Console.WriteLine($"FAILED {_current}\nIt does not end.");
            Failed++;
            return;
        }
    }

    public TValue GetValue<TValue>(string name) => _options.GetValueOrDefault(name) is TValue value ? value : default!;

    public void SetValue<TValue>(string name, TValue value) => _options[name] = value;

    public bool OnMessage(IMessageSinkMessage message)
    {
        if (message is ITestCaseDiscoveryMessage found) Found.Add(found.TestCase);
        if (message is ITestStarting starting) (_current, _since) = (starting.Test.DisplayName, Stopwatch.GetTimestamp());
        if (message is ITestPassed) Passed++;
        if (message is ITestFailed failed) Tell(failed.Test.DisplayName, failed);
        else if (message is IFailureInformation trouble) Tell(message.GetType().Name, trouble);
        if (message is IDiscoveryCompleteMessage or ITestAssemblyFinished) _done.Set();
        return true;
    }

    private void Tell(string name, IFailureInformation failure)
    {
        Failed++;
        Console.WriteLine($"FAILED {name}\n{ExceptionUtility.CombineMessages(failure)}\n{ExceptionUtility.CombineStackTraces(failure)}\n");
    }
}

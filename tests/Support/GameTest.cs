using System.Collections.Concurrent;
using System.Diagnostics;

namespace Support;

/// <summary>
/// A test that plays: it starts with a fresh game without a window, on simulated time, and fails if an error or
/// exception that it did not expect is in the log at its end.
/// </summary>
public abstract partial class GameTest : IDisposable
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(30);

    private readonly ConcurrentQueue<LogLine> _log = [];
    private readonly HashSet<LogLine> _expected = new(ReferenceEqualityComparer.Instance);

    /// <param name="setup">The game to start; by default an empty one.</param>
    protected GameTest(GameSetup? setup = null)
    {
        Log.Written += _log.Enqueue;
        StartGame(setup ?? new GameSetup());
    }

    protected Game Game { get; private set; } = null!;

    protected SimulatedClock Clock { get; } = new();

    /// <summary>The platform under the game. Its files outlast a restart, and go when the test ends.</summary>
    protected TestPlatform Device { get; } = new();

    /// <summary>All that was logged during this test.</summary>
    protected IEnumerable<LogLine> Logged => _log;

    private IEnumerable<LogLine> UnexpectedFailures => _log.Where(line => line.IsFailure && !_expected.Contains(line));

    public virtual void Dispose()
    {
        Game.Dispose();
        Device.Dispose();
        Log.Written -= _log.Enqueue;
        GC.SuppressFinalize(this);
        AssertNoErrors();
    }

    /// <summary>Quits the game that runs and starts another; data may name the test's own types in it too.</summary>
    protected void StartGame(GameSetup setup)
    {
        Engine.Game.Current?.Dispose();
        Game = new Game(setup with
        {
            Assemblies = [.. setup.Assemblies.Append(GetType().Assembly).Distinct()],
            Clock = Clock,
            CollectsGarbage = false, // at every change of rooms, that would take a third of some tests' work
            Platform = setup.Platform ?? Device,
            Seed = setup.Seed ?? 1,
        });
    }

    /// <summary>Quits the game and starts the same one again.</summary>
    protected void RestartGame() => StartGame(Game.Setup);

    protected void Tick(int frames = 1)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            Clock.Advance(1.0 / Time.TargetFrameRate);
            Game.Tick();
        }
    }

    /// <summary>Lets that much time pass, to the nearest frame.</summary>
    protected void WaitSeconds(float seconds) => Tick((int)MathF.Round(seconds * Time.TargetFrameRate));

    /// <summary>Lets time pass until something has happened; fails if it has not after <paramref name="maxSeconds"/> seconds.</summary>
    protected void WaitUntil(Func<bool> happened, float maxSeconds = 30)
    {
        for (float left = maxSeconds * Time.TargetFrameRate; left > 0 && !happened(); left--) Tick();
        if (happened()) return;
        AssertNoErrors();
        Assert.Fail($"It did not happen within {maxSeconds} s.");
    }

    /// <summary>Plays on until work of other threads or the network has ended. Gives its result, or throws its failure.</summary>
    protected T Finish<T>(Task<T> work)
    {
        const int FRAME_MILLISECONDS = 2;
        for (var waited = Stopwatch.StartNew(); !work.IsCompleted; Thread.Sleep(FRAME_MILLISECONDS))
        {
            if (waited.Elapsed > _patience) Assert.Fail($"It did not end within {_patience.TotalSeconds} s.");
            Tick();
        }
        return work.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Finish{T}"/>
    protected void Finish(Task work) => Finish(work.ContinueWith(ended =>
    {
        ended.GetAwaiter().GetResult();
        return true;
    }, TaskScheduler.Default));

    /// <summary>
    /// Plays on until other threads have done their part. The clock stands still, so that no time limit is over before they had
    /// a chance.
    /// </summary>
    protected void AwaitThreads(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Game.Tick();
        return happened();
    }, _patience), $"It did not happen within {_patience.TotalSeconds} s.");

    /// <summary>Asserts that errors or exceptions with this text were logged, and accepts them. Returns how many.</summary>
    protected int ExpectError(string text)
    {
        List<LogLine> found = [.. UnexpectedFailures.Where(line => line.Message.Contains(text))];
        if (found.Count == 0) Assert.Fail($"No error with '{text}' was logged. The log has:\n{string.Join('\n', _log)}");
        _expected.UnionWith(found);
        return found.Count;
    }

    /// <summary>Accepts the errors with this text that were logged so far, if there are any.</summary>
    protected void AllowErrors(string text) =>
        _expected.UnionWith([.. UnexpectedFailures.Where(line => line.Message.Contains(text))]);

    /// <summary>Accepts all that was logged so far, and lets go of it: for a long run in which errors are the rule.</summary>
    protected void ForgetLog()
    {
        _log.Clear();
        _expected.Clear();
    }

    protected void AssertNoErrors()
    {
        List<LogLine> failures = [.. UnexpectedFailures];
        _expected.UnionWith(failures);
        if (failures.Count > 0) Assert.Fail($"The log has {failures.Count} errors:\n{string.Join('\n', failures.Take(5))}");
    }

    /// <summary>Asserts that two points are the same but for rounding.</summary>
    protected static void AssertNear(Vector3 expected, Vector3 actual, float within = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"Expected {expected}, but it is {actual}.");

    /// <inheritdoc cref="AssertNear(Vector3, Vector3, float)"/>
    protected static void AssertNear(Vector2 expected, Vector2 actual, float within = 1e-4f) =>
        AssertNear(expected.WithZ(0), actual.WithZ(0), within);

    /// <summary>The bytes that this thread allocates while it does something.</summary>
    protected static long BytesAllocatedBy(Action work)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}

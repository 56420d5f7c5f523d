using System.Collections.Concurrent;
using System.Diagnostics;

namespace Support;

/// <summary>
/// A test that plays a game without a window, on simulated time. Each test starts with a new game. It fails if an error or an exception was
/// logged that the test has not expected.
/// </summary>
public abstract partial class GameTest : IDisposable
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(30); // of real time, for the work of other threads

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

    /// <summary>
    /// The device on which the game runs. Its files are still there after a restart of the game, and are deleted when the test ends.
    /// </summary>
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

    /// <summary>
    /// Quits the game that runs, and starts another one. Saves of that game may also contain types that the test declares.
    /// </summary>
    protected void StartGame(GameSetup setup)
    {
        Engine.Game.Current?.Dispose();
        Game = new Game(setup with
        {
            Assemblies = [.. setup.Assemblies.Append(GetType().Assembly).Distinct()],
            Clock = Clock,
            CollectsGarbage = false, // a collection at every change of rooms would take a third of the time of some tests
            Platform = setup.Platform ?? Device,
            Seed = setup.Seed ?? 1,
        });
    }

    /// <summary>Quits the game and starts the same one again.</summary>
    protected void RestartGame() => StartGame(Game.Setup);

    /// <summary>Lets the game go on for some frames.</summary>
    protected void Tick(int frames = 1)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            Clock.Advance(1.0 / Time.TargetFrameRate);
            Game.Tick();
        }
    }

    /// <summary>Lets the game go on for some seconds, rounded to whole frames.</summary>
    protected void WaitSeconds(float seconds) => Tick((int)MathF.Round(seconds * Time.TargetFrameRate));

    /// <summary>
    /// Lets the game go on until something has happened. The test fails if that takes more than <paramref name="maxSeconds"/> seconds.
    /// </summary>
    protected void WaitUntil(Func<bool> happened, float maxSeconds = 30)
    {
        for (float framesLeft = maxSeconds * Time.TargetFrameRate; framesLeft > 0 && !happened(); framesLeft--) Tick();
        if (happened()) return;
        AssertNoErrors();
        Assert.Fail($"It did not happen within {maxSeconds} s.");
    }

    /// <summary>Lets the game go on until some work on other threads or in the network has ended.</summary>
    /// <returns>The result of the work. If it has failed, this throws its exception.</returns>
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
    /// Lets the game go on until other threads have done their part. The game's clock stands still meanwhile. Otherwise, a time limit in
    /// the game could be over before the threads had a chance.
    /// </summary>
    protected void AwaitThreads(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Game.Tick();
        return happened();
    }, _patience), $"It did not happen within {_patience.TotalSeconds} s.");

    /// <summary>Asserts that errors or exceptions with this text were logged, and accepts them.</summary>
    /// <returns>How many there were.</returns>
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

    /// <summary>
    /// Accepts all that was logged so far, and frees its memory. This is for long tests in which many errors are expected.
    /// </summary>
    protected void ForgetLog()
    {
        _log.Clear();
        _expected.Clear();
    }

    /// <summary>Fails the test if there are errors that it has not expected. The end of the test doesn't report them again.</summary>
    protected void AssertNoErrors()
    {
        List<LogLine> failures = [.. UnexpectedFailures];
        _expected.UnionWith(failures);
        if (failures.Count > 0) Assert.Fail($"The log has {failures.Count} errors:\n{string.Join('\n', failures.Take(5))}");
    }

    /// <summary>Asserts that two points are the same, or at most so far apart. By default, that allows only for rounding.</summary>
    protected static void AssertNear(Vector3 expected, Vector3 actual, float within = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"Expected {expected}, but it is {actual}.");

    /// <inheritdoc cref="AssertNear(Vector3, Vector3, float)"/>
    protected static void AssertNear(Vector2 expected, Vector2 actual, float within = 1e-4f) =>
        AssertNear(expected.WithZ(0), actual.WithZ(0), within);

    /// <summary>
    /// Asserts that some work allocates nothing each time it is done. It is done twice, because the runtime itself may allocate something
    /// in one of the rounds.
    /// </summary>
    protected static void AssertAllocatesNothing(Action work) =>
        Assert.Equal(0, Math.Min(BytesAllocatedBy(work), BytesAllocatedBy(work)));

    /// <summary>Measures how many bytes this thread allocates while it does something.</summary>
    protected static long BytesAllocatedBy(Action work)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}

using System.Collections.Concurrent;

namespace Engine;

/// <summary>The thread that runs the game. An await begun on it resumes on it, in a phase of its own in the frame.</summary>
public static class MainThread
{
    private static Continuations _continuations = new();
    private static int _threadId;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _threadId;

    /// <summary>Has the action run on the main thread, in the next continuation phase to begin. Any thread may ask.</summary>
    public static void Post(Action action) => _continuations.Post(static state => ((Action)state!)(), action);

    /// <summary>Ends after some real time, by the game's clock, so that tests need not wait for it.</summary>
    public static async Task Delay(TimeSpan duration, CancellationToken cancellation = default)
    {
        double due = Time.RealNow + duration.TotalSeconds;
        await Until(() => Time.HasReachedReal(due), cancellation);
    }

    /// <summary>Asks on the main thread, once a frame, and ends when the answer is yes.</summary>
    public static Task Until(Func<bool> condition, CancellationToken cancellation = default)
    {
        var done = new TaskCompletionSource();
        Action? again = null; // the same at each frame: a long wait leaves no garbage
        Post(again = Ask);
        return done.Task;

        void Ask()
        {
            try
            {
                if (cancellation.IsCancellationRequested) done.SetCanceled(cancellation);
                else if (condition()) done.SetResult();
                else Post(again!);
            }
            catch (Exception exception) { done.TrySetException(exception); }
        }
    }

    /// <summary>Lets work go on that nobody awaits: a failure of it is logged as an error, a cancellation is not.</summary>
    public static void Forget(this Task task) => task.ContinueWith(
        static failed => Log.Error(failed.Exception!.GetBaseException().ToString()),
        CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);

    /// <summary>Makes the calling thread the main one.</summary>
    internal static void Claim()
    {
        _threadId = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(_continuations);
    }

    internal static void RunContinuations() => _continuations.RunPresent();

    /// <summary>Work that outlives its game posts into the old queue, which nobody runs.</summary>
    internal static void Close()
    {
        if (SynchronizationContext.Current == _continuations) SynchronizationContext.SetSynchronizationContext(null);
        _continuations = new Continuations();
    }

    private sealed class Continuations : SynchronizationContext
    {
        private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = [];

        public override void Post(SendOrPostCallback callback, object? state) => _queue.Enqueue((callback, state));

        public override SynchronizationContext CreateCopy() => this;

        // Only those present now: code that waits by yielding once a frame would otherwise never let go.
        public void RunPresent()
        {
            for (int left = _queue.Count; left > 0 && _queue.TryDequeue(out var next); left--)
                Guarded.Call(static it => it.Callback(it.State), next);
        }
    }
}

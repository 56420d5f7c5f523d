using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The thread that runs the game. Code that awaits something on this thread also goes on there, in a phase of the frame that is meant for
/// this (see <see cref="FrameLoop"/>).
/// </summary>
public static class MainThread
{
    private static Continuations _continuations = new();
    private static int _threadId;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _threadId;

    /// <summary>
    /// Runs an action on the main thread: in this frame, or in the next one if this frame has run its continuations already. This can be
    /// called on any thread.
    /// </summary>
    public static void Post(Action action) => _continuations.Post(static state => ((Action)state!)(), action);

    /// <summary>
    /// Waits for some real time. Unlike <see cref="Task.Delay(TimeSpan)"/>, this goes by the game's clock, which tests can move forward.
    /// </summary>
    public static async Task Delay(TimeSpan duration, CancellationToken cancellation = default)
    {
        double due = Time.RealNow + duration.TotalSeconds;
        await Until(() => Time.HasReachedReal(due), cancellation);
    }

    /// <summary>
    /// Waits until the condition is true. It is checked on the main thread, once in each frame. If the game ends before, the wait never
    /// ends.
    /// </summary>
    public static Task Until(Func<bool> condition, CancellationToken cancellation = default)
    {
        var done = new TaskCompletionSource();
        Action? repeat = null; // kept in a variable, so that a long wait doesn't allocate a new delegate in each frame
        repeat = Check;
        Post(repeat);
        return done.Task;

        void Check()
        {
            try
            {
                if (cancellation.IsCancellationRequested) done.SetCanceled(cancellation);
                else if (condition()) done.SetResult();
                else Post(repeat!);
            }
            catch (Exception exception) { done.TrySetException(exception); } // the condition has failed
        }
    }

    /// <summary>
    /// Lets a task go on without awaiting it. If it fails, an error is logged. Without this call, nobody would learn of the failure.
    /// </summary>
    public static void Forget(this Task task) => task.ContinueWith(
        static failed => Log.Error(failed.Exception!.GetBaseException().ToString()),
        CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);

    /// <summary>Makes the calling thread the main thread.</summary>
    internal static void Claim()
    {
        _threadId = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(_continuations);
    }

    /// <summary>Runs what was posted, and the code whose awaited tasks have ended.</summary>
    internal static void RunContinuations() => _continuations.RunQueued();

    /// <summary>
    /// Ends the main thread's role, together with the game. Tasks that are still running post into the old queue, which is never run again.
    /// </summary>
    internal static void Close()
    {
        if (SynchronizationContext.Current == _continuations) SynchronizationContext.SetSynchronizationContext(null);
        _continuations = new Continuations();
    }

    /// <summary>The queue into which .NET puts code that goes on after an <c>await</c>.</summary>
    private sealed class Continuations : SynchronizationContext
    {
        private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = [];

        public override void Post(SendOrPostCallback callback, object? state) => _queue.Enqueue((callback, state));

        public override SynchronizationContext CreateCopy() => this;

        /// <summary>
        /// Runs what is in the queue now. What is added meanwhile waits for the next frame. Otherwise, a task that waits by yielding
        /// again and again would never let the frame end.
        /// </summary>
        public void RunQueued()
        {
            int count = _queue.Count;
            for (int i = 0; i < count; i++)
            {
                if (!_queue.TryDequeue(out var next)) return;
                Guarded.Call(static it => it.Callback(it.State), next);
            }
        }
    }
}

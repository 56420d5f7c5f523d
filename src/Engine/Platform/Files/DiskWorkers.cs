namespace Engine;

/// <summary>A few threads that wait for the drive side by side, so that the game's thread waits once for many files.</summary>
/// <remarks>They are not the thread pool's: while a place loads, that is busy with its pictures.</remarks>
public sealed class DiskWorkers : TaskScheduler
{
    private const int THREADS = 8;

    private static readonly DiskWorkers _shared = new();

    // With a monitor, because the blocking collections spin before they sleep, for longer than a file takes.
    private readonly Queue<Task> _waiting = [];

    private DiskWorkers()
    {
        for (var i = 0; i < THREADS; i++) new Thread(Work) { Name = "Disk", IsBackground = true }.Start();
    }

    /// <summary>The work must not touch the game. A thread that waits for it before it has begun does it itself.</summary>
    public static Task Start(Action work) =>
        Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.HideScheduler, _shared);

    /// <summary>Works on all side by side, the first on this thread. Returns or throws only when all have ended.</summary>
    public static void ForEach<T>(T[] items, Action<T> work)
    {
        if (items.Length == 0) return;
        Task[] others = [.. items.Skip(1).Select(item => Start(() => work(item)))];
        try
        {
            work(items[0]);
        }
        finally
        {
            Array.ForEach(others, WaitWithoutThrowing);
        }
        foreach (Task other in others) other.GetAwaiter().GetResult();
    }

    /// <summary>Returns when the work has ended, well or badly.</summary>
    public static void WaitWithoutThrowing(Task work) =>
        work.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();

    protected override void QueueTask(Task task)
    {
        lock (_waiting)
        {
            _waiting.Enqueue(task);
            Monitor.Pulse(_waiting);
        }
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => throw new NotSupportedException();

    private void Work()
    {
        while (true) TryExecuteTask(AwaitNext());
    }

    private Task AwaitNext()
    {
        lock (_waiting)
        {
            while (_waiting.Count == 0) Monitor.Wait(_waiting);
            return _waiting.Dequeue();
        }
    }
}

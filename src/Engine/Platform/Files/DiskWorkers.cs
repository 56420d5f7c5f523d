namespace Engine;

/// <summary>
/// Threads that write, flush and close files. Most of that time is spent waiting for the drive. With several files at once, the game's
/// thread waits hardly longer than for one.
/// </summary>
/// <remarks>The thread pool isn't used for this because it is busy with decoding pictures while a place loads.</remarks>
public sealed class DiskWorkers : TaskScheduler
{
    private const int THREAD_COUNT = 8;

    private static readonly DiskWorkers _shared = new();

    // A plain queue with a monitor, because .NET's blocking collections keep a processor busy for a while before they sleep.
    // That while is longer than it takes to write a file.
    private readonly Queue<Task> _waiting = [];

    private DiskWorkers()
    {
        for (int i = 0; i < THREAD_COUNT; i++) new Thread(RunTasks) { Name = "Disk", IsBackground = true }.Start();
    }

    /// <summary>
    /// Does some work on one of these threads. If another thread waits for the work before it has begun, that thread does it itself.
    /// </summary>
    /// <param name="work">Must not use any objects of the game.</param>
    public static Task Start(Action work) =>
        Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.HideScheduler, _shared);

    /// <summary>
    /// Does the work for all items at the same time, for the first one on the calling thread. Returns when all of it has ended, and only
    /// then throws if any of it has failed.
    /// </summary>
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
        foreach (Task other in others) other.GetAwaiter().GetResult(); // throws if the work has failed
    }

    /// <summary>Waits until the work has ended, whether it succeeds or fails.</summary>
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

    protected override IEnumerable<Task> GetScheduledTasks() => throw new NotSupportedException(); // only debuggers ask for them

    private void RunTasks()
    {
        while (true) TryExecuteTask(TakeNextTask()); // does nothing if another thread has already run the task
    }

    private Task TakeNextTask()
    {
        lock (_waiting)
        {
            while (_waiting.Count == 0) Monitor.Wait(_waiting);
            return _waiting.Dequeue();
        }
    }
}

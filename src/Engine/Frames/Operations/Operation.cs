namespace Engine;

/// <summary>Work of the engine that ends in a later frame. A routine can yield it, and a task await it.</summary>
[NotSaved]
public class Operation
{
    private readonly TaskCompletionSource _done = new(TaskCreationOptions.RunContinuationsAsynchronously);

    internal Operation() { }

    /// <summary>It has ended, well or not.</summary>
    public bool IsDone => _done.Task.IsCompleted;

    /// <summary>What went wrong, if anything did; it is in the log already.</summary>
    public Exception? Failure { get; private set; }

    internal Task Task => _done.Task;

    internal void Complete(Action work)
    {
        try { work(); }
        catch (Exception exception) { Log.Exception(Failure = exception); }
        _done.SetResult();
    }
}

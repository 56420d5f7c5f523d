namespace Engine;

/// <summary>
/// Work of the engine that is done at the end of a later frame, such as loading a scene. A <see cref="Routine"/> can yield it to wait for
/// its end, and a task can await it.
/// </summary>
[NotSaved]
public class Operation
{
    private readonly TaskCompletionSource _done = new(TaskCreationOptions.RunContinuationsAsynchronously);

    internal Operation() { }

    /// <summary>Whether the work has ended, successfully or not.</summary>
    public bool IsDone => _done.Task.IsCompleted;

    /// <summary>The exception with which the work has failed, if any. It is already in the log.</summary>
    public Exception? Failure { get; private set; }

    internal Task Task => _done.Task;

    /// <summary>Does the work. Only <see cref="Operations"/> calls this.</summary>
    internal void Complete(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            Failure = exception;
            Log.Exception(exception);
        }
        _done.SetResult();
    }
}

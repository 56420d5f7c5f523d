using System.Runtime.CompilerServices;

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

/// <summary>The loading of one asset.</summary>
public sealed class AssetOperation<T> : Operation where T : Object
{
    internal AssetOperation() { }

    /// <summary>None until it is done, and after that if there is no such asset.</summary>
    public T? Asset { get; internal set; }
}

/// <summary>Carries out operations at the very end of a frame, in the order in which they were begun.</summary>
public static class Operations
{
    private static readonly List<(int Frame, Operation Operation, Action Work)> _pending = [];

    /// <summary>Lets a task await an operation; none counts as done.</summary>
    public static TaskAwaiter GetAwaiter(this Operation? operation) => (operation?.Task ?? Task.CompletedTask).GetAwaiter();

    /// <summary>No operation is done in the frame that began it.</summary>
    internal static T Begin<T>(T operation, Action work) where T : Operation
    {
        _pending.Add((Time.Frame + 1, operation, work));
        return operation;
    }

    internal static void AtEndOfFrame(Action work) => _pending.Add((Time.Frame, new Operation(), work));

    internal static void Run()
    {
        for (int i = 0, count = _pending.Count; i < count; i++)
        {
            if (_pending[i].Frame <= Time.Frame) _pending[i].Operation.Complete(_pending[i].Work);
        }
        _pending.RemoveAll(static it => it.Operation.IsDone);
    }

    [WhenGameEnds]
    private static void Reset() => _pending.Clear();
}

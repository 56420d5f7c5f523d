using System.Runtime.CompilerServices;

namespace Engine;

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

    internal static void RunAtEndOfFrame(Action work) => _pending.Add((Time.Frame, new Operation(), work));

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

using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Keeps work that must not be done in the middle of a frame, and does it at the end, in the order in which it was added.
/// </summary>
public static class Operations
{
    // The frame is the first one at whose end the work may be done.
    private static readonly List<(int Frame, Operation Operation, Action Work)> _pending = [];

    /// <summary>Makes it possible to await an operation. If it is null, this ends at once.</summary>
    public static TaskAwaiter GetAwaiter(this Operation? operation) => (operation?.Task ?? Task.CompletedTask).GetAwaiter();

    /// <summary>Does some work at the end of the next frame.</summary>
    /// <returns>The operation that was passed in.</returns>
    internal static T Begin<T>(T operation, Action work) where T : Operation
    {
        _pending.Add((Time.Frame + 1, operation, work));
        return operation;
    }

    /// <summary>Does some work at the end of this frame.</summary>
    internal static void RunAtEndOfFrame(Action work) => _pending.Add((Time.Frame, new Operation(), work));

    /// <summary>Does the work that is due. Work that is added meanwhile waits for the next frame.</summary>
    internal static void Run()
    {
        int count = _pending.Count;
        for (int i = 0; i < count; i++)
        {
            if (_pending[i].Frame <= Time.Frame) _pending[i].Operation.Complete(_pending[i].Work);
        }
        _pending.RemoveAll(static pending => pending.Operation.IsDone);
    }

    [WhenGameEnds]
    private static void Reset() => _pending.Clear();
}

namespace Framework.Utility;

/// <summary>Lists to borrow for longer than one block of code; the last one returned is the first one rented.</summary>
public static class ObjectListPool
{
    public const int DefaultCapacity = 32;

    private static readonly Stack<List<object>> _buffer = new(DefaultCapacity);

    public static List<object> Rent() => _buffer.TryPop(out List<object>? list) ? list : new List<object>(DefaultCapacity);

    public static void Return(List<object> list)
    {
        ArgumentNullException.ThrowIfNull(list);
        list.Clear();
        _buffer.Push(list);
    }

    public static void Clear() => _buffer.Clear();
}

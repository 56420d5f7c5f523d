namespace Framework.Utility;

/// <summary>
/// Lends lists that are used again and again, to leave no garbage. Use it for lists that are needed for longer than one block of code, and
/// <see cref="PooledList{T}"/> for all others.
/// </summary>
public static class ObjectListPool
{
    public const int DefaultCapacity = 32;

    private static readonly Stack<List<object>> _freeLists = new(DefaultCapacity);

    /// <summary>Returns an empty list, which has to be given back with <see cref="Return"/>.</summary>
    public static List<object> Rent() => _freeLists.TryPop(out List<object>? list) ? list : new List<object>(DefaultCapacity);

    /// <summary>Empties a list and takes it back. Don't use the list any more.</summary>
    public static void Return(List<object> list)
    {
        ArgumentNullException.ThrowIfNull(list);
        list.Clear();
        _freeLists.Push(list);
    }

    public static void Clear() => _freeLists.Clear();
}

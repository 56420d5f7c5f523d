namespace Engine;

/// <summary>A borrowed list for the length of a <c>using</c> block; safe where calls nest, and free once warm.</summary>
public readonly ref struct PooledList<T>
{
    [ThreadStatic] private static Stack<List<T>>? _spare;

    public PooledList() => List = _spare is { Count: > 0 } ? _spare.Pop() : [];

    public List<T> List { get; }

    public void Dispose()
    {
        List.Clear();
        (_spare ??= []).Push(List);
    }
}

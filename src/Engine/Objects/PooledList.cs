namespace Engine;

/// <summary>
/// Lends an empty list for the length of a <c>using</c> block, so that code that runs often needs no new memory. Blocks may be nested:
/// each one gets a list of its own.
/// </summary>
/// <example><c>using var toys = new PooledList&lt;Toy&gt;(); toys.List.Add(toy);</c></example>
public readonly ref struct PooledList<T>
{
    [ThreadStatic] private static Stack<List<T>>? _unused;

    public PooledList() => List = _unused is { Count: > 0 } ? _unused.Pop() : [];

    /// <summary>The lent list. It must not be kept after the block.</summary>
    public List<T> List { get; }

    public void Dispose()
    {
        List.Clear();
        (_unused ??= []).Push(List);
    }
}

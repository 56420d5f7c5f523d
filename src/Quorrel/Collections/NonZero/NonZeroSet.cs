namespace Quorrel;

/// <summary>A set of non-zero keys.</summary>
public abstract class NonZeroSet<TKey>(int capacity) : NonZeroTable<TKey, bool>(capacity)
    where TKey : struct, IBinaryInteger<TKey>
{
    /// <summary>True when the key is new.</summary>
    public bool Insert(TKey key) => Store(key, true);

    public bool Contains(TKey key) => Find(key, out _);
}

public sealed class NonZeroIntSet(int capacity) : NonZeroSet<int>(capacity);

public sealed class NonZeroLongSet(int capacity) : NonZeroSet<long>(capacity);

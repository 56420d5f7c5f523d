namespace Quorrel;

/// <summary>A set of numbers other than 0. It is faster than .NET's own, but nothing can be removed.</summary>
public abstract class NonZeroSet<TKey>(int capacity) : NonZeroTable<TKey, bool>(capacity)
    where TKey : struct, IBinaryInteger<TKey>
{
    /// <summary>Adds a number. Returns false if the set has it already.</summary>
    public bool Insert(TKey key) => Store(key, true);

    public bool Contains(TKey key) => Find(key, out _);
}

/// <inheritdoc/>
public sealed class NonZeroIntSet(int capacity) : NonZeroSet<int>(capacity);

/// <inheritdoc/>
public sealed class NonZeroLongSet(int capacity) : NonZeroSet<long>(capacity);

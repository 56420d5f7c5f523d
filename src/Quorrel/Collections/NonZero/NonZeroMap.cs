using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>A map from non-zero keys to values.</summary>
public abstract class NonZeroMap<TKey, TValue>(int capacity) : NonZeroTable<TKey, TValue>(capacity)
    where TKey : struct, IBinaryInteger<TKey>
{
    /// <summary>True when the key is new; a known key keeps its first value.</summary>
    public bool Insert(TKey key, TValue value) => Store(key, value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Find(key, out value);
}

public sealed class NonZeroIntMap<T>(int capacity) : NonZeroMap<int, T>(capacity);

public sealed class NonZeroLongMap<T>(int capacity) : NonZeroMap<long, T>(capacity);

public sealed class NonZeroIntLongMap(int capacity) : NonZeroMap<int, long>(capacity);

public sealed class NonZeroLongLongMap(int capacity) : NonZeroMap<long, long>(capacity);

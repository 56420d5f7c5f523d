using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>
/// A dictionary whose keys are numbers other than 0. It is faster than .NET's own, but nothing can be removed or replaced.
/// </summary>
public abstract class NonZeroMap<TKey, TValue>(int capacity) : NonZeroTable<TKey, TValue>(capacity)
    where TKey : struct, IBinaryInteger<TKey>
{
    /// <summary>Adds a value, unless there is one for this key already.</summary>
    /// <returns>Whether it was added.</returns>
    public bool Insert(TKey key, TValue value) => Store(key, value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Find(key, out value);
}

/// <inheritdoc/>
public sealed class NonZeroIntMap<T>(int capacity) : NonZeroMap<int, T>(capacity);

/// <inheritdoc/>
public sealed class NonZeroLongMap<T>(int capacity) : NonZeroMap<long, T>(capacity);

/// <inheritdoc/>
public sealed class NonZeroIntLongMap(int capacity) : NonZeroMap<int, long>(capacity);

/// <inheritdoc/>
public sealed class NonZeroLongLongMap(int capacity) : NonZeroMap<long, long>(capacity);

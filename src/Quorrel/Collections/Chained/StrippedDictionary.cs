namespace Quorrel;

/// <summary>A map from any key to values, with removal, in which a missing key reads as the default value.</summary>
public sealed class StrippedDictionary<TKey, TValue>(int capacity = 0, IEqualityComparer<TKey>? comparer = null)
    : ChainedTable<TKey, TValue>(capacity, comparer)
{
    public StrippedDictionary(IEqualityComparer<TKey>? comparer) : this(0, comparer)
    {
    }

    public TValue? this[TKey key]
    {
        get => TryGetValue(key, out TValue? value) ? value : default;
        set => Insert(key, value!, add: false);
    }

    public void Add(TKey key, TValue value) => Insert(key, value, add: true);

    /// <summary>Stores a pair; a known key is an error with <paramref name="add"/>, and else gets the new value.</summary>
    public void Insert(TKey key, TValue value, bool add)
    {
        if (key is null) throw new InvalidOperationException("null key");
        if (add && ContainsKey(key)) throw new InvalidOperationException("Argument_AddingDuplicate");
        Store(key, value);
    }
}

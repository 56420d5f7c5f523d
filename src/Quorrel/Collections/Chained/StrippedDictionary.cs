namespace Quorrel;

/// <summary>A dictionary that returns a default value for a missing key, and doesn't throw.</summary>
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

    /// <summary>Adds a value, or replaces the one of the same key.</summary>
    /// <param name="add">Whether to throw if there is a value for the key already.</param>
    public void Insert(TKey key, TValue value, bool add)
    {
        if (key is null) throw new InvalidOperationException("null key");
        if (add && ContainsKey(key)) throw new InvalidOperationException("Argument_AddingDuplicate");
        Store(key, value);
    }
}

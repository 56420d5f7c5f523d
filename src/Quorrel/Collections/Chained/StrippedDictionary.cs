namespace Quorrel;

/// <summary>A dictionary that returns a default value for a missing key, instead of throwing.</summary>
public sealed class StrippedDictionary<TKey, TValue>(int capacity = 0, IEqualityComparer<TKey>? comparer = null)
    : ChainedTable<TKey, TValue>(capacity, comparer)
{
    public StrippedDictionary(IEqualityComparer<TKey>? comparer) : this(0, comparer)
    {
    }

    public TValue? this[TKey key]
    {
        get => TryGetValue(key, out TValue? value) ? value : default;
        set => Insert(key, value!, add: false); // null can be stored, and is what a missing key returns, too
    }

    /// <summary>Adds a value. Throws if there is one for the key already.</summary>
    public void Add(TKey key, TValue value) => Insert(key, value, add: true);

    /// <summary>Stores a value.</summary>
    /// <param name="add">Whether to throw if there is a value for the key already. If not, that value is replaced.</param>
    public void Insert(TKey key, TValue value, bool add)
    {
        if (key is null) throw new InvalidOperationException("null key");
        if (add && ContainsKey(key)) throw new InvalidOperationException("Argument_AddingDuplicate");
        Store(key, value);
    }
}

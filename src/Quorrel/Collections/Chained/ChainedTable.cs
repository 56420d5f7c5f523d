using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>
/// The hash table behind <see cref="StrippedDictionary{TKey, TValue}"/> and <see cref="UIntDictionary{T}"/>. All entries are in one array.
/// Entries whose hashes give the same bucket form a chain: the bucket has the index of the first entry, and each entry that of the next.
/// Removed entries form a chain as well, and are used again.
/// </summary>
public abstract class ChainedTable<TKey, TValue>
{
    private const int NONE = -1; // in place of an index; also the hash of a removed entry

    private readonly IEqualityComparer<TKey> _comparer;
    private int[] _buckets = []; // the index of the first entry of each chain
    private Entry[] _entries = [];
    private int _usedCount; // how many elements of _entries have been used, also by entries that were removed
    private int _firstRemoved = NONE;
    private int _removedCount;

    private protected ChainedTable(int capacity, IEqualityComparer<TKey>? comparer)
    {
        if (capacity < 0) throw new ArgumentOutOfRangeException(nameof(capacity), "Negative capacity for dictionary!");
        _comparer = comparer ?? EqualityComparer<TKey>.Default;
        if (capacity > 0) Initialize(capacity);
    }

    public int Count => _usedCount - _removedCount;

    public int Capacity => _entries.Length;

    /// <summary>Removes everything, and makes room for at least this many values.</summary>
    public void Initialize(int capacity)
    {
        Clear();
        Resize(PrimeHelpers.GetPrime(capacity), false);
    }

    /// <summary>Returns the index of the key's entry, or -1 if there is none.</summary>
    public int FindEntry(TKey key) => FindEntry(key, out _);

    public bool ContainsKey(TKey key) => FindEntry(key) != NONE;

    public bool ContainsValue(TValue value) =>
        CurrentEntries().Any(entry => EqualityComparer<TValue>.Default.Equals(entry.Value, value));

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        int index = FindEntry(key);
        value = index == NONE ? default : _entries[index].Value;
        return index != NONE;
    }

    /// <summary>Copies all keys with their values into a new array, which can be longer than needed.</summary>
    /// <returns>The number of keys.</returns>
    public int GetData(out KeyValuePair<TKey, TValue>[] data) => Collect(out data, entry => new(entry.Key, entry.Value));

    /// <summary>Copies all keys into a new array, which can be longer than needed. Returns their number.</summary>
    public int GetKeys(out TKey[] keys) => Collect(out keys, entry => entry.Key);

    /// <summary>Copies all values into a new array, which can be longer than needed. Returns their number.</summary>
    public int GetValues(out TValue[] values) => Collect(out values, entry => entry.Value);

    public bool Remove(TKey key)
    {
        int index = FindEntry(key, out int previous);
        if (index == NONE) return false;

        int next = _entries[index].Next;
        if (previous == NONE) BucketOf(_entries[index].Hash) = next;
        else _entries[previous].Next = next;

        _entries[index] = new Entry { Hash = NONE, Next = _firstRemoved };
        _firstRemoved = index;
        _removedCount++;
        return true;
    }

    public void Clear()
    {
        Array.Fill(_buckets, NONE);
        Array.Clear(_entries);
        _usedCount = 0;
        _removedCount = 0;
        _firstRemoved = NONE;
    }

    /// <summary>Makes the table about twice as large.</summary>
    public void Resize() => Resize(PrimeHelpers.ExpandPrime(_usedCount), false);

    /// <param name="newSize">The new number of entries and of buckets.</param>
    /// <param name="forceNewHashCodes">Whether the hashes of all keys are calculated again.</param>
    public void Resize(int newSize, bool forceNewHashCodes)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(newSize, _usedCount);
        Array.Resize(ref _entries, newSize);
        _buckets = new int[newSize];
        Array.Fill(_buckets, NONE);
        for (int index = 0; index < _usedCount; index++)
        {
            bool isRemoved = _entries[index].Hash == NONE;
            if (isRemoved) continue;
            if (forceNewHashCodes) _entries[index].Hash = HashOf(_entries[index].Key);
            AddToChain(index);
        }
    }

    /// <summary>Adds or replaces a value.</summary>
    private protected void Store(TKey key, TValue value)
    {
        int index = FindEntry(key);
        if (index == NONE)
        {
            index = TakeUnusedEntry();
            _entries[index] = new Entry { Hash = HashOf(key), Key = key };
            AddToChain(index);
        }
        _entries[index].Value = value;
    }

    /// <param name="previous">The index of the entry before this one in the chain, or -1 if this is the first.</param>
    private int FindEntry(TKey key, out int previous)
    {
        if (key is null) throw new ArgumentNullException(nameof(key), "Null key");
        previous = NONE;
        if (_buckets.Length == 0) return NONE;

        int hash = HashOf(key);
        int index = BucketOf(hash);
        while (index != NONE)
        {
            bool isFound = _entries[index].Hash == hash && _comparer.Equals(_entries[index].Key, key);
            if (isFound) return index;
            previous = index;
            index = _entries[index].Next;
        }
        return NONE;
    }

    /// <summary>Returns the index of the entry that was removed last, or else of a new one.</summary>
    private int TakeUnusedEntry()
    {
        if (_removedCount == 0)
        {
            if (_usedCount == Capacity) Resize();
            return _usedCount++;
        }

        int index = _firstRemoved;
        _firstRemoved = _entries[index].Next;
        _removedCount--;
        return index;
    }

    /// <summary>Puts an entry at the beginning of the chain for its hash.</summary>
    private void AddToChain(int index)
    {
        ref int first = ref BucketOf(_entries[index].Hash);
        _entries[index].Next = first;
        first = index;
    }

    private int HashOf(TKey key) => _comparer.GetHashCode(key!) & int.MaxValue; // never negative

    private ref int BucketOf(int hash) => ref _buckets[hash % _buckets.Length];

    private IEnumerable<Entry> CurrentEntries() => _entries.Take(_usedCount).Where(entry => entry.Hash != NONE);

    private int Collect<T>(out T[] results, Func<Entry, T> select)
    {
        results = new T[_usedCount];
        int count = 0;
        foreach (Entry entry in CurrentEntries())
        {
            results[count] = select(entry);
            count++;
        }
        return count;
    }

    private struct Entry
    {
        public int Hash;
        public int Next; // the index of the next entry in the chain, or -1
        public TKey Key;
        public TValue Value;
    }
}

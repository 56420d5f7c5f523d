using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>A hash map with removal, whose freed entries are used again, the last freed first.</summary>
public abstract class ChainedTable<TKey, TValue>
{
    private const int NONE = -1;

    private readonly IEqualityComparer<TKey> _comparer;
    private int[] _buckets = [];
    private Entry[] _entries = [];
    private int _count; // entries ever used, the freed ones included
    private int _freeList = NONE;
    private int _freeCount;

    private protected ChainedTable(int capacity, IEqualityComparer<TKey>? comparer)
    {
        if (capacity < 0) throw new ArgumentOutOfRangeException(nameof(capacity), "Negative capacity for dictionary!");
        _comparer = comparer ?? EqualityComparer<TKey>.Default;
        if (capacity > 0) Initialize(capacity);
    }

    public int Count => _count - _freeCount;

    public int Capacity => _entries.Length;

    /// <summary>Starts anew with room for at least this many entries.</summary>
    public void Initialize(int capacity)
    {
        Clear();
        Resize(PrimeHelpers.GetPrime(capacity), false);
    }

    /// <summary>The index of the key's entry, or -1.</summary>
    public int FindEntry(TKey key) => FindEntry(key, out _);

    public bool ContainsKey(TKey key) => FindEntry(key) != NONE;

    public bool ContainsValue(TValue value) =>
        LiveEntries().Any(entry => EqualityComparer<TValue>.Default.Equals(entry.Value, value));

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        int index = FindEntry(key);
        value = index == NONE ? default : _entries[index].Value;
        return index != NONE;
    }

    /// <summary>Fills the start of a new array with the pairs and returns how many they are.</summary>
    public int GetData(out KeyValuePair<TKey, TValue>[] data) => Collect(out data, entry => new(entry.Key, entry.Value));

    public int GetKeys(out TKey[] keys) => Collect(out keys, entry => entry.Key);

    public int GetValues(out TValue[] values) => Collect(out values, entry => entry.Value);

    public bool Remove(TKey key)
    {
        int index = FindEntry(key, out int previous);
        if (index == NONE) return false;

        ref int link = ref previous == NONE ? ref BucketOf(_entries[index].Hash) : ref _entries[previous].Next;
        link = _entries[index].Next;
        _entries[index] = new Entry { Hash = NONE, Next = _freeList };
        _freeList = index;
        _freeCount++;
        return true;
    }

    public void Clear()
    {
        Array.Fill(_buckets, NONE);
        Array.Clear(_entries);
        _count = _freeCount = 0;
        _freeList = NONE;
    }

    public void Resize() => Resize(PrimeHelpers.ExpandPrime(_count), false);

    public void Resize(int newSize, bool forceNewHashCodes)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(newSize, _count);
        Array.Resize(ref _entries, newSize);
        _buckets = new int[newSize];
        Array.Fill(_buckets, NONE);
        for (int index = 0; index < _count; index++)
        {
            if (_entries[index].Hash == NONE) continue;
            if (forceNewHashCodes) _entries[index].Hash = HashOf(_entries[index].Key);
            Link(index);
        }
    }

    private protected void Store(TKey key, TValue value)
    {
        int index = FindEntry(key);
        if (index == NONE)
        {
            index = TakeEntry();
            _entries[index] = new Entry { Hash = HashOf(key), Key = key };
            Link(index);
        }
        _entries[index].Value = value;
    }

    private int FindEntry(TKey key, out int previous)
    {
        if (key is null) throw new ArgumentNullException(nameof(key), "Null key");
        previous = NONE;
        if (_buckets.Length == 0) return NONE;

        int hash = HashOf(key);
        int index = BucketOf(hash);
        while (index != NONE && !(_entries[index].Hash == hash && _comparer.Equals(_entries[index].Key, key)))
        {
            previous = index;
            index = _entries[index].Next;
        }
        return index;
    }

    private int TakeEntry()
    {
        if (_freeCount == 0)
        {
            if (_count == Capacity) Resize();
            return _count++;
        }

        int index = _freeList;
        _freeList = _entries[index].Next;
        _freeCount--;
        return index;
    }

    private void Link(int index)
    {
        ref int head = ref BucketOf(_entries[index].Hash);
        _entries[index].Next = head;
        head = index;
    }

    private int HashOf(TKey key) => _comparer.GetHashCode(key!) & int.MaxValue;

    private ref int BucketOf(int hash) => ref _buckets[hash % _buckets.Length];

    private IEnumerable<Entry> LiveEntries() => _entries.Take(_count).Where(entry => entry.Hash != NONE);

    private int Collect<T>(out T[] results, Func<Entry, T> select)
    {
        results = new T[_count];
        int filled = 0;
        foreach (Entry entry in LiveEntries()) results[filled++] = select(entry);
        return filled;
    }

    private struct Entry
    {
        public int Hash;
        public int Next;
        public TKey Key;
        public TValue Value;
    }
}

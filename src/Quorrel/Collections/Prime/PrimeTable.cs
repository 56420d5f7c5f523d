using System.Runtime.CompilerServices;

namespace Quorrel;

/// <summary>A flat hash table of prime size from non-zero ints to values, in which the last value of a key wins.</summary>
/// <remarks>A room's components are added in the slot order of such a table, so its hash and its sizes must stay.</remarks>
public abstract class PrimeTable<T>
{
    /// <summary>Marks a slot while entries are being removed, and is therefore no usable key.</summary>
    public const int TempTombStoneValue = int.MaxValue;

    private protected int[] _keys = [];
    private protected T[] _values = [];
    private int _rehash;

    private protected PrimeTable(int capacity)
    {
        if (capacity < 1) throw new ArgumentOutOfRangeException(nameof(capacity), "Negative capacity or 0 for dictionary!");
        Initialize(capacity);
    }

    public int Count { get; private set; }

    /// <summary>The number of slots, a quarter of which always stay empty.</summary>
    public int Capacity => _keys.Length;

    /// <summary>Starts anew with room for about this many entries.</summary>
    public void Initialize(int capacity) => Allocate(PrimeHelpers.ExpandPrime(capacity));

    public void Expand(int capacity) => MoveTo(PrimeHelpers.ExpandPrime(Math.Max(capacity, Count)));

    public bool ContainsKey(int key) => Find(key, out _);

    public void Clear()
    {
        Array.Clear(_keys);
        Array.Clear(_values);
        Count = 0;
    }

    /// <summary>Removes the entries that the predicate selects and returns how many they were.</summary>
    private protected int RemoveWhere(Func<int, T, bool> shouldRemove)
    {
        int removed = 0;
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] == 0 || !shouldRemove(_keys[slot], _values[slot])) continue;
            _keys[slot] = TempTombStoneValue;
            removed++;
        }
        if (removed > 0) Rehash();
        return removed;
    }

    /// <summary>Stores or replaces; true when the key is new.</summary>
    private protected bool Store(int key, T value)
    {
        int slot = SlotOf(Checked(key));
        _values[slot] = value;
        if (_keys[slot] == key) return false;
        _keys[slot] = key;
        if (++Count >= _rehash) Expand(Capacity);
        return true;
    }

    private protected bool Find(int key, out T value)
    {
        int slot = SlotOf(key);
        value = _values[slot];
        return _keys[slot] != 0;
    }

    private protected static int Checked(int key) => key != 0 ? key : throw new ArgumentOutOfRangeException(nameof(key));

    /// <summary>The slot that holds the key, or the empty one where it would go.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int SlotOf(int key)
    {
        int[] keys = _keys;
        int slot = (key * 31 & int.MaxValue) % keys.Length;
        while (keys[slot] != key && keys[slot] != 0)
        {
            if (++slot == keys.Length) slot = 0;
        }
        return slot;
    }

    private void Rehash() => MoveTo(Capacity, leaveOut: TempTombStoneValue);

    private void MoveTo(int size, int leaveOut = 0)
    {
        int[] keys = _keys;
        T[] values = _values;
        Allocate(size);
        for (int slot = 0; slot < keys.Length; slot++)
        {
            if (keys[slot] != 0 && keys[slot] != leaveOut) Store(keys[slot], values[slot]);
        }
    }

    private void Allocate(int size)
    {
        _keys = new int[size];
        _values = new T[size];
        _rehash = (int)(size * 0.75f);
        Count = 0;
    }
}

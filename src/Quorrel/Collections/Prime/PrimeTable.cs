using System.Runtime.CompilerServices;

namespace Quorrel;

/// <summary>
/// The hash table behind <see cref="IntDictionary{T}"/> and similar classes, for keys other than 0. A key is stored in the slot that its
/// hash gives, or in the next free one. The key 0 marks a free slot. The number of slots is a prime number.
/// </summary>
/// <remarks>
/// When a room is loaded, its components are created in the order of the slots of such a table. So a change of the hash or of the sizes
/// would change what rooms do.
/// </remarks>
public abstract class PrimeTable<T>
{
    /// <summary>Replaces the keys that are being removed, until the table is built again. So this number cannot be a key.</summary>
    public const int TempTombStoneValue = int.MaxValue;

    private const float MAX_FILL = 0.75f; // the part of the slots that may be used before the table grows

    private protected int[] _keys = [];
    private protected T[] _values = []; // the value in slot i belongs to the key in slot i
    private int _countToGrow; // when this many slots are used, the table grows

    private protected PrimeTable(int capacity)
    {
        if (capacity < 1) throw new ArgumentOutOfRangeException(nameof(capacity), "Negative capacity or 0 for dictionary!");
        Initialize(capacity);
    }

    public int Count { get; private set; }

    /// <summary>The number of slots. At most three quarters of them are used.</summary>
    public int Capacity => _keys.Length;

    /// <summary>Removes everything, and makes room for about this many values.</summary>
    public void Initialize(int capacity) => Allocate(PrimeHelpers.ExpandPrime(capacity));

    /// <summary>Makes room for about this many values. The table gets about twice as many slots.</summary>
    public void Expand(int capacity) => Rebuild(PrimeHelpers.ExpandPrime(Math.Max(capacity, Count)));

    public bool ContainsKey(int key) => Find(key, out _);

    public void Clear()
    {
        Array.Clear(_keys);
        Array.Clear(_values);
        Count = 0;
    }

    /// <summary>Removes all entries for which the function returns true. Returns how many they were.</summary>
    private protected int RemoveWhere(Func<int, T, bool> shouldRemove)
    {
        int removed = 0;
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] == 0 || !shouldRemove(_keys[slot], _values[slot])) continue;
            _keys[slot] = TempTombStoneValue;
            removed++;
        }

        // If the slot of a key was taken, the key is in one of the next slots, and a search goes through all used slots up to there. A slot
        // that became free in between would end the search too early, so all keys are stored anew.
        if (removed > 0) Rebuild(Capacity, leaveOut: TempTombStoneValue);
        return removed;
    }

    /// <summary>Adds or replaces a value. Returns whether the key is new.</summary>
    private protected bool Store(int key, T value)
    {
        int slot = SlotOf(CheckedKey(key));
        _values[slot] = value;
        if (_keys[slot] == key) return false;
        _keys[slot] = key;
        Count++;
        if (Count >= _countToGrow) Expand(Capacity);
        return true;
    }

    private protected bool Find(int key, out T value)
    {
        int slot = SlotOf(key);
        value = _values[slot];
        return _keys[slot] != 0;
    }

    /// <summary>Returns the key, or throws if it is 0, which marks a free slot.</summary>
    private protected static int CheckedKey(int key) => key != 0 ? key : throw new ArgumentOutOfRangeException(nameof(key));

    /// <summary>Returns the slot that has the key. If none has it, returns the free slot where the key would be stored.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int SlotOf(int key)
    {
        int[] keys = _keys; // reading a local variable is faster
        int hash = key * 31 & int.MaxValue; // must never change: see the remarks of this class
        int slot = hash % keys.Length;
        while (keys[slot] != key && keys[slot] != 0)
        {
            slot++;
            if (slot == keys.Length) slot = 0;
        }
        return slot;
    }

    /// <summary>Moves all entries into new arrays, except those with the key <paramref name="leaveOut"/>.</summary>
    /// <param name="size">The new number of slots.</param>
    private void Rebuild(int size, int leaveOut = 0)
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
        _countToGrow = (int)(size * MAX_FILL);
        Count = 0;
    }
}

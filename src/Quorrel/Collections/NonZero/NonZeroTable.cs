using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Quorrel;

/// <summary>
/// The hash table behind <see cref="NonZeroMap{TKey, TValue}"/> and <see cref="NonZeroSet{TKey}"/>. A key is stored in the slot that its
/// hash gives, or in the next free one. The key 0 marks a free slot, so it cannot be stored.
/// </summary>
public abstract class NonZeroTable<TKey, TValue> : IDisposable where TKey : struct, IBinaryInteger<TKey>
{
    private const int MIN_CAPACITY = 2;
    private const float MAX_FILL = 0.75f; // the part of the slots that may be used before the table grows
    private const uint GOLDEN_RATIO = 0x9E3779B9; // as a fraction of 2^32; multiplied by this, successive numbers lie far apart

    private TKey[] _keys = [];
    private TValue[] _values = []; // the value in slot i belongs to the key in slot i
    private int _countToGrow; // when this many slots are used, the table grows

    private protected NonZeroTable(int capacity) => Allocate(Math.Max(capacity, MIN_CAPACITY));

    public int Count { get; private set; }

    /// <summary>The number of slots.</summary>
    public int Capacity => _keys.Length;

    public static int HashLong(long value) => (int)value ^ (int)(value >> 32);

    /// <summary>Removes everything, but keeps the memory for later use.</summary>
    public void Clear()
    {
        Array.Clear(_keys);
        Array.Clear(_values);
        Count = 0;
    }

    /// <summary>Removes everything, and frees the memory.</summary>
    public void Dispose() => Allocate(MIN_CAPACITY);

    /// <summary>Adds a value. Does nothing and returns false if the key is there already, or if it is 0.</summary>
    private protected bool Store(TKey key, TValue value)
    {
        int slot = SlotOf(key);
        if (_keys[slot] == key) return false;
        _keys[slot] = key;
        _values[slot] = value;
        Count++;
        if (Count >= _countToGrow) Grow();
        return true;
    }

    private protected bool Find(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        int slot = SlotOf(key);
        value = _values[slot];
        return _keys[slot] != TKey.Zero;
    }

    /// <summary>Returns the slot that has the key. If none has it, returns the free slot where the key would be stored.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int SlotOf(TKey key)
    {
        // Most keys are identifiers, which are successive numbers. If they were stored side by side, two such rows could meet, and each
        // search would have to go through a whole row.
        uint scattered = (uint)HashLong(long.CreateTruncating(key)) * GOLDEN_RATIO;
        TKey[] keys = _keys;
        int slot = (int)((ulong)scattered * (uint)keys.Length >> 32); // from the range of uint to that of the slots
        while (keys[slot] != key && keys[slot] != TKey.Zero)
        {
            slot++;
            if (slot == keys.Length) slot = 0;
        }
        return slot;
    }

    private void Grow()
    {
        TKey[] keys = _keys;
        TValue[] values = _values;
        Allocate(2 * keys.Length);
        for (int slot = 0; slot < keys.Length; slot++)
        {
            if (keys[slot] != TKey.Zero) Store(keys[slot], values[slot]);
        }
    }

    private void Allocate(int capacity)
    {
        _keys = new TKey[capacity];
        _values = new TValue[capacity];
        _countToGrow = (int)(capacity * MAX_FILL);
        Count = 0;
    }
}

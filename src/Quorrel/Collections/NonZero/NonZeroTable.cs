using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Quorrel;

/// <summary>A flat hash table of non-zero keys that doubles as it fills, and in which the first value of a key stays.</summary>
public abstract class NonZeroTable<TKey, TValue> : IDisposable where TKey : struct, IBinaryInteger<TKey>
{
    private const int SMALLEST_CAPACITY = 2;
    private const uint GOLDEN_RATIO = 0x9E3779B9;

    private TKey[] _keys = [];
    private TValue[] _values = [];
    private int _rehash;

    private protected NonZeroTable(int capacity) => Allocate(Math.Max(capacity, SMALLEST_CAPACITY));

    public int Count { get; private set; }

    public int Capacity => _keys.Length;

    public static int HashLong(long value) => (int)value ^ (int)(value >> 32);

    /// <summary>Empties the table and keeps its room.</summary>
    public void Clear()
    {
        Array.Clear(_keys);
        Array.Clear(_values);
        Count = 0;
    }

    /// <summary>Lets go of the storage.</summary>
    public void Dispose() => Allocate(SMALLEST_CAPACITY);

    /// <summary>False, and no change, when the key is known already or is 0.</summary>
    private protected bool Store(TKey key, TValue value)
    {
        int slot = SlotOf(key);
        if (_keys[slot] == key) return false;
        _keys[slot] = key;
        _values[slot] = value;
        if (++Count >= _rehash) Grow();
        return true;
    }

    private protected bool Find(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        int slot = SlotOf(key);
        value = _values[slot];
        return _keys[slot] != TKey.Zero;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int SlotOf(TKey key)
    {
        // Identifiers come in long runs. Unscattered, two runs that meet would make every probe walk the whole of one.
        uint scattered = (uint)HashLong(long.CreateTruncating(key)) * GOLDEN_RATIO;
        TKey[] keys = _keys;
        int slot = (int)((ulong)scattered * (uint)keys.Length >> 32);
        while (keys[slot] != key && keys[slot] != TKey.Zero)
        {
            if (++slot == keys.Length) slot = 0;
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
        _rehash = (int)(capacity * 0.75f);
        Count = 0;
    }
}

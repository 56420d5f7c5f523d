using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>A map from non-zero ints to values, without removal, that is walked in slot order.</summary>
public class IntDictionary<T>(int capacity) : PrimeTable<T>(capacity)
{
    /// <summary>Stores or replaces; true when the key is new.</summary>
    public bool Add(int key, T value) => Store(key, value);

    public bool TryGetValue(int key, [MaybeNullWhen(false)] out T value) => Find(Checked(key), out value);

    /// <summary>Visits entries until the predicate answers true.</summary>
    public void Foreach(Func<int, T, bool> predicate)
    {
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] != 0 && predicate(_keys[slot], _values[slot])) return;
        }
    }

    public void Foreach(Action<int, T> action)
    {
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] != 0) action(_keys[slot], _values[slot]);
        }
    }

    public void Foreach(Action<T> action)
    {
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] != 0) action(_values[slot]);
        }
    }
}

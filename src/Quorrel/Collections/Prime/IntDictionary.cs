using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>A dictionary whose keys are ints other than 0. Nothing can be removed from it.</summary>
/// <remarks>
/// The <c>Foreach</c> methods go through the values in an order that depends on the keys and on the capacity, and not on the order in which
/// values were added.
/// </remarks>
public class IntDictionary<T>(int capacity) : PrimeTable<T>(capacity)
{
    /// <summary>Adds or replaces a value. Returns whether the key is new.</summary>
    public bool Add(int key, T value) => Store(key, value);

    public bool TryGetValue(int key, [MaybeNullWhen(false)] out T value) => Find(CheckedKey(key), out value);

    /// <summary>Calls a function with each key and its value, until it returns true.</summary>
    public void Foreach(Func<int, T, bool> predicate)
    {
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            bool isUsed = _keys[slot] != 0;
            if (isUsed && predicate(_keys[slot], _values[slot])) return;
        }
    }

    /// <summary>Calls a method with each key and its value.</summary>
    public void Foreach(Action<int, T> action)
    {
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] != 0) action(_keys[slot], _values[slot]);
        }
    }

    /// <summary>Calls a method with each value.</summary>
    public void Foreach(Action<T> action)
    {
        for (int slot = 0; slot < _keys.Length; slot++)
        {
            if (_keys[slot] != 0) action(_values[slot]);
        }
    }
}

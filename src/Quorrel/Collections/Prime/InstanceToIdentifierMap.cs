using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>Which saved identifier each engine object of this run has, by its instance id.</summary>
public sealed class InstanceToIdentifierMap(int capacity) : PrimeTable<int>(capacity)
{
    /// <summary>Stores or replaces; true when the key is new.</summary>
    public bool Set(int key, int value) => Store(key, value);

    /// <summary>Stores the value under a new key (true), or hands back the value that a known key has (false).</summary>
    public bool TrySetOrGet(int key, ref int value)
    {
        if (!Find(key, out int known)) return Store(key, value);
        value = known;
        return false;
    }

    public bool TryGetValue(int key, out int value) => Find(key, out value);

    public bool ContainsValue(int value) => KeysOf(value).Any();

    /// <summary>Whether an entry has this value that the predicate would keep.</summary>
    public bool ContainsValue(int value, Func<int, int, bool> shouldRemove) =>
        KeysOf(value).Any(key => !shouldRemove(key, value));

    /// <summary>Finds the living object with this identifier; dead ones that had it before are passed over.</summary>
    public bool FindLoadedObjectFromRuntimeIdentifier(int value, [NotNullWhen(true)] out Object? found)
    {
        found = KeysOf(value).Select(ObjectExtensionsUtil.FindObjectFromInstanceId).FirstOrDefault(each => each != null);
        return found is not null;
    }

    /// <summary>Removes the entries that the predicate selects and returns how many they were.</summary>
    public int RemoveItems(Func<int, int, bool> shouldRemove) => RemoveWhere(shouldRemove);

    private IEnumerable<int> KeysOf(int value)
    {
        for (int slot = Array.IndexOf(_values, value); slot >= 0; slot = Array.IndexOf(_values, value, slot + 1))
        {
            if (_keys[slot] != 0) yield return _keys[slot];
        }
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>
/// Says by which identifier an object is known in save files. The keys are instance ids, by which the engine knows the object in this run,
/// and the values are the identifiers.
/// </summary>
public sealed class InstanceToIdentifierMap(int capacity) : PrimeTable<int>(capacity)
{
    /// <summary>Adds or replaces an identifier. Returns whether the key is new.</summary>
    public bool Set(int key, int value) => Store(key, value);

    /// <summary>If the key is new, adds the identifier and returns true. Otherwise, sets the variable to the known identifier.</summary>
    public bool TrySetOrGet(int key, ref int value)
    {
        if (!Find(key, out int known)) return Store(key, value);
        value = known;
        return false;
    }

    public bool TryGetValue(int key, out int value) => Find(key, out value);

    public bool ContainsValue(int value) => KeysOf(value).Any();

    /// <summary>Whether an object has this identifier, and would be kept by <see cref="RemoveItems"/> with the same function.</summary>
    public bool ContainsValue(int value, Func<int, int, bool> shouldRemove) =>
        KeysOf(value).Any(key => !shouldRemove(key, value));

    /// <summary>
    /// Finds the object with this identifier that still exists. Objects of earlier visits, which had the same one, may be gone.
    /// </summary>
    public bool FindLoadedObjectFromRuntimeIdentifier(int value, [NotNullWhen(true)] out Object? found)
    {
        found = KeysOf(value).Select(ObjectExtensionsUtil.FindObjectFromInstanceId).FirstOrDefault(each => each != null);
        return found is not null;
    }

    /// <summary>Removes all entries for which the function returns true. Returns how many they were.</summary>
    public int RemoveItems(Func<int, int, bool> shouldRemove) => RemoveWhere(shouldRemove);

    // This searches the whole table.
    private IEnumerable<int> KeysOf(int value)
    {
        for (int slot = Array.IndexOf(_values, value); slot >= 0; slot = Array.IndexOf(_values, value, slot + 1))
        {
            if (_keys[slot] != 0) yield return _keys[slot];
        }
    }
}

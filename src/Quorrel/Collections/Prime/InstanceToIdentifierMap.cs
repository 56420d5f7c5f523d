using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>
/// Says by which identifier an object is known in save files. The keys are instance ids, by which the engine knows the object in this run,
/// and the values are the identifiers.
/// </summary>
public sealed class InstanceToIdentifierMap(int capacity) : PrimeTable<int>(capacity)
{
    /// <summary>Adds or replaces an identifier. Returns whether the instance id is new.</summary>
    public bool Set(int instanceId, int identifier) => Store(instanceId, identifier);

    /// <summary>Adds an identifier, unless the object has one already.</summary>
    /// <param name="identifier">The new identifier. If the object has one already, this variable is set to that one.</param>
    /// <returns>Whether the identifier was added.</returns>
    public bool TrySetOrGet(int instanceId, ref int identifier)
    {
        if (!Find(instanceId, out int known)) return Store(instanceId, identifier);
        identifier = known;
        return false;
    }

    public bool TryGetValue(int instanceId, out int identifier) => Find(instanceId, out identifier);

    public bool ContainsValue(int identifier) => InstanceIdsOf(identifier).Any();

    /// <summary>Whether an object has this identifier, and would be kept by <see cref="RemoveItems"/> with the same function.</summary>
    /// <param name="shouldRemove">Gets an instance id and its identifier.</param>
    public bool ContainsValue(int identifier, Func<int, int, bool> shouldRemove) =>
        InstanceIdsOf(identifier).Any(instanceId => !shouldRemove(instanceId, identifier));

    /// <summary>
    /// Finds the object with this identifier that still exists. The map may also have instance ids of earlier visits, whose objects had the
    /// same identifier and are gone.
    /// </summary>
    public bool FindLoadedObjectFromRuntimeIdentifier(int identifier, [NotNullWhen(true)] out Object? found)
    {
        found = InstanceIdsOf(identifier).Select(ObjectExtensionsUtil.FindObjectFromInstanceId).FirstOrDefault(each => each != null);
        return found is not null;
    }

    /// <summary>Removes all entries for which the function returns true. Returns how many they were.</summary>
    /// <param name="shouldRemove">Gets an instance id and its identifier.</param>
    public int RemoveItems(Func<int, int, bool> shouldRemove) => RemoveWhere(shouldRemove);

    /// <summary>Searches the whole table for an identifier.</summary>
    private IEnumerable<int> InstanceIdsOf(int identifier)
    {
        for (int slot = Array.IndexOf(_values, identifier); slot >= 0; slot = Array.IndexOf(_values, identifier, slot + 1))
        {
            bool isUsed = _keys[slot] != 0; // an identifier of 0 is also found in free slots
            if (isUsed) yield return _keys[slot];
        }
    }
}

using System.Diagnostics.CodeAnalysis;
using static Quorrel.SpriteProvider;

namespace Quorrel;

/// <summary>Where each sprite on an atlas page came from, by the sprite's identifier.</summary>
public sealed class InstanceToOriginalDataMap(int capacity) : PrimeTable<OriginalData>(capacity)
{
    /// <summary>Stores or replaces; true when the key is new.</summary>
    public bool Set(int key, OriginalData value) => Store(key, value);

    public bool TryGetValue(int key, [NotNullWhen(true)] out OriginalData? value) => Find(key, out value);

    /// <summary>Removes the entries that the predicate selects and returns how many they were.</summary>
    public int RemoveItems(Func<int, OriginalData, bool> shouldRemove) => RemoveWhere(shouldRemove);
}

using System.Diagnostics.CodeAnalysis;
using static Quorrel.SpriteProvider;

namespace Quorrel;

/// <summary>
/// Says which picture each sprite on an atlas page shows. The keys are the identifiers of the sprites in save files.
/// <see cref="SpriteProvider"/> uses this when it saves the sprites again.
/// </summary>
public sealed class InstanceToOriginalDataMap(int capacity) : PrimeTable<OriginalData>(capacity)
{
    /// <summary>Adds or replaces a value. Returns whether the key is new.</summary>
    public bool Set(int key, OriginalData value) => Store(key, value);

    public bool TryGetValue(int key, [NotNullWhen(true)] out OriginalData? value) => Find(key, out value);

    /// <summary>Removes all entries for which the function returns true. Returns how many they were.</summary>
    public int RemoveItems(Func<int, OriginalData, bool> shouldRemove) => RemoveWhere(shouldRemove);
}

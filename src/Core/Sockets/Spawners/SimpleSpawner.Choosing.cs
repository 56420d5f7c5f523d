namespace Framework.Extensions;

// Which template is copied next, and at which spawn point the copy appears.
public partial class SimpleSpawner
{
    /// <summary>The templates to choose from. If there are none, the single one in <see cref="item"/> is copied.</summary>
    private protected GameObject[] Templates => items ?? [];

    /// <summary>Chooses the template of the next item, and notes its index, even if no spawn point is free for the item.</summary>
    private GameObject? ChooseTemplate()
    {
        if (Templates.Length == 0) return item;
        int wanted = itemOrderSpawnOptions switch
        {
            IndexSpawnOptions.Random => Chance.Range(0, Templates.Length),
            IndexSpawnOptions.InOrderAscending => lastSpawnedIndex + 1,
            IndexSpawnOptions.InOrderDescending => lastSpawnedIndex - 1,
            _ => lastSpawnedIndex, // Custom: SpawnItem(index) has set this
        };
        lastSpawnedIndex = Math.Clamp(wanted, 0, Templates.Length - 1); // in order, the last template is copied again and again
        return Templates[lastSpawnedIndex];
    }

    /// <summary>Finds a spawn point for the item whose template <see cref="ChooseTemplate"/> has chosen last.</summary>
    /// <returns>The point, or null if none is free.</returns>
    private protected Transform? ChooseSpawnPoint()
    {
        if (spawnTransforms is not { Length: > 0 }) return IsUsable(spawnTransform) ? spawnTransform : null;

        // The point that belongs to a template is used even if another item is there.
        if (linkedRandom && spawnTransforms.ElementAtOrDefault(lastSpawnedIndex) is { } linked) return linked;
        Transform[] usable = Array.FindAll(spawnTransforms, IsUsable);
        return usable.Length == 0 ? null : usable[Chance.Range(0, usable.Length)];
    }

    /// <summary>Returns whether an item may appear at a spawn point.</summary>
    private protected bool IsUsable(Transform? point) =>
        point != null && (!onlySpawnInEmptyTransforms || point.Children.All(IsSound));

    /// <summary>Returns whether a child of a spawn point is only a sound. The point is free all the same.</summary>
    internal static bool IsSound(Transform child) => child.GetComponent<AudioController>() != null;
}

namespace Quorrel;

/// <summary>
/// Lists the assets that saved objects can refer to. All games of the family know an asset by its hash, even if they store it in different
/// places.
/// </summary>
public class ResourcesContainer : DataAsset
{
    public ContainerEntry[] Entries = [];

    /// <summary>Lists all assets of the game, and all objects inside them. The hash of an asset is that of its path.</summary>
    /// <exception cref="InvalidOperationException">Two paths have the same hash, or the hash of a path is 0.</exception>
    public static ResourcesContainer CreateForAllAssets()
    {
        var pathsByHash = new Dictionary<int, string> { [0] = "no asset" };
        var entries = new List<ContainerEntry>();
        foreach ((string path, Object asset) in Resources.LoadAll(except: typeof(ResourcesContainer)))
        {
            int hash = path.GetInt32Hash();
            if (!pathsByHash.TryAdd(hash, path))
            {
                throw new InvalidOperationException($"Saves cannot tell '{path}' from '{pathsByHash[hash]}'. Rename the newer.");
            }
            entries.Add(new ContainerEntry { Asset = asset, Hash = hash });
        }

        ResourcesContainer container = Create<ResourcesContainer>();
        container.Entries = [.. entries];
        return container;
    }

    public class ContainerEntry
    {
        public Object? Asset;
        public int Hash;
    }
}

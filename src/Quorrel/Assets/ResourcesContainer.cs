namespace Quorrel;

/// <summary>The assets that saved things may refer to, each with the hash by which every app of the family knows it.</summary>
public class ResourcesContainer : DataAsset
{
    public ContainerEntry[] Entries = [];

    /// <summary>A container of every stored asset and all inside it; an asset's hash is that of its path.</summary>
    /// <exception cref="InvalidOperationException">A path hashes to 0, or two hash alike.</exception>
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

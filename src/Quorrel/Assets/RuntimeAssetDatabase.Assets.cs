using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Quorrel;

// Shipped assets. Entry i of the file has the identifier ~i, in every app that ships an asset of its hash.
public sealed partial class RuntimeAssetDatabase
{
    private readonly HashSet<int> _alreadyLoadedContainers = [];
    private readonly byte[] _dataBuffer = CreatePool();

    /// <summary>Whether any of the app's own assets is known.</summary>
    public bool ContainsAnyData => _runtimeIdentifierToLocalObject.Count > 0;

    public bool IsLocalAsset(int identifier) => LocalInstanceIdOf(identifier) != 0;

    public bool ContainerWasLoaded(int instanceId) => _alreadyLoadedContainers.Contains(instanceId);

    /// <summary>Gives each asset of a container the identifier of its hash, and appends those that are new to the file.</summary>
    public void LoadContainerDatas(ResourcesContainer container)
    {
        DiskAssetFile file = LockedFile;
        if (ContainerWasLoaded(container.InstanceId)) return;

        using NativeIntIntDictionary identifiers = IdentifiersByHash();
        int entriesBefore = _metadata.Count;
        try
        {
            foreach (ResourcesContainer.ContainerEntry entry in container.Entries)
            {
                if (entry.Asset.OrNone() is not { } asset) continue;
                if (!identifiers.TryGetValue(entry.Hash, out int identifier))
                {
                    if (_metadata.Count == entriesBefore) file.BeginAppending(_metadata);
                    identifier = ~_metadata.Count;
                    _metadata.Add(file.Append(_metadata, asset, entry.Hash, _dataBuffer));
                    _areCountersUnwritten = true;
                }

                if (!IsLocalAsset(identifier)) _runtimeIdentifierToLocalObject.Add(identifier, asset.InstanceId);
                AddExistingIdentifier(asset.InstanceId, identifier);
            }
        }
        finally
        {
            // In this order, so that the file never counts an entry that it does not hold.
            if (_metadata.Count > entriesBefore) file.Flush();
            FlushCounters();
        }
        _alreadyLoadedContainers.Add(container.InstanceId);
    }

    /// <summary>The object last made for this asset identifier, if it still lives.</summary>
    public bool GetCachedAsset(int identifier, [NotNullWhen(true)] out Object? asset)
    {
        int instanceId = HasEntry(identifier) ? _metadata[~identifier].LoadedInstanceID : 0;
        asset = instanceId == 0 ? null : ObjectExtensionsUtil.FindObjectFromInstanceId(instanceId);
        if (asset is null) SetCachedAsset(identifier, 0);
        return asset is not null;
    }

    public void SetCachedAsset(int identifier, int instanceId)
    {
        if (HasEntry(identifier)) CollectionsMarshal.AsSpan(_metadata)[~identifier].LoadedInstanceID = instanceId;
    }

    /// <summary>The cached object, or else the app's own asset, loaded again if need be; or null.</summary>
    public Object? GetLocalAsset(int identifier)
    {
        if (GetCachedAsset(identifier, out Object? asset)) return asset;
        if (!HasEntry(identifier) || !IsLocalAsset(identifier)) return null;

        asset = ObjectUtils.ForceLoad(LocalInstanceIdOf(identifier));
        if (asset is not null) SetCachedAsset(identifier, asset.InstanceId);
        return asset;
    }

    /// <summary>The cached object, or else one made of the file's copy, which is saved under the same identifier again.</summary>
    public Object? GetCachedDiskAsset(int identifier)
    {
        if (GetCachedAsset(identifier, out Object? asset)) return asset;
        asset = ReadDiskAsset(identifier);
        if (asset is null) return null;

        AddExistingIdentifier(asset.InstanceId, identifier);
        SetCachedAsset(identifier, asset.InstanceId);
        return asset;
    }

    /// <summary>A new object made of the file's copy, which the caller owns; null if there is no readable copy.</summary>
    public Object? ReadDiskAsset(int identifier)
    {
        if (!HasEntry(identifier) || _metadata[~identifier].DataSize == 0) return null;
        try
        {
            return LockedFile.Decode(_metadata[~identifier], _dataBuffer);
        }
        catch (DamagedDataException error)
        {
            // Passed on, it would be taken for damage in the room being read, and cost that room for one picture.
            Debug.LogError($"The copy of asset {identifier} in {databaseFile} is left out. {error.Message}");
            return null;
        }
    }

    private static byte[] CreatePool() => new byte[Platform.Current.MemoryMegabytes switch
    {
        < 750 => 100_000,
        < 1500 => 500_000,
        _ => 1_000_000,
    }];

    // In their old order: numbered anew, they would give the rooms of before each other's pictures.
    private void WriteBackMissing(List<AssetMetadata> stored)
    {
        LockedFile.BeginAppending(stored);
        while (stored.Count < _metadata.Count)
        {
            AssetMetadata known = _metadata[stored.Count];
            Object? asset = known.TypeId == AssetEntryType.NoData ? null : GetLocalAsset(~stored.Count);
            AssetMetadata entry = LockedFile.Append(stored, asset, known.AssetHashCode, _dataBuffer);
            stored.Add(entry with { LoadedInstanceID = known.LoadedInstanceID });
        }
        LockedFile.Flush();
    }

    private bool HasEntry(int identifier) => identifier < 0 && ~identifier < _metadata.Count;

    private int LocalInstanceIdOf(int identifier) =>
        identifier < 0 && _runtimeIdentifierToLocalObject.TryGetValue(identifier, out int instanceId) ? instanceId : 0;

    private NativeIntIntDictionary IdentifiersByHash()
    {
        var identifiers = new NativeIntIntDictionary(2 * _metadata.Count + 1);
        for (int i = 0; i < _metadata.Count; i++)
        {
            if (_metadata[i].AssetHashCode != 0) identifiers.Add(_metadata[i].AssetHashCode, ~i);
        }
        return identifiers;
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Quorrel;

// The assets among the saved objects. All games share a file with an entry for each of their assets. A game finds the entries of its own
// assets by their hashes. Public methods call these assets local. From other entries, it can create copies of assets that only another game
// has.
//
// Four methods return the object for an identifier. GetCachedAsset only finds an object that is there already. If there is none,
// GetLocalAsset loads the game's own asset, and GetCachedDiskAsset creates the object from the copy in the file. ReadDiskAsset creates a
// new object each time.
public sealed partial class RuntimeAssetDatabase
{
    private readonly HashSet<int> _alreadyLoadedContainers = []; // by their instance ids
    private readonly byte[] _dataBuffer = CreateDataBuffer(); // used whenever an asset is copied to or from the file

    /// <summary>Whether any asset of this game has been added.</summary>
    public bool ContainsAnyData => _ownAssets.Count > 0;

    /// <summary>Whether this identifier belongs to an asset of this game.</summary>
    public bool IsLocalAsset(int identifier) => OwnInstanceIdOf(identifier) != 0;

    public bool ContainerWasLoaded(int instanceId) => _alreadyLoadedContainers.Contains(instanceId);

    /// <summary>Gives identifiers to all assets of a container. Those that have no entry in the asset file yet are added to it.</summary>
    public void LoadContainerDatas(ResourcesContainer container)
    {
        DiskAssetFile file = LockedFile;
        if (ContainerWasLoaded(container.InstanceId)) return;

        using NativeIntIntDictionary identifiers = IdentifiersByHash();
        int entriesBefore = _entries.Count;
        try
        {
            foreach (ResourcesContainer.ContainerEntry entry in container.Entries)
            {
                if (entry.Asset.OrNone() is not { } asset) continue;
                if (!identifiers.TryGetValue(entry.Hash, out int identifier))
                {
                    bool isFirstNewEntry = _entries.Count == entriesBefore;
                    if (isFirstNewEntry) file.BeginAppending(_entries);
                    identifier = AppendEntry(asset, entry.Hash);
                }

                // Loading needs the asset for an identifier, and saving the identifier of an asset.
                if (!IsLocalAsset(identifier)) _ownAssets.Add(identifier, asset.InstanceId);
                AddExistingIdentifier(asset.InstanceId, identifier);
            }
        }
        finally
        {
            // The entries must be on the disk before the counters. Otherwise, the file could count entries that it doesn't have.
            if (_entries.Count > entriesBefore) file.Flush();
            FlushCounters();
        }
        _alreadyLoadedContainers.Add(container.InstanceId);
    }

    /// <summary>
    /// Finds the object that stands for an asset in this run, if there is one. Forgets it if it no longer exists.
    /// </summary>
    public bool GetCachedAsset(int identifier, [NotNullWhen(true)] out Object? asset)
    {
        int instanceId = HasEntry(identifier) ? _entries[IndexOf(identifier)].LoadedInstanceID : 0;
        asset = instanceId == 0 ? null : ObjectExtensionsUtil.FindObjectFromInstanceId(instanceId);
        if (asset is null) SetCachedAsset(identifier, 0);
        return asset is not null;
    }

    /// <summary>Sets which object <see cref="GetCachedAsset"/> finds; 0 for none.</summary>
    public void SetCachedAsset(int identifier, int instanceId)
    {
        if (HasEntry(identifier)) CollectionsMarshal.AsSpan(_entries)[IndexOf(identifier)].LoadedInstanceID = instanceId;
    }

    /// <summary>
    /// Returns the object that stands for an asset in this run. If there is none, loads the asset, if it is one of this game.
    /// </summary>
    public Object? GetLocalAsset(int identifier)
    {
        if (GetCachedAsset(identifier, out Object? asset)) return asset;
        if (!HasEntry(identifier) || !IsLocalAsset(identifier)) return null;

        asset = ObjectUtils.ForceLoad(OwnInstanceIdOf(identifier));
        if (asset is not null) SetCachedAsset(identifier, asset.InstanceId);
        return asset;
    }

    /// <summary>
    /// Returns the object that stands for an asset in this run. If there is none, creates it from the copy in the asset file. It is then
    /// saved under the same identifier again.
    /// </summary>
    public Object? GetCachedDiskAsset(int identifier)
    {
        if (GetCachedAsset(identifier, out Object? asset)) return asset;
        asset = ReadDiskAsset(identifier);
        if (asset is null) return null;

        AddExistingIdentifier(asset.InstanceId, identifier);
        SetCachedAsset(identifier, asset.InstanceId);
        return asset;
    }

    /// <summary>Creates a new object from the copy of an asset in the asset file. The caller has to destroy it.</summary>
    /// <returns>Null if the file has no copy, or if the copy is damaged.</returns>
    public Object? ReadDiskAsset(int identifier)
    {
        if (!HasEntry(identifier)) return null;
        AssetMetadata entry = _entries[IndexOf(identifier)];
        if (entry.DataSize == 0) return null;
        try
        {
            return LockedFile.Decode(entry, _dataBuffer);
        }
        catch (DamagedDataException error)
        {
            // The caller is loading a room. If it got this exception, it would take the room for damaged, and give it up because of one
            // picture.
            Debug.LogError($"The copy of asset {identifier} in {databaseFile} is left out. {error.Message}");
            return null;
        }
    }

    /// <summary>Creates the buffer as large as the device can spare. An asset that doesn't fit into it needs an array of its own.</summary>
    private static byte[] CreateDataBuffer()
    {
        int size = Platform.Current.MemoryMegabytes switch
        {
            < 750 => 100_000,
            < 1500 => 500_000,
            _ => 1_000_000,
        };
        return new byte[size];
    }

    // The first entry of the file belongs to the identifier −1, the second to −2, and so on.

    private static int IdentifierOf(int index) => -1 - index;

    private static int IndexOf(int identifier) => -1 - identifier;

    /// <summary>Appends an entry for an asset of this game to the asset file.</summary>
    /// <returns>The identifier of the asset.</returns>
    private int AppendEntry(Object asset, int hash)
    {
        int identifier = IdentifierOf(_entries.Count);
        _entries.Add(LockedFile.Append(_entries, asset, hash, _dataBuffer));
        _areCountersUnwritten = true;
        return identifier;
    }

    /// <summary>Appends the entries that this game knows and the file no longer has.</summary>
    /// <remarks>
    /// They keep their order, and so their identifiers. With other identifiers, saved rooms would show the wrong pictures.
    /// </remarks>
    /// <param name="entriesInFile">The missing entries are added to this list as well.</param>
    private void WriteBackMissing(List<AssetMetadata> entriesInFile)
    {
        LockedFile.BeginAppending(entriesInFile);
        while (entriesInFile.Count < _entries.Count)
        {
            AssetMetadata known = _entries[entriesInFile.Count];
            int identifier = IdentifierOf(entriesInFile.Count);

            // The copy is made anew. It is lost if only another game has the asset.
            bool hadCopy = known.TypeId != AssetEntryType.NoData;
            Object? asset = hadCopy ? GetLocalAsset(identifier) : null;
            AssetMetadata entry = LockedFile.Append(entriesInFile, asset, known.AssetHashCode, _dataBuffer);
            entriesInFile.Add(entry with { LoadedInstanceID = known.LoadedInstanceID });
        }
        LockedFile.Flush();
    }

    private bool HasEntry(int identifier) => identifier < 0 && IndexOf(identifier) < _entries.Count;

    /// <summary>Returns the instance id of an asset of this game, or 0 if the identifier belongs to anything else.</summary>
    private int OwnInstanceIdOf(int identifier) =>
        identifier < 0 && _ownAssets.TryGetValue(identifier, out int instanceId) ? instanceId : 0;

    private NativeIntIntDictionary IdentifiersByHash()
    {
        var identifiers = new NativeIntIntDictionary(2 * _entries.Count + 1);
        for (int i = 0; i < _entries.Count; i++)
        {
            int hash = _entries[i].AssetHashCode;
            if (hash != 0) identifiers.Add(hash, IdentifierOf(i)); // 0 stands for an entry that was lost
        }
        return identifiers;
    }
}

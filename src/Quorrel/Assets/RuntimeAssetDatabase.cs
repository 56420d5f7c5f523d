using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>
/// Gives every saved object an identifier: the number by which save files refer to it. An object keeps its identifier in all later runs,
/// and in all games of the family.
/// </summary>
/// <remarks>
/// <para>Assets have negative identifiers. They have entries in the asset file, which all games share. The first entry belongs to the
/// identifier −1, the second to −2, and so on. All other objects get positive identifiers from a counter in the same file. The identifier 0
/// stands for no object.</para>
/// <para>A game locks the file for as long as it uses the world (<see cref="TryLockDatabaseFile"/>). It first reads what other games have
/// added (<see cref="LoadChanges"/>). Before a save puts its new files in place, the counters must be on the disk
/// (<see cref="FlushCounters"/>).</para>
/// </remarks>
/// <param name="databaseFile">The path of the asset file.</param>
/// <param name="lockFile">The path of the file that is locked while a game uses the asset file.</param>
public sealed partial class RuntimeAssetDatabase(string databaseFile, string lockFile)
{
    private const int EXPECTED_OBJECTS = 512;
    private const int RECENT_SLOTS = 1 << 14; // a power of 2

    // The identifiers of objects by their instance ids. Assets that the game has stored under a path have a map of their own, because they
    // are many and never removed. So only the other map has to be searched for objects that are gone.
    private readonly InstanceToIdentifierMap _instanceToIdentifier = new(EXPECTED_OBJECTS);
    private readonly InstanceToIdentifierMap _storedAssetToIdentifier = new(EXPECTED_OBJECTS);

    // A cache before these maps. Objects that were created together have successive instance ids, and are saved together. Here they also
    // lie side by side in memory, which is much faster than a look-up in a map. What stays here of destroyed objects does no harm, because
    // no other object ever gets their instance ids.
    private readonly (int InstanceId, int Identifier)[] _recent = new (int, int)[RECENT_SLOTS];

    private readonly IntDictionary<int> _ownAssets = new(EXPECTED_OBJECTS); // the instance ids of this game's assets, by their identifiers
    private readonly FileLock _fileLock = new();
    private DiskAssetFile? _file; // null while this game doesn't have the lock
    private List<AssetMetadata> _entries = []; // those of the asset file, as far as this game has read or written it
    private int _lastIdentifier; // the highest positive identifier that was given to an object
    private bool _areCountersUnwritten; // whether the file doesn't have the last identifier or the number of entries yet

    public string FilePath => databaseFile;

    /// <summary>Whether any object has ever got a positive identifier, as far as this game knows.</summary>
    public bool HasGivenIdentifiers => _lastIdentifier > 0;

    /// <summary>Why <see cref="TryLockDatabaseFile"/> has failed. Null if it succeeded, or if another game has the lock.</summary>
    public Exception? LockError { get; private set; }

    private DiskAssetFile LockedFile => _file ?? throw new InvalidOperationException($"{databaseFile} is not locked.");

    public bool IsLocked() => _file is not null;

    /// <summary>
    /// Tries to get the asset file for this game alone, and opens it. Call <see cref="LoadChanges"/> next, because another game may have
    /// changed the file.
    /// </summary>
    /// <returns>
    /// Whether this game has the file now. If another game has it, this returns false at once. If it fails for another reason, this is in
    /// <see cref="LockError"/>.
    /// </returns>
    public bool TryLockDatabaseFile()
    {
        if (IsLocked())
        {
            Debug.LogInfo("Database already locked!");
            return true;
        }

        bool hasLock = _fileLock.Lock(lockFile);
        LockError = _fileLock.LastError;
        if (!hasLock) return false;
        try
        {
            _file = new DiskAssetFile(AppFileInterface.FileInterface, databaseFile);
        }
        catch (Exception error)
        {
            LockError = error;
            _fileLock.Unlock();
            return false;
        }
        Debug.LogInfo("Locked database file!");
        return true;
    }

    /// <summary>
    /// Writes the counters, and lets other games use the asset file. They can use it even if the counters cannot be written.
    /// </summary>
    public void UnlockDatabaseFile()
    {
        try
        {
            using (_file) FlushCounters();
        }
        finally
        {
            _file = null;
            _fileLock.Unlock();
        }
    }

    /// <summary>Reads what other games have added to the asset file. If they added nothing, this reads only the counters.</summary>
    /// <remarks>If the file was deleted or replaced by an older one, this game writes the missing entries into it again.</remarks>
    /// <exception cref="DamagedDataException">The file is damaged.</exception>
    public void LoadChanges()
    {
        bool isNew = LockedFile.IsEmpty;
        (int lastStoredIdentifier, int storedEntryCount) = isNew ? (0, 0) : LockedFile.ReadCounters();
        bool lacksEntries = storedEntryCount < _entries.Count;
        if (storedEntryCount != _entries.Count)
        {
            // These entries don't say which objects stand for the assets in this run. So when an asset is needed again, the game looks for
            // its own one anew, or creates a second object from the copy.
            List<AssetMetadata> entriesInFile = LockedFile.ReadEntries(storedEntryCount);
            if (lacksEntries) WriteBackMissing(entriesInFile);
            _entries = entriesInFile;
        }

        // An older file has a lower counter than this game, which has already given identifiers up to its own last one to objects.
        _lastIdentifier = Math.Max(_lastIdentifier, lastStoredIdentifier);
        _areCountersUnwritten = _lastIdentifier != lastStoredIdentifier;
        if (isNew || lacksEntries) WriteCounters();
    }

    /// <summary>
    /// Writes the counters to the disk if they have changed. This must be done before a file with new identifiers is put in place.
    /// Otherwise, the next run could give the same identifiers to other objects.
    /// </summary>
    public void FlushCounters()
    {
        if (_areCountersUnwritten && IsLocked()) WriteCounters();
    }

    /// <summary>Copies the asset file. While it is locked, this is the only way to read it.</summary>
    public void CopyFileTo(Stream target) => LockedFile.CopyTo(target);

    /// <summary>Empties the asset file, and forgets all identifiers.</summary>
    public void DeleteExistingDataAndReset()
    {
        if (!IsLocked())
        {
            Debug.LogError("Could not DeleteExistingDataAndReset because not locked!");
            return;
        }

        LockedFile.Truncate();
        Reset();
        WriteCounters();
    }

    /// <summary>Forgets all identifiers, but doesn't change the asset file. This is needed when another game has reset the world.</summary>
    public void Reset()
    {
        SpriteProvider.ResetCache();
        _instanceToIdentifier.Clear();
        _storedAssetToIdentifier.Clear();
        Array.Clear(_recent);
        _ownAssets.Clear();
        _alreadyLoadedContainers.Clear();
        _entries = [];
        _lastIdentifier = 0;
        _areCountersUnwritten = false;
    }

    /// <summary>Returns the identifier of an object. If it has none yet, it gets a new one.</summary>
    public int GetIdentifier(int instanceId)
    {
        ref (int InstanceId, int Identifier) recent = ref RecentSlotOf(instanceId);
        if (recent.InstanceId == instanceId && recent.Identifier != 0) return recent.Identifier;
        if (TryGetIdentifier(instanceId, out int identifier))
        {
            recent = (instanceId, identifier);
            return identifier;
        }

        identifier = checked(_lastIdentifier + 1);
        AddExistingIdentifier(instanceId, identifier);
        _lastIdentifier = identifier;
        _areCountersUnwritten = true;
        return identifier;
    }

    public bool TryGetIdentifier(int instanceId, out int identifier) =>
        MapOf(instanceId).TryGetValue(instanceId, out identifier);

    /// <summary>Whether the object has an identifier.</summary>
    public bool ContainsObject(int instanceId) => MapOf(instanceId).ContainsKey(instanceId);

    /// <summary>Gives an object the identifier that it has in a file, so that it is saved under the same one again.</summary>
    public void AddExistingIdentifier(int instanceId, int identifier)
    {
        MapOf(instanceId).Set(instanceId, identifier);
        RecentSlotOf(instanceId) = (instanceId, identifier);
    }

    public bool FindObjectFromRuntimeIdentifier(int identifier, [NotNullWhen(true)] out Object? found) =>
        _instanceToIdentifier.FindLoadedObjectFromRuntimeIdentifier(identifier, out found)
        || _storedAssetToIdentifier.FindLoadedObjectFromRuntimeIdentifier(identifier, out found);

    /// <summary>
    /// Forgets the identifiers of objects that no longer exist. Assets of this game keep theirs, because they can be loaded again.
    /// </summary>
    public void CleanInstancesCache()
    {
        _instanceToIdentifier.RemoveItems(IsGone);
        SpriteProvider.CleanUnusedCacheEntries();
    }

    private bool IsGone(int instanceId, int identifier)
    {
        bool isOwnAsset = OwnInstanceIdOf(identifier) == instanceId;
        return !isOwnAsset && !ObjectExtensionsUtil.IsObjectAlive(instanceId);
    }

    private ref (int InstanceId, int Identifier) RecentSlotOf(int instanceId) => ref _recent[instanceId & (RECENT_SLOTS - 1)];

    // The instance ids of stored assets are above 0, all others below.
    private InstanceToIdentifierMap MapOf(int instanceId) => instanceId > 0 ? _storedAssetToIdentifier : _instanceToIdentifier;

    private void WriteCounters()
    {
        LockedFile.WriteCounters(_lastIdentifier, _entries.Count);
        _areCountersUnwritten = false;
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Quorrel;

/// <summary>
/// Gives every saved object an identifier that holds across runs and across the apps of a family: a positive one from a
/// shared counter, or for a shipped asset the negative one of its entry in the shared asset file. 0 is no object.
/// </summary>
public sealed partial class RuntimeAssetDatabase(string databaseFile, string lockFile)
{
    private const int EXPECTED_OBJECTS = 512;
    private const int RECENT = 1 << 14;

    private readonly InstanceToIdentifierMap _instanceToIdentifier = new(EXPECTED_OBJECTS);

    private readonly InstanceToIdentifierMap _storedToIdentifier = new(EXPECTED_OBJECTS); // apart: they are many, and stay

    // What was made together has instance ids in a row, and is saved together. The map scatters it all over the memory.
    private readonly (int InstanceId, int Identifier)[] _recent = new (int, int)[RECENT];

    private readonly IntDictionary<int> _runtimeIdentifierToLocalObject = new(EXPECTED_OBJECTS);
    private readonly FileLock _fileLock = new();
    private DiskAssetFile? _file; // open while, and only while, the lock is held
    private List<AssetMetadata> _metadata = [];
    private int _objectCounter;
    private bool _areCountersUnwritten;

    public string FilePath => databaseFile;

    /// <summary>Whether any object was ever given an identifier, as far as the file and this run know.</summary>
    public bool HasGivenIdentifiers => _objectCounter > 0;

    /// <summary>Why the last try to lock the file failed, if it was not that another app has it.</summary>
    public Exception? LockError { get; private set; }

    private DiskAssetFile LockedFile => _file ?? throw new InvalidOperationException($"{databaseFile} is not locked.");

    public bool IsLocked() => _file is not null;

    /// <summary>Takes the lock and opens the file; false, at once, while another app has it. Load the changes next.</summary>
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

    /// <summary>Writes the counters and lets other apps in. The lock is given up even if the writing fails.</summary>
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

    /// <summary>Catches up with what other apps wrote; when they appended nothing, this reads eight bytes.</summary>
    /// <remarks>A file that was deleted meanwhile, or replaced by an older one, gets back what this run knows of it.</remarks>
    /// <exception cref="DamagedDataException">The file cannot be read within the entries that it counts.</exception>
    public void LoadChanges()
    {
        bool isNew = LockedFile.IsEmpty;
        (int objects, int entries) = isNew ? (0, 0) : LockedFile.ReadCounters();
        bool isBehind = entries < _metadata.Count;
        if (entries != _metadata.Count)
        {
            List<AssetMetadata> stored = LockedFile.ReadEntries(entries);
            if (isBehind) WriteBackMissing(stored);
            _metadata = stored;
        }

        // Living objects carry the identifiers that we handed out, whatever the file says.
        _objectCounter = Math.Max(_objectCounter, objects);
        _areCountersUnwritten = _objectCounter != objects;
        if (isNew || isBehind) WriteCounters();
    }

    /// <summary>Puts the counters on disk if they grew. Due before a file with new identifiers is committed.</summary>
    public void FlushCounters()
    {
        if (_areCountersUnwritten && IsLocked()) WriteCounters();
    }

    /// <summary>Copies the file as it is; while the lock is held, nobody else can open it.</summary>
    public void CopyFileTo(Stream target) => LockedFile.CopyTo(target);

    /// <summary>Empties the file and forgets everything.</summary>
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

    /// <summary>Forgets everything and leaves the file alone: for when another app has reset the world.</summary>
    public void Reset()
    {
        SpriteProvider.ResetCache();
        _instanceToIdentifier.Clear();
        _storedToIdentifier.Clear();
        Array.Clear(_recent);
        _runtimeIdentifierToLocalObject.Clear();
        _alreadyLoadedContainers.Clear();
        _metadata = [];
        _objectCounter = 0;
        _areCountersUnwritten = false;
    }

    /// <summary>The object's identifier; a new one if it has none yet.</summary>
    public int GetIdentifier(int instanceId)
    {
        ref (int InstanceId, int Identifier) recent = ref _recent[instanceId & (RECENT - 1)];
        if (recent.InstanceId == instanceId && recent.Identifier != 0) return recent.Identifier;
        if (TryGetIdentifier(instanceId, out int identifier))
        {
            recent = (instanceId, identifier);
            return identifier;
        }

        identifier = checked(_objectCounter + 1);
        AddExistingIdentifier(instanceId, identifier);
        _objectCounter = identifier;
        _areCountersUnwritten = true;
        return identifier;
    }

    public bool TryGetIdentifier(int instanceId, out int identifier) =>
        MapOf(instanceId).TryGetValue(instanceId, out identifier);

    public bool ContainsObject(int instanceId) => MapOf(instanceId).ContainsKey(instanceId);

    public void AddExistingIdentifier(int instanceId, int identifier)
    {
        MapOf(instanceId).Set(instanceId, identifier);
        _recent[instanceId & (RECENT - 1)] = (instanceId, identifier);
    }

    public bool FindObjectFromRuntimeIdentifier(int identifier, [NotNullWhen(true)] out Object? found) =>
        _instanceToIdentifier.FindLoadedObjectFromRuntimeIdentifier(identifier, out found)
        || _storedToIdentifier.FindLoadedObjectFromRuntimeIdentifier(identifier, out found);

    /// <summary>Forgets the identifiers of objects that are gone; the app's own assets keep theirs while unloaded.</summary>
    public void CleanInstancesCache()
    {
        _instanceToIdentifier.RemoveItems(ShouldRemoveInstanceToIdEntry);
        SpriteProvider.CleanUnusedCacheEntries();
    }

    private bool ShouldRemoveInstanceToIdEntry(int instanceId, int identifier) =>
        !ObjectExtensionsUtil.IsObjectAlive(instanceId) && LocalInstanceIdOf(identifier) != instanceId;

    private InstanceToIdentifierMap MapOf(int instanceId) => instanceId > 0 ? _storedToIdentifier : _instanceToIdentifier;

    private void WriteCounters()
    {
        LockedFile.WriteCounters(_objectCounter, _metadata.Count);
        _areCountersUnwritten = false;
    }
}

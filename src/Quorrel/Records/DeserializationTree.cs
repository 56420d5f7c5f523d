namespace Quorrel;

/// <summary>Runs after the roots are loaded and before anything is switched on.</summary>
public delegate void BeforeLoadCompleted(DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects);

/// <summary>Rebuilds the objects of a run of records, each when it is first asked for. One tree serves one load.</summary>
public sealed class DeserializationTree(SerializationReader reader, RuntimeAssetDatabase assetDatabase)
{
    private const int ROOM_FOR_APPENDED = 128;

    public readonly SerializationReader reader = reader ?? throw new ArgumentNullException(nameof(reader));

    private readonly SimpleList<DeserializeComplete> _completedDeserialization = new(32);
    private IntDictionary<ObjectDeserializeData> _headerDataRemap = new(1);

    public RuntimeAssetDatabase AssetDatabase { get; } = assetDatabase ?? throw new ArgumentNullException(nameof(assetDatabase));

    internal HierarchyHeights Heights { get; } = new();

    /// <summary>
    /// Marks the records of these identifiers as deleted, in the reader's buffer, and says whether there were any.
    /// Damaged data is left as it is.
    /// </summary>
    public static bool RemoveObjects(SerializationReader reader, NonZeroIntSet identifiers)
    {
        List<RecordHeader> doomed;
        try
        {
            doomed = RecordHeader.ReadAll(reader, RecordHeader.ReadDeclaredCount(reader));
        }
        catch (DamagedDataException)
        {
            return false;
        }

        doomed.RemoveAll(header => !identifiers.Contains(header.Identifier));
        foreach (RecordHeader header in doomed) reader.GetBuffer().AsSpan(header.Position, sizeof(int)).Clear();
        return doomed.Count > 0;
    }

    /// <summary>Indexes the records from the count on. The first of an identifier wins; identifier 0 is a deleted one.</summary>
    public void ReadHeaders()
    {
        SerializationMappings.WaitUntilComplete();
        int count = RecordHeader.ReadDeclaredCount(reader);
        List<RecordHeader> headers = RecordHeader.ReadAll(reader, count);

        _headerDataRemap = new IntDictionary<ObjectDeserializeData>(count + ROOM_FOR_APPENDED);
        for (int i = 0; i < headers.Count; i++)
        {
            RecordHeader header = headers[i];
            if (header.Identifier == 0 || _headerDataRemap.ContainsKey(header.Identifier)) continue;

            var record = new ObjectDeserializeData(header.LengthPosition, header.Identifier, isOverflow: i >= count);
            _headerDataRemap.Add(header.Identifier, record);
            if (SerializationMappings.TypeStaticHashToData.TryGetValue(header.TypeId, out var data)) record.Setup(data);
            else Debug.LogErrorFormat("Deserializer for {0} not found, skipping object!", header.TypeId);
        }
    }

    public T? LoadObject<T>(
        out IntDictionary<ObjectDeserializeData> loadedObjects, BeforeLoadCompleted? beforeLoadCompleted, int runtimeIdentifier)
        where T : Object => LoadObjects<T>(out loadedObjects, beforeLoadCompleted, [runtimeIdentifier])[0];

    /// <summary>Loads these records as roots; a slot is null where there is no such record or it is no T.</summary>
    /// <exception cref="DamagedDataException">The data is cut off or damaged. No scene object of it is left behind.</exception>
    public T?[] LoadObjects<T>(
        out IntDictionary<ObjectDeserializeData> loadedObjects,
        BeforeLoadCompleted? beforeLoadCompleted,
        int[] runtimeIdentifiers)
        where T : Object
    {
        ReadHeaders();
        loadedObjects = _headerDataRemap;

        var roots = new T?[runtimeIdentifiers.Length];
        try
        {
            for (int i = 0; i < roots.Length; i++)
            {
                roots[i] = GetObjectDependency(runtimeIdentifiers[i], DeserializeLoadFlags.RootObjectLoad) as T;
            }
            beforeLoadCompleted?.Invoke(this, loadedObjects);
        }
        catch
        {
            loadedObjects.Foreach(DestroyHalfBuilt);
            throw;
        }

        // A callback may add further ones.
        for (uint i = 0; i < _completedDeserialization.Count; i++) _completedDeserialization.GetAtIndex(i).CompletedDeserialize();
        return roots;
    }

    /// <summary>Loads every record of this type or a subtype that has not been tried yet.</summary>
    public void LoadAllObjectsOfType(Type type) => _headerDataRemap.Foreach(record =>
    {
        if (record.WasDeserialized || !type.IsAssignableFrom(record.GetObjectType())) return;
        record.GetObject(this, DeserializeLoadFlags.RootObjectLoad);
    });

    public void WhenCompletedDeserialization(DeserializeComplete callback) => _completedDeserialization.Add(callback);

    /// <summary>The object of the record with this identifier, or null.</summary>
    public Object? GetObjectDependency(int runtimeIdentifier, DeserializeLoadFlags flags) =>
        runtimeIdentifier != 0 && _headerDataRemap.TryGetValue(runtimeIdentifier, out ObjectDeserializeData? record)
            ? record.GetObject(this, flags)
            : null;

    /// <summary>Reads a reference field and gives its object.</summary>
    public Object? DeserializeObject(DeserializeLoadFlags flags) => GetObjectDependency(reader.ReadIntField(), flags);

    public T? DeserializeObject<T>(DeserializeLoadFlags flags) where T : Object => DeserializeObject(flags) as T;

    /// <summary>Reads a field of references; one whose object is missing or no T keeps its place, as null.</summary>
    public T[]? DeserializeArrayObject<T>(DeserializeLoadFlags flags) where T : Object
    {
        int count = reader.ReadElementCountOrNull(sizeof(int));
        if (count == SerializationReader.NULL_LENGTH) return null;
        var array = new T[count];
        for (int i = 0; i < count; i++) array[i] = (GetObjectDependency(reader.ReadInt(), flags) as T)!;
        return array;
    }

    public List<T>? DeserializeListObject<T>(DeserializeLoadFlags flags) where T : Object =>
        DeserializeArrayObject<T>(flags) is { } array ? ListMeta<T>.Adopt(array) : null;

    private static void DestroyHalfBuilt(ObjectDeserializeData record)
    {
        if (record.GetDeserialized() is GameObject made && made != null && made.Scene.IsValid) Object.DestroyNow(made);
    }
}

namespace Quorrel;

/// <summary>Called when the root objects of a load are built, and before any of them is switched on.</summary>
public delegate void BeforeLoadCompleted(DeserializationTree tree, IntDictionary<ObjectDeserializeData> loadedObjects);

/// <summary>
/// Loads objects from the records of a file, each of which holds one object. An object is built when it is first asked for: by the load
/// itself, or by a record that refers to it. Each load needs a tree of its own.
/// </summary>
public sealed class DeserializationTree(SerializationReader reader, RuntimeAssetDatabase assetDatabase)
{
    // Room for records that were appended after the file was written. The size of the table decides in which order the components of a
    // room are loaded, so a change of this number can change what rooms do.
    private const int EXPECTED_APPENDED_RECORDS = 128;

    public readonly SerializationReader reader = reader ?? throw new ArgumentNullException(nameof(reader));

    private readonly SimpleList<DeserializeComplete> _whenCompleted = new(32);
    private IntDictionary<ObjectDeserializeData> _recordsByIdentifier = new(1);

    public RuntimeAssetDatabase AssetDatabase { get; } = assetDatabase ?? throw new ArgumentNullException(nameof(assetDatabase));

    internal HierarchyDepthLimit DepthLimit { get; } = new();

    /// <summary>Marks the records of some objects as deleted, in the reader's buffer. Leaves damaged data as it is.</summary>
    /// <returns>Whether there was any such record.</returns>
    public static bool RemoveObjects(SerializationReader reader, NonZeroIntSet identifiers)
    {
        List<RecordHeader> headers;
        try
        {
            headers = RecordHeader.ReadAll(reader, RecordHeader.ReadDeclaredCount(reader));
        }
        catch (DamagedDataException)
        {
            return false;
        }

        bool isAnyRemoved = false;
        foreach (RecordHeader header in headers)
        {
            if (!identifiers.Contains(header.Identifier)) continue;
            reader.GetBuffer().AsSpan(header.Position, sizeof(int)).Clear(); // the identifier 0 marks a deleted record
            isAnyRemoved = true;
        }
        return isAnyRemoved;
    }

    /// <summary>
    /// Finds out where each object's record lies. The reader has to stand at the number of records. If several records have the same
    /// identifier, the first of them counts.
    /// </summary>
    public void ReadHeaders()
    {
        SerializationMappings.WaitUntilComplete();
        int count = RecordHeader.ReadDeclaredCount(reader);
        List<RecordHeader> headers = RecordHeader.ReadAll(reader, count);

        _recordsByIdentifier = new IntDictionary<ObjectDeserializeData>(count + EXPECTED_APPENDED_RECORDS);
        for (int i = 0; i < headers.Count; i++)
        {
            RecordHeader header = headers[i];
            bool isDeleted = header.Identifier == 0;
            if (isDeleted || _recordsByIdentifier.ContainsKey(header.Identifier)) continue;

            var record = new ObjectDeserializeData(header.LengthPosition, header.Identifier, isOverflow: i >= count);
            _recordsByIdentifier.Add(header.Identifier, record);
            if (SerializationMappings.TypeStaticHashToData.TryGetValue(header.TypeId, out var data)) record.Setup(data);
            else Debug.LogErrorFormat("Deserializer for {0} not found, skipping object!", header.TypeId);
        }
    }

    /// <inheritdoc cref="LoadObjects"/>
    public T? LoadObject<T>(
        out IntDictionary<ObjectDeserializeData> loadedObjects, BeforeLoadCompleted? beforeLoadCompleted, int runtimeIdentifier)
        where T : Object => LoadObjects<T>(out loadedObjects, beforeLoadCompleted, [runtimeIdentifier])[0];

    /// <summary>Loads the objects with these identifiers, and all that their records refer to.</summary>
    /// <param name="loadedObjects">All records of the file by their identifiers, also those that were not loaded.</param>
    /// <returns>An object for each identifier; null if it has no record, or if its object is not of this type.</returns>
    /// <exception cref="DamagedDataException">The data is cut off or damaged. No object of it is left in the scene.</exception>
    public T?[] LoadObjects<T>(
        out IntDictionary<ObjectDeserializeData> loadedObjects,
        BeforeLoadCompleted? beforeLoadCompleted,
        int[] runtimeIdentifiers)
        where T : Object
    {
        ReadHeaders();
        loadedObjects = _recordsByIdentifier;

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
            loadedObjects.Foreach(DestroyIfInScene);
            throw;
        }

        // The count is read anew each time, because a callback may add another one.
        for (uint i = 0; i < _whenCompleted.Count; i++) _whenCompleted.GetAtIndex(i).CompletedDeserialize();
        return roots;
    }

    /// <summary>Loads every object of this type, or of a type derived from it, that the load has not reached yet.</summary>
    public void LoadAllObjectsOfType(Type type) => _recordsByIdentifier.Foreach(record =>
    {
        if (record.WasDeserialized || !type.IsAssignableFrom(record.GetObjectType())) return;
        record.GetObject(this, DeserializeLoadFlags.RootObjectLoad);
    });

    /// <summary>Calls something back at the end of the load, when all objects are built.</summary>
    public void WhenCompletedDeserialization(DeserializeComplete callback) => _whenCompleted.Add(callback);

    /// <summary>Returns the object with this identifier, and loads it if need be. Null if the file has no such object.</summary>
    public Object? GetObjectDependency(int runtimeIdentifier, DeserializeLoadFlags flags)
    {
        if (runtimeIdentifier == 0) return null; // the table refuses this key
        _recordsByIdentifier.TryGetValue(runtimeIdentifier, out ObjectDeserializeData? record);
        return record?.GetObject(this, flags);
    }

    /// <summary>Reads a field that refers to an object, and returns this object.</summary>
    public Object? DeserializeObject(DeserializeLoadFlags flags) => GetObjectDependency(reader.ReadIntField(), flags);

    public T? DeserializeObject<T>(DeserializeLoadFlags flags) where T : Object => DeserializeObject(flags) as T;

    /// <summary>Reads a field that refers to several objects. Those that are missing, or of another type, are null in the array.</summary>
    public T[]? DeserializeArrayObject<T>(DeserializeLoadFlags flags) where T : Object
    {
        int count = reader.ReadElementCountOrNull(sizeof(int));
        if (count == SerializationReader.NULL_LENGTH) return null;
        var array = new T[count];
        for (int i = 0; i < count; i++) array[i] = (GetObjectDependency(reader.ReadInt(), flags) as T)!;
        return array;
    }

    /// <inheritdoc cref="DeserializeArrayObject"/>
    public List<T>? DeserializeListObject<T>(DeserializeLoadFlags flags) where T : Object =>
        DeserializeArrayObject<T>(flags) is { } array ? ListMeta<T>.Adopt(array) : null;

    // Records can also refer to templates, which are in no scene and have to stay.
    private static void DestroyIfInScene(ObjectDeserializeData record)
    {
        if (record.GetDeserialized() is not GameObject gameObject || gameObject == null) return;
        if (gameObject.Scene.IsValid) Object.DestroyNow(gameObject);
    }
}

using System.Runtime.InteropServices;
using SerializationData = Quorrel.SerializationMappings.SerializationData;

namespace Quorrel;

/// <summary>
/// Writes GameObjects, their components and everything that these refer to, as a list of records: one for each object, in the form
/// [identifier][type id][length][header of the type's provider][fields].
/// </summary>
/// <remarks>
/// A reference is stored as the identifier of its object. Whenever the fields of an object are written, the objects that they refer to are
/// put into a queue, and get their own records later.
/// </remarks>
public sealed class SerializationTree(SerializationWriter writer, RuntimeAssetDatabase assetDatabase)
{
    /// <summary>After a record, the writer's content goes to the stream if it is longer than this, in bytes.</summary>
    public const int SplitWriteSize = 10000;

    public readonly SerializationWriter writer = writer;

    private readonly RuntimeAssetDatabase _assetDatabase =
        assetDatabase ?? throw new ArgumentNullException(nameof(assetDatabase));
    private readonly Dictionary<int, WrittenHierarchy> _reusableRecords = []; // by the identifier of the topmost object; see ReusesRecords

    // Each file gets a queue of its own while it is written. What is queued at any other time goes into this first one, and is never
    // written.
    private RecordQueue _queue = new();

    /// <summary>
    /// Whether <see cref="WriteObject"/> remembers the records that it writes, for an object that comes into two files. When
    /// <see cref="WriteObjects"/> writes the second file, it copies these records, and forgets them. If the object has changed in between,
    /// call <see cref="ForgetRecordsOf"/> first.
    /// </summary>
    public bool ReusesRecords { get; init; }

    public RuntimeAssetDatabase GetAssetDatabase() => _assetDatabase;

    /// <summary>Writes the records of an object, and of everything below it.</summary>
    /// <inheritdoc cref="WriteObjects"/>
    public void WriteObject(Stream stream, GameObject inst, int capacity, bool writeObjectCount) =>
        Write(stream, [inst], 1, capacity, writeObjectCount, remembersRecords: ReusesRecords);

    /// <summary>Writes the records of some objects, and of everything below them.</summary>
    /// <param name="length">How many of the objects to write, from the first on.</param>
    /// <param name="capacity">About how many records there will be.</param>
    /// <param name="writeObjectCount">
    /// Whether the number of records is written before them. The stream then stands right behind this number, and not at the end. So
    /// nothing else can be written after this call, unless the caller moves the stream to its end.
    /// </param>
    public void WriteObjects(Stream stream, IReadOnlyList<GameObject> objects, int length, int capacity, bool writeObjectCount) =>
        Write(stream, objects, length, capacity, writeObjectCount, remembersRecords: false);

    /// <summary>Drops the records that were remembered of an object, because the object has changed since.</summary>
    public void ForgetRecordsOf(GameObject written) => _reusableRecords.Remove(_assetDatabase.GetIdentifier(written.InstanceId));

    /// <summary>
    /// Queues an object, then everything below it, then its components. These are called roots here, because they are saved even if no
    /// field refers to them.
    /// </summary>
    public void AddRoots(Transform transform)
    {
        GameObject gameObject = transform.GameObject;
        if (!IsSaved(gameObject)) return;

        int identifier = AddRoot(gameObject);
        if (_reusableRecords.ContainsKey(identifier)) return; // they include those of the children and components

        for (int i = 0; i < transform.ChildCount; i++) AddRoots(transform.GetChild(i));

        for (int i = 0; i < gameObject.ComponentCount; i++)
        {
            Component component = gameObject.GetComponentAt(i);
            if (IsSaved(component)) AddRoot(component);
        }
    }

    /// <summary>Queues an object for a record. An object whose exact type is not registered gets none.</summary>
    public void AddElementForObject(Object obj, int runtimeIdentifier)
    {
        if (SerializationMappings.GetObjectSerializer(obj.GetType()) is { } data) _queue.Waiting.Enqueue(new(obj, data, runtimeIdentifier));
        else Debug.LogError("No serializeData was found for " + obj + " " + obj.GetType(), obj);
    }

    /// <summary>Writes a field that refers to an object, and queues this object.</summary>
    /// <param name="fieldId">The id of the field.</param>
    /// <param name="serializeData">How the object is written. Looked up if it is null, which takes longer.</param>
    public void SerializeObject(int fieldId, Object? inst, SerializationData? serializeData = null) =>
        writer.WriteIntField(fieldId, QueueReference(inst, serializeData));

    /// <inheritdoc cref="SerializeObject"/>
    public void SerializeArrayObject<T>(int fieldId, T[]? instance, SerializationData? serializeData = null) where T : Object?
    {
        if (instance is null) writer.WriteNullField(fieldId);
        else WriteReferences<T>(fieldId, instance, serializeData);
    }

    /// <inheritdoc cref="SerializeObject"/>
    public void SerializeListObject<T>(int fieldId, List<T>? instance, SerializationData? serializeData = null) where T : Object?
    {
        if (instance is null) writer.WriteNullField(fieldId);
        else WriteReferences<T>(fieldId, CollectionsMarshal.AsSpan(instance), serializeData);
    }

    /// <summary>Queues an object without writing a field, and returns its identifier; 0 for an object that is not saved.</summary>
    public int AddObjectDependency(Object? inst) => QueueReference(inst, null);

    /// <summary>Queues several objects without writing a field.</summary>
    public void AddObjectDependencys<T>(IEnumerable<T> instances) where T : Object?
    {
        foreach (T instance in instances) QueueReference(instance, null);
    }

    private static bool IsSaved(Object? obj) => obj != null && !obj.IsNeverSaved;

    private static void WriteCount(Stream stream, uint count) => stream.Write(MemoryMarshal.AsBytes([count]));

    /// <param name="remembersRecords">Whether the records are kept for a later call, which copies them into another file.</param>
    private void Write(
        Stream stream, IReadOnlyList<GameObject> objects, int length, int capacity, bool writeObjectCount, bool remembersRecords)
    {
        SerializationMappings.WaitUntilComplete();
        RecordQueue queueBefore = _queue;
        _queue = RecordQueue.Rent();
        _queue.Waiting.EnsureCapacity(capacity);
        try
        {
            for (int i = 0; i < length; i++) AddRoots(objects[i].Transform);

            long start = stream.Position;
            if (writeObjectCount) WriteCount(stream, 0); // replaced below, when the number is known
            uint written = remembersRecords ? WriteAndRememberRoots() : WriteRoots(stream);
            written += WriteQueuedReferences(stream);

            // New identifiers must be noted on the disk before this file is complete. Otherwise, if the program is killed in between, the
            // next run would give the same identifiers to other objects. For remembered records, this is done once they are copied.
            if (!remembersRecords) _assetDatabase.FlushCounters();

            if (!writeObjectCount) return;
            stream.Position = start;
            WriteCount(stream, written);
        }
        finally
        {
            // If this file has failed, half a record may be left in the writer, which is also used for the next file.
            writer.Clear();
            _queue.Return();
            _queue = queueBefore;
        }
    }

    /// <summary>Queues an object that is to be saved itself, and returns its identifier.</summary>
    private int AddRoot(Object obj)
    {
        int identifier = _assetDatabase.GetIdentifier(obj.InstanceId);
        _queue.TryMarkQueued(identifier);
        AddElementForObject(obj, identifier);
        return identifier;
    }

    /// <summary>
    /// Queues an object to which a field refers, unless it was queued before. Returns its identifier; 0 if it is not saved.
    /// </summary>
    private int QueueReference(Object? obj, SerializationData? data)
    {
        if (!IsSaved(obj)) return 0;
        int identifier = _assetDatabase.GetIdentifier(obj!.InstanceId);
        if (!_queue.TryMarkQueued(identifier)) return identifier;

        if (data is null) AddElementForObject(obj, identifier);
        else _queue.Waiting.Enqueue(new(obj, data, identifier));
        return identifier;
    }

    private void WriteReferences<T>(int fieldId, ReadOnlySpan<T> objects, SerializationData? data) where T : Object?
    {
        writer.WriteHashAndLength(fieldId, objects.Length * sizeof(int));
        foreach (T obj in objects) writer.WriteInt(QueueReference(obj, data));
    }

    /// <summary>
    /// Writes the objects that are in the queue now. Those to which their fields refer are added to it meanwhile, and stay there.
    /// </summary>
    /// <returns>The number of records.</returns>
    private uint WriteRoots(Stream stream)
    {
        uint written = 0;
        for (int left = _queue.Waiting.Count; left > 0; left--)
        {
            written += WriteNextRoot();
            FlushIfLong(stream);
        }
        return written;
    }

    /// <summary>
    /// Does the same as <see cref="WriteRoots"/>, and keeps a copy of the records for the next file. The copy takes all that the writer
    /// contains. So the writer has to be empty before, and none of the records may go to the stream before the copy is made.
    /// </summary>
    private uint WriteAndRememberRoots()
    {
        int topIdentifier = _queue.Waiting.TryPeek(out ObjectAndSerializer top) ? top.RuntimeIdentifier : 0; // AddRoots begins at the top
        uint written = 0;
        for (int left = _queue.Waiting.Count; left > 0; left--) written += WriteNextRoot();
        _reusableRecords[topIdentifier] = WrittenHierarchy.CopyOf(writer, written, references: [.. _queue.Waiting]);
        return written;
    }

    /// <summary>Writes the next object in the queue. If its records were remembered, copies them instead.</summary>
    /// <returns>The number of records. Remembered ones include those of everything below the object.</returns>
    private uint WriteNextRoot()
    {
        ObjectAndSerializer root = _queue.Waiting.Dequeue();
        if (_reusableRecords.Remove(root.RuntimeIdentifier, out WrittenHierarchy? known)) return CopyRecords(known);
        return TryWriteRecord(root, isRoot: true) ? 1u : 0;
    }

    private uint CopyRecords(WrittenHierarchy known)
    {
        known.MoveTo(writer);
        foreach (ObjectAndSerializer reference in known.References)
        {
            if (_queue.TryMarkQueued(reference.RuntimeIdentifier)) _queue.Waiting.Enqueue(reference);
        }
        return known.Count;
    }

    /// <summary>Writes all that is left in the queue, and what is added to it meanwhile. Returns the number of records.</summary>
    private uint WriteQueuedReferences(Stream stream)
    {
        uint written = 0;
        while (_queue.Waiting.TryDequeue(out ObjectAndSerializer entry))
        {
            if (TryWriteRecord(entry, isRoot: false)) written++;
            FlushIfLong(stream);
        }
        writer.FlushContent(stream);
        return written;
    }

    private void FlushIfLong(Stream stream)
    {
        if (writer.Length > SplitWriteSize) writer.FlushContent(stream);
    }

    /// <summary>Writes the record of an object, unless the provider of its type wants none.</summary>
    /// <param name="isRoot">Whether the object is to be saved itself, and not only because another object refers to it.</param>
    private bool TryWriteRecord(ObjectAndSerializer entry, bool isRoot)
    {
        (Object obj, SerializationData data, int identifier) = entry;
        InstanceProvider provider = data.InstanceProvider;
        if (provider.ShouldWrite?.Invoke(obj, identifier, this, isRoot) == false) return false;

        writer.WriteInt(identifier);
        writer.WriteLong(data.TypeId);
        int start = writer.BeginLengthTracker();

        // This writes the header by which the provider finds or creates the object on a load.
        bool hasFields = provider.SetupInstance(obj, identifier, this, isRoot);
        if (hasFields)
        {
            if (data.SerializeDelegate is { } serialize) serialize(obj, this);
            else Debug.LogError("No serialize method was found for " + obj + " generate one or set callSerialize to false!");
        }
        writer.EndLengthTracker(start);
        return true;
    }
}

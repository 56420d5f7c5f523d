using System.Runtime.InteropServices;
using static Quorrel.RecordQueue;
using static Quorrel.SerializationMappings;

namespace Quorrel;

/// <summary>
/// Writes scene objects, their components and all that those refer to as a flat run of records:
/// [identifier][type id][length][provider's header][fields]. A reference is the identifier of its object.
/// </summary>
public sealed class SerializationTree(SerializationWriter writer, RuntimeAssetDatabase assetDatabase)
{
    /// <summary>Between two records, content longer than this goes to the stream.</summary>
    public const int SplitWriteSize = 10000;

    public readonly SerializationWriter writer = writer;

    private readonly RuntimeAssetDatabase _assetDatabase =
        assetDatabase ?? throw new ArgumentNullException(nameof(assetDatabase));
    private readonly Dictionary<int, WrittenHierarchy> _written = []; // by the identifier of its top object
    private RecordQueue _queue = new();

    /// <summary>For files of one moment: an object that was written alone is copied into those that hold it too.</summary>
    public bool ReusesRecords { get; init; }

    public RuntimeAssetDatabase GetAssetDatabase() => _assetDatabase;

    public void WriteObject(Stream stream, GameObject inst, int capacity, bool writeObjectCount) =>
        Write(stream, [inst], 1, capacity, writeObjectCount, isKept: ReusesRecords);

    /// <summary>Writes the first <paramref name="length"/> roots; <paramref name="capacity"/> guesses the records.</summary>
    /// <remarks>With a count, the stream is left just behind the count and not behind the records.</remarks>
    public void WriteObjects(Stream stream, IReadOnlyList<GameObject> objects, int length, int capacity, bool writeObjectCount) =>
        Write(stream, objects, length, capacity, writeObjectCount, isKept: false);

    /// <summary>It has changed since it was written alone, so it will be written anew.</summary>
    public void ForgetRecordsOf(GameObject written) => _written.Remove(_assetDatabase.GetIdentifier(written.InstanceId));

    /// <summary>Queues an object, then all below it, then its components.</summary>
    public void AddRoots(Transform transform)
    {
        GameObject gameObject = transform.GameObject;
        if (!IsSaved(gameObject)) return;
        if (_written.ContainsKey(AddRoot(gameObject))) return;

        for (int i = 0; i < transform.ChildCount; i++) AddRoots(transform.GetChild(i));

        for (int i = 0; i < gameObject.ComponentCount; i++)
        {
            if (gameObject.GetComponentAt(i) is var component && IsSaved(component)) AddRoot(component);
        }
    }

    /// <summary>Queues an object with the entry of its exact type; one without an entry gets no record.</summary>
    public void AddElementForObject(Object obj, int runtimeIdentifier)
    {
        if (GetObjectSerializer(obj.GetType()) is { } data) _queue.Waiting.Enqueue(new(obj, data, runtimeIdentifier));
        else Debug.LogError("No serializeData was found for " + obj + " " + obj.GetType(), obj);
    }

    /// <summary>Writes a reference and queues its object. Passing the entry of a sealed type spares the look-up.</summary>
    public void SerializeObject(int hash, Object? inst, SerializationData? serializeData = null) =>
        writer.WriteIntField(hash, Refer(inst, serializeData));

    public void SerializeArrayObject<T>(int hash, T[]? instance, SerializationData? serializeData = null) where T : Object?
    {
        if (instance is null) writer.WriteNullField(hash);
        else SerializeReferences<T>(hash, instance, serializeData);
    }

    public void SerializeListObject<T>(int hash, List<T>? instance, SerializationData? serializeData = null) where T : Object?
    {
        if (instance is null) writer.WriteNullField(hash);
        else SerializeReferences<T>(hash, CollectionsMarshal.AsSpan(instance), serializeData);
    }

    /// <summary>Queues an object without writing anything, and returns its identifier: 0 if it is not saved.</summary>
    public int AddObjectDependency(Object? inst) => Refer(inst, null);

    public void AddObjectDependencys<T>(IEnumerable<T> instances) where T : Object?
    {
        foreach (T instance in instances) Refer(instance, null);
    }

    private static bool IsSaved(Object? obj) => obj != null && !obj.IsNeverSaved;

    private static void WriteCount(Stream stream, uint count) => stream.Write(MemoryMarshal.AsBytes([count]));

    private void Write(
        Stream stream, IReadOnlyList<GameObject> objects, int length, int capacity, bool writeObjectCount, bool isKept)
    {
        WaitUntilComplete();
        RecordQueue idle = _queue;
        _queue = RecordQueue.Borrow();
        _queue.Waiting.EnsureCapacity(capacity);
        try
        {
            for (int i = 0; i < length; i++) AddRoots(objects[i].Transform);

            long start = stream.Position;
            if (writeObjectCount) WriteCount(stream, 0);
            uint written = WriteRoots(stream, isKept);
            written += WriteReferences(stream);

            // Before the file can count, or a kill would let the next run hand out its identifiers again. One whose records
            // are kept counts together with the file that they are copied into.
            if (!isKept) _assetDatabase.FlushCounters();

            if (!writeObjectCount) return;
            stream.Position = start;
            WriteCount(stream, written);
        }
        finally
        {
            // The writer serves the next file too, which must not begin with half a record of a failed one.
            writer.Clear();
            _queue.GiveBack();
            _queue = idle;
        }
    }

    private int AddRoot(Object obj)
    {
        int identifier = _assetDatabase.GetIdentifier(obj.InstanceId);
        _queue.Meet(identifier);
        AddElementForObject(obj, identifier);
        return identifier;
    }

    private int Refer(Object? obj, SerializationData? data)
    {
        if (!IsSaved(obj)) return 0;
        int identifier = _assetDatabase.GetIdentifier(obj!.InstanceId);
        if (!_queue.Meet(identifier)) return identifier;

        if (data is null) AddElementForObject(obj, identifier);
        else _queue.Waiting.Enqueue(new(obj, data, identifier));
        return identifier;
    }

    private void SerializeReferences<T>(int hash, ReadOnlySpan<T> objects, SerializationData? data) where T : Object?
    {
        writer.WriteHashAndLength(hash, objects.Length * sizeof(int));
        foreach (T obj in objects) writer.WriteInt(Refer(obj, data));
    }

    private uint WriteRoots(Stream stream, bool isKept)
    {
        uint written = 0;
        int top = _queue.Waiting.TryPeek(out ObjectAndSerializer first) ? first.RuntimeIdentifier : 0;
        for (int left = _queue.Waiting.Count; left > 0; left--)
        {
            ObjectAndSerializer entry = _queue.Waiting.Dequeue();
            if (_written.Remove(entry.RuntimeIdentifier, out WrittenHierarchy? known)) written += Copy(known);
            else if (TryWriteRecord(entry, isRoot: true)) written++;
            if (!isKept && writer.Length > SplitWriteSize) writer.FlushContent(stream);
        }

        if (isKept) _written[top] = WrittenHierarchy.Keep(writer, written, [.. _queue.Waiting]);
        return written;
    }

    private uint Copy(WrittenHierarchy known)
    {
        known.MoveTo(writer);
        foreach (ObjectAndSerializer reference in known.References)
        {
            if (_queue.Meet(reference.RuntimeIdentifier)) _queue.Waiting.Enqueue(reference);
        }
        return known.Count;
    }

    private uint WriteReferences(Stream stream)
    {
        uint written = 0;
        while (_queue.Waiting.TryDequeue(out ObjectAndSerializer entry))
        {
            if (TryWriteRecord(entry, isRoot: false)) written++;
            if (writer.Length > SplitWriteSize) writer.FlushContent(stream);
        }
        writer.FlushContent(stream);
        return written;
    }

    private bool TryWriteRecord(ObjectAndSerializer entry, bool isRoot)
    {
        (Object obj, SerializationData data, int identifier) = entry;
        InstanceProvider provider = data.InstanceProvider;
        if (provider.ShouldWrite?.Invoke(obj, identifier, this, isRoot) == false) return false;

        writer.WriteInt(identifier);
        writer.WriteLong(data.TypeId);
        int start = writer.BeginLengthTracker();
        if (provider.SetupInstance(obj, identifier, this, isRoot))
        {
            if (data.SerializeDelegate is { } serialize) serialize(obj, this);
            else Debug.LogError("No serialize method was found for " + obj + " generate one or set callSerialize to false!");
        }
        writer.EndLengthTracker(start);
        return true;
    }
}

using SerializationData = Quorrel.SerializationMappings.SerializationData;

namespace Quorrel;

/// <summary>
/// The objects that still have to be written into the current file, and the identifiers of all objects that were ever queued for this file.
/// </summary>
internal sealed class RecordQueue
{
    private static RecordQueue? _spare; // the queue of the last file, which has grown to the size of a room already

    private readonly NonZeroIntSet _queuedIdentifiers = new(capacity: 0);

    public Queue<ObjectAndSerializer> Waiting { get; } = new();

    /// <summary>Returns an empty queue. Give it back with <see cref="Return"/>.</summary>
    public static RecordQueue Rent() => Interlocked.Exchange(ref _spare, null) ?? new RecordQueue(); // no two threads get the same queue

    /// <summary>Remembers that an object is queued or written, so that the file gets only one record of it.</summary>
    /// <returns>False if this was known already.</returns>
    public bool TryMarkQueued(int identifier) => _queuedIdentifiers.Insert(identifier);

    /// <summary>Empties this queue, and keeps it for the next file.</summary>
    public void Return()
    {
        Waiting.Clear();
        _queuedIdentifiers.Clear();
        _spare = this;
    }
}

/// <summary>An object that gets a record.</summary>
/// <param name="Serializer">How objects of this type are written.</param>
/// <param name="RuntimeIdentifier">The number by which other records refer to the object.</param>
internal readonly record struct ObjectAndSerializer(Object Obj, SerializationData Serializer, int RuntimeIdentifier);

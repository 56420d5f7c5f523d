using static Quorrel.SerializationMappings;

namespace Quorrel;

/// <summary>
/// The objects that still have to be written into the current file, and the identifiers of all objects that were ever queued for this file.
/// </summary>
internal sealed class RecordQueue
{
    private static RecordQueue? _spare; // the queue of the last file, which has grown to the size of a room already

    private readonly NonZeroIntSet _queuedIdentifiers = new(0);

    public Queue<ObjectAndSerializer> Waiting { get; } = new();

    /// <summary>Returns an empty queue. Give it back with <see cref="Return"/>.</summary>
    public static RecordQueue Rent() => Interlocked.Exchange(ref _spare, null) ?? new RecordQueue();

    /// <summary>Remembers that an object is queued or written, so that the file gets only one record of it.</summary>
    /// <returns>False if this was known already.</returns>
    public bool TryMarkQueued(int identifier) => _queuedIdentifiers.Insert(identifier);

    public void Return()
    {
        Waiting.Clear();
        _queuedIdentifiers.Clear();
        _spare = this;
    }

    internal readonly record struct ObjectAndSerializer(Object Obj, SerializationData Serializer, int RuntimeIdentifier);

    /// <summary>The finished records of an object and of everything below it, to be copied into a second file.</summary>
    /// <param name="Records">The bytes of the records, in an array from the pool.</param>
    /// <param name="Count">The number of records.</param>
    /// <param name="References">Other objects that the records refer to. The second file needs records of these as well.</param>
    internal sealed record WrittenHierarchy(ArraySegment<byte> Records, uint Count, ObjectAndSerializer[] References)
    {
        /// <summary>Copies all that the writer contains.</summary>
        public static WrittenHierarchy CopyOf(SerializationWriter writer, uint count, ObjectAndSerializer[] references)
        {
            byte[] records = PooledStream.Pool.Rent(writer.Length);
            writer.GetBuffer().AsSpan(0, writer.Length).CopyTo(records);
            return new(new ArraySegment<byte>(records, 0, writer.Length), count, references);
        }

        /// <summary>Writes the records, and gives their array back to the pool. This works only once.</summary>
        public void MoveTo(SerializationWriter writer)
        {
            writer.WriteBytes(Records);
            PooledStream.Pool.Return(Records.Array!);
        }
    }
}

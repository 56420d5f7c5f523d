using static Quorrel.SerializationMappings;

namespace Quorrel;

/// <summary>The objects of one file that still wait for their record, and the identifiers of all that were ever queued.</summary>
internal sealed class RecordQueue
{
    private static RecordQueue? _spare;

    private readonly Queue<ObjectAndSerializer> _toSerializeQueue = new();
    private readonly NonZeroIntSet _toBeSerialized = new(0);

    public Queue<ObjectAndSerializer> Waiting => _toSerializeQueue;

    /// <summary>An empty one; if it can, that of the last file, which has grown to the size of a room already.</summary>
    public static RecordQueue Borrow() => Interlocked.Exchange(ref _spare, null) ?? new RecordQueue();

    /// <summary>Notes the identifier; false if the file has met it before.</summary>
    public bool Meet(int identifier) => _toBeSerialized.Insert(identifier);

    public void GiveBack()
    {
        _toSerializeQueue.Clear();
        _toBeSerialized.Clear();
        _spare = this;
    }

    internal readonly record struct ObjectAndSerializer(Object Obj, SerializationData Serializer, int RuntimeIdentifier);

    /// <summary>The records of an object and of all below it, in a borrowed array, and what they refer to besides.</summary>
    internal sealed record WrittenHierarchy(ArraySegment<byte> Records, uint Count, ObjectAndSerializer[] References)
    {
        public static WrittenHierarchy Keep(SerializationWriter writer, uint count, ObjectAndSerializer[] references)
        {
            byte[] records = PooledStream.Pool.Rent(writer.Length);
            writer.GetBuffer().AsSpan(0, writer.Length).CopyTo(records);
            return new(new ArraySegment<byte>(records, 0, writer.Length), count, references);
        }

        public void MoveTo(SerializationWriter writer)
        {
            writer.WriteBytes(Records);
            PooledStream.Pool.Return(Records.Array!);
        }
    }
}

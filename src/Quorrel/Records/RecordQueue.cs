using static Quorrel.SerializationMappings;

namespace Quorrel;

/// <summary>The objects of one file that still wait for their record, and the identifiers of all that were ever queued.</summary>
internal sealed class RecordQueue
{
    private static RecordQueue? _spare;

    public Queue<ObjectAndSerializer> Waiting { get; } = new();

    public NonZeroIntSet Known { get; } = new(0);

    /// <summary>An empty one; if it can, that of the last file, which has grown to the size of a room already.</summary>
    public static RecordQueue Borrow() => Interlocked.Exchange(ref _spare, null) ?? new RecordQueue();

    public void GiveBack()
    {
        Waiting.Clear();
        Known.Clear();
        _spare = this;
    }

    internal readonly record struct ObjectAndSerializer(Object Obj, SerializationData Serializer, int RuntimeIdentifier);
}

namespace Quorrel;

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

    /// <summary>Writes the records, and gives their array back to the pool. So this must be called only once.</summary>
    public void MoveTo(SerializationWriter writer)
    {
        writer.WriteBytes(Records);
        PooledStream.Pool.Return(Records.Array!);
    }
}

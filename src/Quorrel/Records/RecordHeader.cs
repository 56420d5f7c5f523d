namespace Quorrel;

/// <summary>The 16 bytes in front of every record, and where they stand.</summary>
public readonly record struct RecordHeader(int Position, int Identifier, long TypeId)
{
    private const int SIZE = 16;

    public int LengthPosition => Position + SIZE - sizeof(int);

    /// <summary>Reads the count of records that stands in front of them.</summary>
    public static int ReadDeclaredCount(SerializationReader reader) => reader.ReadCount(SIZE);

    /// <summary>Walks to the end of the data, which must hold whole records and at least the declared number.</summary>
    public static List<RecordHeader> ReadAll(SerializationReader reader, int declaredCount)
    {
        var headers = new List<RecordHeader>(declaredCount);
        while (reader.InObject(reader.Length))
        {
            headers.Add(new RecordHeader(reader.GetPosition(), reader.ReadInt(), reader.ReadLong()));
            reader.OfsetPosition(reader.ReadCount(sizeof(byte)));
        }
        if (headers.Count < declaredCount) reader.Fail($"only {headers.Count} of {declaredCount} records are there");
        return headers;
    }
}

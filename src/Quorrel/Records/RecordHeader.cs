namespace Quorrel;

/// <summary>
/// The header of a record: [identifier][type id][length of the content]. A save file is a list of records, each of which holds one object.
/// </summary>
/// <param name="Position">Where the header begins in the data.</param>
/// <param name="Identifier">The number by which other records refer to the object. It is 0 if the object was deleted from the file.</param>
/// <param name="TypeId">See <see cref="TypeExtensions.GetTypeID"/>.</param>
public readonly record struct RecordHeader(int Position, int Identifier, long TypeId)
{
    private const int LENGTH_OFFSET = sizeof(int) + sizeof(long); // the length follows the identifier and the type id
    private const int SIZE = LENGTH_OFFSET + sizeof(int);

    /// <summary>Where the length of the content lies in the data. The content follows it.</summary>
    public int LengthPosition => Position + LENGTH_OFFSET;

    /// <summary>Reads the number of records, which is stored before the first of them.</summary>
    public static int ReadDeclaredCount(SerializationReader reader) => reader.ReadCount(SIZE);

    /// <summary>Reads all headers up to the end of the data.</summary>
    /// <param name="declaredCount">How many records there are at least. There can be more, which were appended later.</param>
    /// <exception cref="DamagedDataException">There are fewer records, or the last one is cut off.</exception>
    public static List<RecordHeader> ReadAll(SerializationReader reader, int declaredCount)
    {
        var headers = new List<RecordHeader>(declaredCount);
        int endOfData = reader.Length;
        while (reader.InObject(endOfData))
        {
            int position = reader.GetPosition();
            int identifier = reader.ReadInt();
            long typeId = reader.ReadLong();
            headers.Add(new RecordHeader(position, identifier, typeId));

            int contentLength = reader.ReadCount(sizeof(byte)); // fails if the content is cut off
            reader.OfsetPosition(contentLength); // skips the content
        }
        if (headers.Count < declaredCount) reader.Fail($"only {headers.Count} of {declaredCount} records are there");
        return headers;
    }
}

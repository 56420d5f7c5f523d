namespace Framework.Core;

/// <summary>What stands before the records in a shareable's file: enough to choose it without loading it.</summary>
/// <param name="WriterRoom">The room that wrote the file, and whose own file holds the object too; 0 if that was lost.</param>
/// <param name="Identifier">That of the top object.</param>
public readonly record struct ShareableHeader(int WriterRoom, int Identifier, int Category, uint Favorite, string? Tag)
{
    public static ShareableHeader Read(SerializationReader reader) =>
        new(reader.ReadInt(), reader.ReadInt(), reader.ReadInt(), reader.ReadUInt(), reader.ReadStringField());

    public void Write(SerializationWriter writer)
    {
        writer.WriteInt(WriterRoom);
        writer.WriteInt(Identifier);
        writer.WriteInt(Category);
        writer.WriteUInt(Favorite);
        writer.WriteString(Tag);
    }
}

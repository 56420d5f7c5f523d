namespace Framework.Core;

/// <summary>The first part of a shareable's file. It tells enough to choose a shareable without loading it.</summary>
/// <param name="WriterRoom">The room that wrote the file, and whose own file has the object, too. 0 if that file was lost.</param>
/// <param name="Identifier">The identifier of the top object.</param>
/// <param name="Category">The page of the character menu, or one of the negative constants in <see cref="Shareable"/>.</param>
/// <param name="Favorite">Not 0 for one of the child's favourites.</param>
/// <param name="Tag">The name of the shareable's tag.</param>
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

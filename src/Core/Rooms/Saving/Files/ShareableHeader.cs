namespace Framework.Core;

/// <summary>
/// The first part of a shareable's file: that of a person, or of something that several rooms share. Menus choose by this header whom to
/// load. <see cref="ShareableFile"/> changes some of its fields in place, so their order and size must stay.
/// </summary>
/// <param name="WriterRoom">The room that wrote the file, and whose own file has the shareable, too. 0 if that file was lost.</param>
/// <param name="Identifier">The identifier of the shareable's topmost object.</param>
/// <param name="Category">The page of the character menu, or one of the negative constants in <see cref="Shareable"/>.</param>
/// <param name="Favorite">Not 0 for one of the child's favourites.</param>
/// <param name="Tag">The name of the shareable's tag.</param>
public readonly record struct ShareableHeader(int WriterRoom, int Identifier, int Category, uint Favorite, string? Tag)
{
    // Where these fields lie in a file, in bytes from its start.
    internal const int WRITER_ROOM_POSITION = 0;
    internal const int FAVORITE_POSITION = 3 * sizeof(int); // after WriterRoom, Identifier and Category

    /// <summary>Whether this is a person, and not a thing or a task of the phone.</summary>
    public bool IsCharacter => Category >= 0;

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

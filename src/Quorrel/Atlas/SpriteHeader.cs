namespace Quorrel;

/// <summary>Says which picture a saved sprite shows, and how. This is all that the record of a sprite contains.</summary>
/// <param name="TextureIdentifier">The identifier of the picture in the shared asset file.</param>
/// <param name="IsBig">Whether the picture is too big to be drawn onto an atlas page together with others.</param>
/// <param name="Border">The borders that don't stretch, in pixels: left, bottom, right, top.</param>
/// <param name="Rect">The part of the picture that the sprite shows, in pixels.</param>
/// <param name="Pivot">The point that lies at the object's position, as fractions of the picture: (0.5, 0.5) is its middle.</param>
internal readonly record struct SpriteHeader(
    int TextureIdentifier, string Name, bool IsBig, float PixelsPerUnit, Vector4 Border, Rect Rect, Vector2 Pivot)
{
    /// <summary>Stands in a record in place of the whole header if the picture is no asset.</summary>
    public const int UNKNOWN_TEXTURE = 0;

    /// <summary>Reads a header. Returns null if the picture was no asset.</summary>
    public static SpriteHeader? Read(SerializationReader reader)
    {
        int texture = reader.ReadInt();
        if (texture == UNKNOWN_TEXTURE) return null;

        // C# evaluates the arguments in this order, which is that of the file.
        return new SpriteHeader(
            texture,
            Name: reader.ReadStringField() ?? "",
            IsBig: reader.ReadBool(),
            PixelsPerUnit: reader.ReadFloat(),
            Border: reader.ReadVector4(),
            Rect: reader.ReadRect(),
            Pivot: reader.ReadVector2());
    }

    public void Write(SerializationWriter writer)
    {
        writer.WriteInt(TextureIdentifier);
        writer.WriteString(Name);
        writer.WriteBool(IsBig);
        writer.WriteFloat(PixelsPerUnit);
        writer.WriteVector4(Border);
        writer.WriteRect(Rect);
        writer.WriteVector2(Pivot);
    }
}

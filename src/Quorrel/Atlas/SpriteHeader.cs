namespace Quorrel;

/// <summary>All that a sprite's record holds: which texture it is cut from, and how.</summary>
internal readonly record struct SpriteHeader(
    int TextureIdentifier, string Name, bool IsBig, float PixelsPerUnit, Vector4 Border, Rect Rect, Vector2 Pivot)
{
    /// <summary>In place of the texture's identifier, with nothing after it.</summary>
    public const int UNKNOWN_TEXTURE = 0;

    public static SpriteHeader? Read(SerializationReader reader)
    {
        int texture = reader.ReadInt();
        if (texture == UNKNOWN_TEXTURE) return null;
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

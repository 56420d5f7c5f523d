namespace Quorrel;

/// <summary>
/// Copies textures into the shared asset file, and creates textures from these copies. A copy has a header with the properties of the
/// texture, and then its pixels, as the graphics card gets them.
/// </summary>
public static class TextureEncoder
{
    public static bool CanSerialize(Texture2D texture) => texture.IsReadable;

    /// <summary>Writes a copy of a texture.</summary>
    /// <param name="pool">An array in which the header is built.</param>
    public static void Serialize(Texture2D texture, Stream stream, byte[] pool)
    {
        byte[] pixels = texture.GetRawData();
        SerializationWriter header = EntryStreams.BeginHeader(pool);
        header.WriteString(texture.Name);
        header.WriteUShort((ushort)texture.Width);
        header.WriteUShort((ushort)texture.Height);
        header.WriteByte((byte)texture.AnisotropicLevel);
        header.WriteByte((byte)texture.WrapU);
        header.WriteByte((byte)texture.WrapV);
        header.WriteByte((byte)texture.WrapW);
        header.WriteBool(texture.MipCount > 1);
        header.WriteByte((byte)texture.Format);
        header.WriteInt(pixels.Length);
        stream.WriteHeader(header);
        stream.Write(pixels);
    }

    /// <summary>Creates a texture from the copy that begins at the stream's position. Its pixels cannot be read by the game.</summary>
    /// <param name="pool">An array that is used while the copy is read.</param>
    /// <exception cref="DamagedDataException">The copy is cut off or damaged.</exception>
    public static Texture2D Deserialize(Stream stream, byte[] pool) => Deserialize(stream, pool, stream.Length);

    /// <param name="end">Where the copy ends in the stream.</param>
    internal static Texture2D Deserialize(Stream stream, byte[] pool, long end)
    {
        SerializationReader header = stream.ReadHeader(pool, end);
        string name = header.ReadStringField() ?? "";
        int width = header.ReadUShort();
        int height = header.ReadUShort();
        int anisotropicLevel = header.ReadByte();
        TextureWrap wrapU = ReadWrap(header);
        TextureWrap wrapV = ReadWrap(header);
        TextureWrap wrapW = ReadWrap(header);
        bool hasMips = header.ReadBool();
        var format = (TextureFormat)header.ReadByte();
        int pixelBytes = header.ReadInt();

        bool isPossibleSize = width is > 0 and <= Texture.MAX_SIZE && height is > 0 and <= Texture.MAX_SIZE;
        if (!isPossibleSize || !Enum.IsDefined(format))
        {
            throw stream.DamageError($"there is no texture of {width} by {height} in format {format}");
        }
        Span<byte> pixels = stream.ReadBlock(pixelBytes, pool, end);

        var texture = new Texture2D(width, height, hasMips, format)
        {
            Name = name,
            AnisotropicLevel = anisotropicLevel,
            WrapU = wrapU,
            WrapV = wrapV,
            WrapW = wrapW,
        };
        if (pixelBytes < texture.RawDataLength)
        {
            Object.DestroyNow(texture);
            throw stream.DamageError($"{pixelBytes} bytes are too few for a texture of {width} by {height}");
        }
        texture.LoadRawData(pixels);
        texture.Apply(keepReadable: false);
        return texture;
    }

    private static TextureWrap ReadWrap(SerializationReader header)
    {
        var wrap = (TextureWrap)header.ReadByte();
        if (!Enum.IsDefined(wrap)) header.Fail($"there is no wrap mode {wrap}");
        return wrap;
    }
}

namespace Quorrel;

/// <summary>A texture as one stretch of bytes: a header with its name, size and sampling, then its raw pixels.</summary>
public static class TextureEncoder
{
    public static bool CanSerialize(Texture2D texture) => texture.IsReadable;

    /// <param name="pool">A buffer that the header is built in.</param>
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

    /// <summary>Makes a new texture, which is not readable, of the entry at the stream's position.</summary>
    /// <exception cref="DamagedDataException">The entry is cut off or damaged.</exception>
    public static Texture2D Deserialize(Stream stream, byte[] pool) => Deserialize(stream, pool, stream.Length);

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
        int size = header.ReadInt();

        if (width is 0 or > Texture.MAX_SIZE || height is 0 or > Texture.MAX_SIZE || !Enum.IsDefined(format))
        {
            throw stream.Damage($"there is no texture of {width} by {height} in format {format}");
        }
        Span<byte> pixels = stream.ReadBlock(size, pool, end);

        var texture = new Texture2D(width, height, hasMips, format)
        {
            Name = name,
            AnisotropicLevel = anisotropicLevel,
            WrapU = wrapU,
            WrapV = wrapV,
            WrapW = wrapW,
        };
        if (size < texture.RawDataLength)
        {
            Object.DestroyNow(texture);
            throw stream.Damage($"{size} bytes are too few for a texture of {width} by {height}");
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

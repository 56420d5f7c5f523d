using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>What the entries of stored assets share: a header that begins with its own length, and checked reading.</summary>
internal static class EntryStreams
{
    public static SerializationWriter BeginHeader(byte[] pool)
    {
        var header = new SerializationWriter(0);
        header.ResetAndUseBuffer(pool);
        header.SetPosition(sizeof(int));
        return header;
    }

    public static void WriteHeader(this Stream stream, SerializationWriter header)
    {
        header.WriteIntAt(0, header.Length);
        header.CopyTo(stream);
    }

    public static SerializationReader ReadHeader(this Stream stream, byte[] pool, long end)
    {
        long length = stream.Read<int>(end) - (long)sizeof(int);
        ArraySegment<byte> header = stream.ReadBlock(length, pool, end);
        return new SerializationReader(header.Array!, header.Count);
    }

    /// <summary>Reads into the start of the pool, or into a new array what does not fit there.</summary>
    public static ArraySegment<byte> ReadBlock(this Stream stream, long length, byte[] pool, long end)
    {
        stream.Expect(length, end);
        var block = new ArraySegment<byte>(length <= pool.Length ? pool : new byte[length], 0, (int)length);
        stream.ReadExactly(block);
        return block;
    }

    public static T Read<T>(this Stream stream, long end) where T : unmanaged
    {
        T value = default;
        Span<byte> bytes = MemoryMarshal.AsBytes(new Span<T>(ref value));
        stream.Expect(bytes.Length, end);
        stream.ReadExactly(bytes);
        return value;
    }

    /// <summary>Makes sure that this many bytes lie between the stream's position and <paramref name="end"/>.</summary>
    public static void Expect(this Stream stream, long count, long end)
    {
        long left = end - stream.Position;
        if (count < 0 || count > left) throw stream.Damage($"{count} bytes are announced, {left} are left");
    }

    public static DamagedDataException Damage(this Stream stream, string what) =>
        new($"A stored asset is damaged near byte {stream.Position}: {what}.");
}

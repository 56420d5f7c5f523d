using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// Helps to write and read the copies of assets in the asset file. Each copy begins with a header, and the header begins with its own
/// length, which includes the four bytes of this number. All reading is checked: what would go beyond the end of the copy throws a
/// <see cref="DamagedDataException"/>.
/// </summary>
internal static class EntryStreams
{
    private const int LENGTH_SIZE = sizeof(int);

    /// <summary>Returns a writer for a header, which has left room for the header's length.</summary>
    /// <param name="buffer">The header is built here, if it is not too long.</param>
    public static SerializationWriter BeginHeader(byte[] buffer)
    {
        var header = new SerializationWriter(capacity: 0);
        header.ResetAndUseBuffer(buffer);
        header.SetPosition(LENGTH_SIZE);
        return header;
    }

    /// <summary>Fills in the length of the header, and writes the header to the stream.</summary>
    public static void WriteHeader(this Stream stream, SerializationWriter header)
    {
        header.WriteIntAt(0, header.Length);
        header.CopyTo(stream);
    }

    /// <summary>Reads the header of a copy, which begins at the stream's position.</summary>
    /// <param name="buffer">The header is read into this, if it is not too long.</param>
    /// <param name="end">Where the copy ends in the stream.</param>
    public static SerializationReader ReadHeader(this Stream stream, byte[] buffer, long end)
    {
        long length = (long)stream.Read<int>(end) - LENGTH_SIZE;
        ArraySegment<byte> header = stream.ReadBlock(length, buffer, end);
        return new SerializationReader(header.Array!, header.Count);
    }

    /// <summary>Reads some bytes into the buffer, or into a new array if they are too many for the buffer.</summary>
    /// <param name="end">Where the copy ends in the stream.</param>
    /// <returns>The bytes, which lie at the start of the array that they were read into.</returns>
    public static ArraySegment<byte> ReadBlock(this Stream stream, long length, byte[] buffer, long end)
    {
        stream.CheckBytesLeft(length, end);
        byte[] target = length <= buffer.Length ? buffer : new byte[length];
        var block = new ArraySegment<byte>(target, 0, (int)length);
        stream.ReadExactly(block);
        return block;
    }

    /// <summary>Reads a single number.</summary>
    /// <param name="end">Where the copy ends in the stream.</param>
    public static T Read<T>(this Stream stream, long end) where T : unmanaged
    {
        T value = default;
        Span<byte> bytes = MemoryMarshal.AsBytes(new Span<T>(ref value));
        stream.CheckBytesLeft(bytes.Length, end);
        stream.ReadExactly(bytes);
        return value;
    }

    /// <summary>Throws if fewer than this many bytes are left between the stream's position and <paramref name="end"/>.</summary>
    public static void CheckBytesLeft(this Stream stream, long count, long end)
    {
        long left = end - stream.Position;
        if (count < 0 || count > left) throw stream.DamageError($"{count} bytes are announced, {left} are left");
    }

    /// <summary>Returns an exception to throw, which names the stream's position.</summary>
    public static DamagedDataException DamageError(this Stream stream, string what) =>
        new($"A stored asset is damaged near byte {stream.Position}: {what}.");
}

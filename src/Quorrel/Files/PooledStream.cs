using System.Buffers;

namespace Quorrel;

/// <summary>
/// A stream that collects the content of a file in memory, and passes it on when it is closed. Its arrays come from a pool, and are used
/// again.
/// </summary>
/// <param name="whenClosed">Gets the content. It has to return the array of the content to the <see cref="Pool"/>.</param>
internal sealed class PooledStream(Action<ArraySegment<byte>> whenClosed) : Stream
{
    private const int INITIAL_CAPACITY = 1 << 17; // bytes; enough for a person with clothes
    private const int LARGEST_POOLED_ARRAY = 1 << 22; // bytes
    private const int MAX_POOLED_ARRAYS_PER_SIZE = 32;

    private byte[]? _bytes = Pool.Rent(INITIAL_CAPACITY);
    private int _length;
    private int _position;

    /// <summary>
    /// The pool of arrays for streams like this one. <see cref="ArrayPool{T}.Shared"/> would need more memory, because it keeps arrays for
    /// each thread.
    /// </summary>
    public static ArrayPool<byte> Pool { get; } = ArrayPool<byte>.Create(LARGEST_POOLED_ARRAY, MAX_POOLED_ARRAYS_PER_SIZE);

    public override bool CanRead => _bytes is not null;

    public override bool CanWrite => CanRead;

    public override bool CanSeek => CanRead;

    public override long Length => _length;

    public override long Position
    {
        get => _position;
        set => _position = ToInt(value);
    }

    private byte[] Bytes => _bytes ?? throw new ObjectDisposedException(nameof(PooledStream));

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override int Read(Span<byte> buffer)
    {
        int count = Math.Min(buffer.Length, _length - _position);
        if (count <= 0) return 0;
        Bytes.AsSpan(_position, count).CopyTo(buffer);
        _position += count;
        return count;
    }

    public override void Write(byte[] buffer, int offset, int count) => Write(buffer.AsSpan(offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        if (_position > _length) SetLength(_position);
        int end = checked(_position + buffer.Length);
        MakeRoom(end);
        buffer.CopyTo(Bytes.AsSpan(_position));
        _position = end;
        _length = Math.Max(_length, end);
    }

    public override long Seek(long offset, SeekOrigin origin) => Position = offset + origin switch
    {
        SeekOrigin.Current => _position,
        SeekOrigin.End => _length,
        _ => 0,
    };

    public override void SetLength(long value)
    {
        int length = ToInt(value);
        MakeRoom(length);

        // An array from the pool still has the bytes of its last user.
        if (length > _length) Bytes.AsSpan(_length..length).Clear();
        _length = length;
        _position = Math.Min(_position, length);
    }

    public override void Flush()
    {
    }

    protected override void Dispose(bool disposing)
    {
        if (_bytes is not { } bytes) return; // it is closed already
        _bytes = null;
        whenClosed(new ArraySegment<byte>(bytes, 0, _length));
    }

    // Throws if the value is negative or too large.
    private static int ToInt(long value) => checked((int)(uint)value);

    /// <summary>Makes sure that the array has at least this length.</summary>
    private void MakeRoom(int length)
    {
        byte[] smaller = Bytes;
        if (length <= smaller.Length) return;

        // The size is doubled, because arrays that are too large for the pool have exactly the length that is asked for. Otherwise, each
        // further write would copy the whole file.
        _bytes = Pool.Rent(Math.Max(length, 2 * smaller.Length));
        smaller.AsSpan(0, _length).CopyTo(_bytes);
        Pool.Return(smaller);
    }
}

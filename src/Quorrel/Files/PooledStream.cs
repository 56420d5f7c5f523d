using System.Buffers;

namespace Quorrel;

/// <summary>A file's content in a borrowed array. Closing the stream hands the content on.</summary>
/// <param name="whenClosed">Given the content, whose array it must return to the <see cref="Pool"/>.</param>
internal sealed class PooledStream(Action<ArraySegment<byte>> whenClosed) : Stream
{
    private const int FIRST_CAPACITY = 1 << 17; // holds a dressed person
    private const int LARGEST_KEPT = 1 << 22;
    private const int MOST_KEPT_OF_A_SIZE = 32;

    private byte[]? _bytes = Pool.Rent(FIRST_CAPACITY);
    private int _length;
    private int _position;

    /// <summary>Not the shared one, which would keep an array of every size for each thread that ever returned one.</summary>
    public static ArrayPool<byte> Pool { get; } = ArrayPool<byte>.Create(LARGEST_KEPT, MOST_KEPT_OF_A_SIZE);

    public override bool CanRead => _bytes is not null;

    public override bool CanWrite => CanRead;

    public override bool CanSeek => CanRead;

    public override long Length => _length;

    public override long Position
    {
        get => _position;
        set => _position = checked((int)(uint)value);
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
        int length = checked((int)(uint)value);
        MakeRoom(length);

        // A borrowed array still holds what its last user wrote.
        if (length > _length) Bytes.AsSpan(_length..length).Clear();
        _length = length;
        _position = Math.Min(_position, length);
    }

    public override void Flush()
    {
    }

    protected override void Dispose(bool disposing)
    {
        if (_bytes is not { } bytes) return;
        _bytes = null;
        whenClosed(new ArraySegment<byte>(bytes, 0, _length));
    }

    private void MakeRoom(int length)
    {
        byte[] smaller = Bytes;
        if (length <= smaller.Length) return;

        // The pool rounds up only the sizes that it keeps. Beyond them, every write would copy the whole file.
        _bytes = Pool.Rent(Math.Max(length, 2 * smaller.Length));
        smaller.AsSpan(0, _length).CopyTo(_bytes);
        Pool.Return(smaller);
    }
}

namespace Framework.Core;

/// <summary>
/// Reads and writes an open file of another game, and closes it when this stream is disposed of. The other game has passed the file on as a
/// <see cref="FileDescriptor"/>.
/// </summary>
public sealed class ParcelStream : Stream
{
    private FileDescriptor? _parcelDescr; // null after this was disposed of

    public ParcelStream(FileDescriptor parcelDescr)
    {
        ArgumentNullException.ThrowIfNull(parcelDescr);
        _parcelDescr = parcelDescr;
        File.Position = 0; // the other game may have read or written something already
    }

    public override bool CanRead => _parcelDescr is not null;

    public override bool CanSeek => CanRead;

    public override bool CanWrite => CanRead;

    public override long Length => File.Length;

    public override long Position
    {
        get => File.Position;
        set => File.Position = value;
    }

    /// <summary>The content of the file.</summary>
    internal Stream File => Descriptor.GetFd();

    private FileDescriptor Descriptor => _parcelDescr ?? throw new ObjectDisposedException(null, "Already disposed!");

    public override void Flush() => File.Flush();

    public override int Read(byte[] buffer, int offset, int count) => Read(GetPart(buffer, offset, count));

    public override int Read(Span<byte> buffer) => File.Read(buffer);

    public override void Write(byte[] buffer, int offset, int count) => Write(GetPart(buffer, offset, count));

    public override void Write(ReadOnlySpan<byte> buffer) => File.Write(buffer);

    public override long Seek(long offset, SeekOrigin origin) => origin is >= SeekOrigin.Begin and <= SeekOrigin.End
        ? File.Seek(offset, origin)
        : throw new ArgumentOutOfRangeException(nameof(origin), origin, null);

    public override void SetLength(long value)
    {
        try
        {
            File.SetLength(value);
        }
        catch (IOException error)
        {
            throw new IOException($"Truncate failed {error.HResult}", error);
        }
    }

    /// <summary>Locks the file so that no other game can lock it.</summary>
    /// <exception cref="IOException">Another game has locked the file. This doesn't wait until it is free.</exception>
    public void Lock() => Descriptor.Lock();

    public void Unlock() => Descriptor.Unlock();

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        Interlocked.Exchange(ref _parcelDescr, null)?.Close();
    }

    /// <summary>Checks the arguments of <see cref="Read(byte[], int, int)"/> and <see cref="Write(byte[], int, int)"/>.</summary>
    /// <returns>The part of the buffer that they describe.</returns>
    private Span<byte> GetPart(byte[] buffer, int offset, int count)
    {
        _ = Descriptor; // throws if this was disposed of
        if (count < 0) throw OutOfRange("Count is negative!");
        if (offset < 0) throw OutOfRange("Offset is negative!");
        bool isTooLong = offset + (long)count > buffer.Length; // as a long, because the sum of two large ints would be negative
        if (isTooLong) throw OutOfRange("offset + size is bigger than array length");
        return buffer.AsSpan(offset, count);
    }

    private static ArgumentOutOfRangeException OutOfRange(string message) => new(paramName: null, message);
}

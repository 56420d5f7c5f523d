namespace Framework.Core;

/// <summary>Reads and writes an open file of another app. It owns the file, and closes it when it is disposed.</summary>
public sealed class ParcelStream : Stream
{
    private FileDescriptor? _parcelDescr; // none once disposed

    public ParcelStream(FileDescriptor parcelDescr)
    {
        ArgumentNullException.ThrowIfNull(parcelDescr);
        _parcelDescr = parcelDescr;
        File.Position = 0;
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

    internal Stream File => Descriptor.GetFd();

    private FileDescriptor Descriptor => _parcelDescr ?? throw new ObjectDisposedException(null, "Already disposed!");

    public override void Flush() => File.Flush();

    public override int Read(byte[] buffer, int offset, int count) => Read(Part(buffer, offset, count));

    public override int Read(Span<byte> buffer) => File.Read(buffer);

    public override void Write(byte[] buffer, int offset, int count) => Write(Part(buffer, offset, count));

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

    /// <exception cref="IOException">Another app holds the lock; nothing waits for it.</exception>
    public void Lock() => Descriptor.Lock();

    public void Unlock() => Descriptor.Unlock();

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        Interlocked.Exchange(ref _parcelDescr, null)?.Close();
    }

    private Span<byte> Part(byte[] buffer, int offset, int count)
    {
        _ = Descriptor;
        ArgumentOutOfRangeException Wrong(string message) => new(null, message);
        if (count < 0) throw Wrong("Count is negative!");
        if (offset < 0) throw Wrong("Offset is negative!");
        if (offset + (long)count > buffer.Length) throw Wrong("offset + size is bigger than array length");
        return buffer.AsSpan(offset, count);
    }
}

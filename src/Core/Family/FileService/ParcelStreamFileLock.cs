namespace Framework.Core;

/// <summary>The lock on a file of another app. Disposing it closes the file, and so frees the lock.</summary>
public sealed class ParcelStreamFileLock : ILockFile
{
    private readonly string _fileName;
    private ParcelStream? _parcelStream; // none once disposed

    public ParcelStreamFileLock(ParcelStream parcelStream, string fileName)
    {
        ArgumentNullException.ThrowIfNull(parcelStream);
        _parcelStream = parcelStream;
        _fileName = fileName;
    }

    private ParcelStream OpenStream =>
        _parcelStream ?? throw new ObjectDisposedException(null, "Object already disposed! " + _fileName);

    public void Lock() => OpenStream.Lock();

    public void Unlock() => OpenStream.Unlock();

    public void Dispose()
    {
        _parcelStream?.Dispose();
        _parcelStream = null;
    }
}

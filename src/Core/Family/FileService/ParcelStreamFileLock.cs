namespace Framework.Core;

/// <summary>
/// A file of another game that exists only to be locked. While one game has locked it, no other can. Disposing of this closes the file and
/// unlocks it.
/// </summary>
public sealed class ParcelStreamFileLock : ILockFile
{
    private readonly string _fileName; // for error messages
    private ParcelStream? _parcelStream; // null after this was disposed of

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

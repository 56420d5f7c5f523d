using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Holds the file open, shared with nobody, while it is locked. On Unix that is <c>flock</c> on the open file, on Windows
/// the share mode. A range lock would not do: it belongs to the process.
/// </summary>
internal sealed class LocalFileLock(string path) : IFileLock
{
    private SafeFileHandle? _held;
    private bool _isDisposed;

    public bool TryLock()
    {
        ObjectDisposedException.ThrowIf(_isDisposed, this);
        try
        {
            _held ??= File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException error) when (error is not DirectoryNotFoundException)
        {
            return false;
        }
    }

    public void Unlock()
    {
        _held?.Dispose();
        _held = null;
    }

    public void Dispose()
    {
        Unlock();
        _isDisposed = true;
    }
}

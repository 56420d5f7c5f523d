using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>Locks a file by keeping it open in a way that lets nobody else open it.</summary>
/// <remarks>
/// .NET does this with <c>flock</c> on Unix, and with the share mode on Windows. <see cref="FileStream.Lock"/> wouldn't do: on Unix, such a
/// lock belongs to the process, so that it doesn't keep out other code of the same process.
/// </remarks>
internal sealed class LocalFileLock(string path) : IFileLock
{
    private SafeFileHandle? _file; // open while this holds the lock, otherwise null
    private bool _isDisposed;

    public bool TryLock()
    {
        ObjectDisposedException.ThrowIf(_isDisposed, this);
        try
        {
            _file ??= File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException error) when (error is not DirectoryNotFoundException)
        {
            return false; // another lock has the file open
        }
    }

    public void Unlock()
    {
        _file?.Dispose();
        _file = null;
    }

    public void Dispose()
    {
        Unlock();
        _isDisposed = true;
    }
}

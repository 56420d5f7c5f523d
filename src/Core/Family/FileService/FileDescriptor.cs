namespace Framework.Core;

/// <summary>An open file of another app, as that app's service hands it over.</summary>
/// <param name="fileLock">Of a file that is there to be locked. Any other is shared with nobody while it is open.</param>
public sealed class FileDescriptor(Stream file, ILockFile? fileLock = null)
{
    /// <summary>Reads, writes and seeks in it.</summary>
    public Stream GetFd() => file;

    /// <exception cref="IOException">Another app holds the lock.</exception>
    public void Lock() => fileLock?.Lock();

    public void Unlock() => fileLock?.Unlock();

    public void Close()
    {
        file.Dispose();
        fileLock?.Dispose();
    }
}

namespace Framework.Core;

/// <summary>An open file of another game, as returned by that game's <see cref="FileService"/>.</summary>
/// <param name="file">The content.</param>
/// <param name="fileLock">Is null except for lock files. Those have no content, and exist only to be locked.</param>
public sealed class FileDescriptor(Stream file, ILockFile? fileLock = null)
{
    /// <summary>Returns the stream that reads and writes the content.</summary>
    public Stream GetFd() => file;

    /// <summary>Locks the file so that no other game can lock it.</summary>
    /// <exception cref="IOException">Another game has locked the file already.</exception>
    public void Lock() => fileLock?.Lock();

    public void Unlock() => fileLock?.Unlock();

    public void Close()
    {
        file.Dispose();
        fileLock?.Dispose();
    }
}

namespace Quorrel;

/// <summary>A lock file on a drive of this machine. Two objects for the same path exclude each other, even within one program.</summary>
public sealed class NativeLockFile : ILockFile
{
    private IFileLock? _file; // null once this is disposed

    /// <summary>Opens the lock file, and creates it if it is missing. The file is not locked yet.</summary>
    /// <param name="mode">A mode as in C. If it begins with "w", the file is emptied.</param>
    /// <param name="files">The files of the platform, unless others are given.</param>
    public NativeLockFile(string filePath, string mode, IFileSystem? files = null)
    {
        files ??= Platform.Current.Files;
        try
        {
            _file = files.OpenLock(filePath);
            if (mode.StartsWith('w')) EmptyUnlessLocked(filePath, files);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Dispose();
            throw new IOException("Failed to open file! " + filePath, error);
        }
    }

    private IFileLock OpenedFile => _file ?? throw new ObjectDisposedException(null, "Already disposed!");

    public void Lock()
    {
        if (!OpenedFile.TryLock()) throw new IOException("Cannot lock file");
    }

    public void Unlock() => OpenedFile.Unlock();

    public void Dispose()
    {
        _file?.Dispose();
        _file = null;
    }

    private static void EmptyUnlessLocked(string filePath, IFileSystem files)
    {
        try
        {
            files.Create(filePath).Dispose(); // only removes the content: the file stays open
        }
        catch (IOException)
        {
            // Another game has locked the file, and has emptied it before.
        }
    }
}

namespace Quorrel;

/// <summary>The lock on a local file. Two on one path conflict, even within one process.</summary>
public sealed class NativeLockFile : ILockFile
{
    private IFileLock? _file;

    /// <param name="mode">One that begins with "w" empties the file.</param>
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

    private IFileLock OpenFile => _file ?? throw new ObjectDisposedException(null, "Already disposed!");

    public void Lock()
    {
        if (!OpenFile.TryLock()) throw new IOException("Cannot lock file");
    }

    public void Unlock() => OpenFile.Unlock();

    public void Dispose()
    {
        _file?.Dispose();
        _file = null;
    }

    private static void EmptyUnlessLocked(string filePath, IFileSystem files)
    {
        try
        {
            files.Create(filePath).Dispose();
        }
        catch (IOException)
        {
            // Its holder has emptied it.
        }
    }
}

namespace Quorrel;

/// <summary>
/// Makes sure that only one game of the family uses the shared files at a time. A game that doesn't get the lock is told at once, and
/// doesn't wait.
/// </summary>
public sealed class FileLock
{
    private ILockFile? _lockFile; // null while this game doesn't have the lock

    public bool IsLocked => _lockFile is not null;

    /// <summary>Why the last <see cref="Lock"/> has failed. Null if it succeeded, or if another game has the lock.</summary>
    public Exception? LastError { get; private set; }

    /// <summary>Tries to take the lock.</summary>
    /// <returns>Whether this game has the lock now.</returns>
    public bool Lock(string filePath)
    {
        if (IsLocked) return true;
        LastError = null;
        ILockFile? file = null;
        try
        {
            file = AppFileInterface.FileInterface.CreateLockFile(filePath);
            file.Lock();
            _lockFile = file;
        }
        catch (Exception error)
        {
            bool isHeldByAnother = file is not null && error is IOException; // which ILockFile.Lock throws in this case
            if (!isHeldByAnother) LastError = error;
            DisposeQuietly(file);
        }
        return IsLocked;
    }

    public void Unlock()
    {
        using ILockFile? file = _lockFile;
        _lockFile = null;
        file?.Unlock();
    }

    private static void DisposeQuietly(ILockFile? file)
    {
        try
        {
            file?.Dispose();
        }
        catch (Exception)
        {
            // The file is not locked, so a failure to close it changes nothing for the caller.
        }
    }
}

namespace Quorrel;

/// <summary>The lock that lets only one app of the family at the shared files. It never waits.</summary>
public sealed class FileLock
{
    private ILockFile? _lockFile;

    public bool IsLocked => _lockFile is not null;

    /// <summary>What kept the last try from succeeding, if it was not another holder.</summary>
    public Exception? LastError { get; private set; }

    /// <summary>False when the lock cannot be had now, for whatever reason.</summary>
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
            bool isHeldByAnother = file is not null && error is IOException;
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
            // It holds no lock, and the caller only asked whether there is one to be had.
        }
    }
}

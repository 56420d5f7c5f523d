namespace Engine;

/// <summary>An exclusive lock on a whole file. Two of them conflict even in one process; disposing or dying frees it.</summary>
public interface IFileLock : IDisposable
{
    /// <summary>Takes or keeps the lock; false, at once, if another holds it.</summary>
    bool TryLock();

    void Unlock();
}

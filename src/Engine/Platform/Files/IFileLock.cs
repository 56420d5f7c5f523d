namespace Engine;

/// <summary>
/// Keeps others from using a file: other processes, and also other locks in the same process. It is released when it is disposed of, or
/// when its process ends.
/// </summary>
public interface IFileLock : IDisposable
{
    /// <summary>Takes the lock without waiting.</summary>
    /// <returns>False if another lock holds the file. True if this lock holds it now, or has held it before.</returns>
    bool TryLock();

    void Unlock();
}

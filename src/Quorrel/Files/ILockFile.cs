namespace Quorrel;

/// <summary>
/// A file that only one game can lock at a time. The games of the family take turns with it. Disposing it releases the lock.
/// </summary>
public interface ILockFile : IDisposable
{
    /// <summary>Takes the lock, or throws at once if that is not possible.</summary>
    /// <exception cref="IOException">Another game has the lock.</exception>
    void Lock();

    void Unlock();
}

namespace Quorrel;

/// <summary>An exclusive lock on a file that every app of the family knows. Disposing releases it.</summary>
public interface ILockFile : IDisposable
{
    /// <exception cref="IOException">Another holds the lock; nothing waits for it.</exception>
    void Lock();

    void Unlock();
}

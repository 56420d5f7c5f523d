namespace Framework.Core.Managers;

/// <summary>
/// The lock on the saved world, which is a file that only one window of any game can open. The window in the foreground holds the lock,
/// and only that one reads and writes the world.
/// </summary>
internal sealed class WorldLock(string saveFolder)
{
    private const double LONGEST_WAIT = 3; // seconds, after which a child would think that nothing happens
    private const double RETRY_INTERVAL = 0.01; // seconds

    private double? _troubledSince; // when the disk first refused to open the lock file; null while it doesn't refuse

    /// <summary>Owns the lock file, and knows every saved object by its identifier.</summary>
    public RuntimeAssetDatabase Database { get; } = new($"{saveFolder}/DiskAssets.asset", $"{saveFolder}/DiskAssets.lock");

    /// <summary>
    /// Takes the lock at the start of the game. Another window may be just going to the background, so this waits a moment. If the lock
    /// is still not free then, ends the game and returns false.
    /// </summary>
    public bool TakeOrQuit()
    {
        if (KeepTrying(Database.TryLockDatabaseFile)) return TryToFinishLastSave();
        Quit();
        return false;
    }

    /// <summary>Repeats an attempt until it succeeds or has taken too long. Returns whether it succeeded.</summary>
    public static bool KeepTrying(Func<bool> attempt)
    {
        double deadline = Time.RealNow + LONGEST_WAIT;
        while (!attempt())
        {
            if (Time.RealNow >= deadline) return false;
            Time.Sleep(RETRY_INTERVAL);
        }
        return true;
    }

    /// <summary>
    /// Tries once to take the lock, and returns whether that succeeded. Called in every frame after a pause: another window may hold the
    /// lock for hours, while the child plays there. But if the disk refuses to open the lock file, this soon ends the game, which would
    /// otherwise wait for ever.
    /// </summary>
    public bool TryToTake()
    {
        if (Database.TryLockDatabaseFile())
        {
            _troubledSince = null;
            return TryToFinishLastSave();
        }

        if (Database.LockError is null)
        {
            _troubledSince = null;
            return false;
        }
        _troubledSince ??= Time.RealNow;
        if (Time.RealNow - _troubledSince >= LONGEST_WAIT) Quit();
        return false;
    }

    public void Release()
    {
        if (Database.IsLocked()) Guarded.Call(Database.UnlockDatabaseFile);
    }

    private void Quit() => Platform.Current.Abort(Database.LockError is { } trouble
        ? $"the saved world cannot be opened. {trouble.Message}"
        : "another window is playing in this save folder. Close or minimise it, and start again.");

    // The window that had the lock before may have been killed in the middle of a save. This finishes that save before anything is read.
    private bool TryToFinishLastSave()
    {
        try
        {
            FileCommit.Recover(AppFileInterface.FileInterface);
            return true;
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Release();
            Platform.Current.Abort($"the last save cannot be completed. {error.Message}");
            return false;
        }
    }
}

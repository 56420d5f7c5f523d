namespace Framework.Core.Managers;

/// <summary>The lock on the saved world. One game window at a time holds it: the one in the foreground.</summary>
internal sealed class WorldLock(string saveFolder)
{
    private const double LONGEST_WAIT = 3; // seconds, after which a child would think that nothing happens
    private const double RETRY_INTERVAL = 0.01; // seconds

    private double? _troubledSince; // since when the lock file cannot be opened

    public RuntimeAssetDatabase Database { get; } = new($"{saveFolder}/DiskAssets.asset", $"{saveFolder}/DiskAssets.lock");

    /// <summary>
    /// Takes the lock at the start of the game. Waits a moment for a window that is just going to the background; if the lock does not
    /// come free, ends the game and returns false.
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
    /// Tries to take the lock after a pause. Another window may hold it for hours, while the child plays there. But if the file cannot
    /// be opened for some other reason, this ends the game, which would otherwise wait for ever.
    /// </summary>
    public bool TryToTake()
    {
        if (Database.TryLockDatabaseFile())
        {
            _troubledSince = null;
            return TryToFinishLastSave();
        }

        if (Database.LockTrouble is null)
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

    private void Quit() => Platform.Current.Abort(Database.LockTrouble is { } trouble
        ? $"the saved world cannot be opened. {trouble.Message}"
        : "another window is playing in this save folder. Close or minimise it, and start again.");

    // The window that had the lock before may have been killed in the middle of a save. Half a save must never be read.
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

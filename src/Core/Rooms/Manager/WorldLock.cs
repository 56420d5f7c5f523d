namespace Framework.Core.Managers;

/// <summary>The right to touch the saved world, which one window or app has at a time: the one in the foreground.</summary>
internal sealed class WorldLock(string saveFolder)
{
    private const double PATIENCE = 3; // seconds
    private const double BETWEEN_TRIES = 0.01; // seconds

    private double? _troubledSince;

    public RuntimeAssetDatabase Database { get; } = new($"{saveFolder}/DiskAssets.asset", $"{saveFolder}/DiskAssets.lock");

    /// <summary>At the start: waits a moment for whoever is just going to the background, and else ends the game.</summary>
    public bool TakeOrQuit()
    {
        if (KeepTrying(Database.TryLockDatabaseFile)) return TryToFinishLastSave();
        Quit();
        return false;
    }

    /// <summary>Tries until it works or a child would think that nothing happens; says which.</summary>
    public static bool KeepTrying(Func<bool> attempt)
    {
        double deadline = Time.RealNow + PATIENCE;
        while (!attempt())
        {
            if (Time.RealNow >= deadline) return false;
            Time.Sleep(BETWEEN_TRIES);
        }
        return true;
    }

    /// <summary>
    /// After a pause: false for as long as another window plays, which may take hours. Files that stay closed to everybody
    /// end the game, which would wait for ever.
    /// </summary>
    public bool TryToTake()
    {
        if (Database.TryLockDatabaseFile())
        {
            _troubledSince = null;
            return TryToFinishLastSave();
        }

        if (Database.LockTrouble is null) _troubledSince = null;
        else if (Time.RealNow - (_troubledSince ??= Time.RealNow) >= PATIENCE) Quit();
        return false;
    }

    public void Release()
    {
        if (Database.IsLocked()) Guarded.Call(Database.UnlockDatabaseFile);
    }

    private void Quit() => Platform.Current.Abort(Database.LockTrouble is { } trouble
        ? $"the saved world cannot be opened. {trouble.Message}"
        : "another window is playing in this save folder. Close or minimise it, and start again.");

    // Whoever had the lock may have been killed in the middle of a save. Half of one must never be read.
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

namespace Framework.Core.Managers;

/// <summary>
/// When the game goes to the background, saves the room and releases the lock on the world, so that other games and windows can play there.
/// When the game is back and has the lock again, shows what the others have changed.
/// </summary>
internal sealed class PauseAndResume(
    RoomManager roomManager, SaveManager saveManager, RoomLoader loader, WorldReset worldReset)
{
    // True from the end of a pause until the next one begins. False before the first pause, too: RoomManager takes the first lock itself.
    private bool _isBackFromPause;

    /// <summary>Whether the game is back after a pause, and cannot go on before it has the lock again.</summary>
    public bool IsWaitingForLock => _isBackFromPause && !roomManager.AssetDatabase.IsLocked() && !SceneLoadUtils.IsDoingWork;

    // The database is made in the first frame, and a pause may come before that.
    private bool HasWorldToKeep => saveManager.saveEnabled && roomManager.AssetDatabase is not null;

    public void Pause()
    {
        _isBackFromPause = false;
        if (!HasWorldToKeep || !roomManager.AssetDatabase.IsLocked()) return;

        if (roomManager.CurrentRoom is { } room) Save(room);
        roomManager.ReleaseLock(); // even if the save has failed
        loader.Stop();
    }

    /// <summary>Shows the loading screen while the game waits for the lock.</summary>
    public void Resume()
    {
        if (!HasWorldToKeep) return;
        roomManager.ShowLoadingScreen();
        _isBackFromPause = true;
    }

    /// <summary>
    /// Shows the current room again, or loads it anew if others have changed the world. <see cref="RoomManager"/> calls this once after
    /// each pause, as soon as this game has the lock.
    /// </summary>
    /// <remarks>
    /// If the asset file cannot be read, <see cref="WorldReset.ReadAssetFileOrReset"/> begins a new world or ends the game by itself. Then
    /// nothing else is to be done here.
    /// </remarks>
    public void CatchUp()
    {
        // If the counters of resets and saves cannot be read, others may have saved, so the room is loaded anew.
        bool wasReset = false;
        bool wasSaved = true;
        Guarded.Call(() =>
        {
            wasReset = worldReset.HappenedElsewhere();
            wasSaved = saveManager.SaveFilesModified();
        }, saveManager);

        Room room = roomManager.CurrentRoom ?? roomManager.StartRoom; // the pause may have come before the first room
        roomManager.CurrentRoom = room;
        if (wasReset) OpenNewWorld();
        else if (wasSaved) Reload(room);
        else if (worldReset.ReadAssetFileOrReset()) GoOn(room);
    }

    // Saves the room behind the loading screen, which stays until the game has taken the lock again.
    private void Save(Room room)
    {
        Guarded.Call(() => roomManager.ShowLoadingScreen(), roomManager);
        roomManager.PrepareToSave(room);
        if (Camera.Main is { } camera) roomManager.LastLocationPercentage = room.ToStartLocation(camera.Transform.X);
        Guarded.Call(() => roomManager.SaveRoom(room), room);
    }

    // Nobody has changed the world, so the room is shown as it is.
    private void GoOn(Room room)
    {
        if (!room.IsLoaded)
        {
            loader.Begin(RoomManager.DEFAULT_LOCATION);
            return;
        }
        Debug.LogFramework("A simple focus/unfocus.");
        loader.FinishIfInterrupted(room);
        roomManager.PlayOn();
    }

    // Others have reset the world, so the child starts at the main menu.
    private void OpenNewWorld()
    {
        loader.Abandon();
        roomManager.AssetDatabase.Reset(); // forgets the identifiers of the former world, before the new ones are read
        roomManager.ForgetLoadedCharacters(); // otherwise, the new rooms would lack whoever was fetched in the former world
        Resources.ReleaseUnused();
        if (!worldReset.ReadAssetFileOrReset()) return;

        Debug.LogFramework("Games were reseted. Go to main menu.");
        worldReset.Acknowledge();
        roomManager.SaveUnloadAndGoToMainMenu();
    }

    // Others have saved rooms, so this one is loaded again from its file.
    private void Reload(Room room)
    {
        Debug.LogFramework("Other games saved!");
        loader.Abandon(); // from here on, there is no current room
        Resources.ReleaseUnused();
        saveManager.UpdateSaveIndex(); // CatchUp has read how often others have saved
        if (!worldReset.ReadAssetFileOrReset()) return;

        if (roomManager.TryToGoWhereAsked()) return;
        roomManager.CurrentRoom = room;
        loader.Begin(RoomManager.DEFAULT_LOCATION);
        Debug.LogFramework("Reload the room we're in.");
    }
}

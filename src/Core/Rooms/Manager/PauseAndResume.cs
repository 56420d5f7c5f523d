namespace Framework.Core.Managers;

/// <summary>
/// Saves the world and lets others at it when the game goes to the background; looks what they did when it is back.
/// </summary>
internal sealed class PauseAndResume(RoomManager rooms, SaveManager saves, RoomLoader loader, WorldReset reset)
{
    private bool _isFocused; // again, after a pause

    public bool IsWaitingForLock => _isFocused && !rooms.AssetDatabase.IsLocked() && !SceneLoadUtils.IsDoingWork;

    // There is none before the first frame.
    private bool HasWorldToKeep => saves.saveEnabled && rooms.AssetDatabase is not null;

    public void Pause()
    {
        _isFocused = false;
        if (!HasWorldToKeep || !rooms.AssetDatabase.IsLocked()) return;

        // Whatever fails, the lock must go: only getting it back lifts the loading screen.
        if (rooms.CurrentRoom is { } room) Save(room);
        rooms.ReleaseLock();
        loader.Stop();
    }

    public void Resume()
    {
        if (!HasWorldToKeep) return;
        rooms.ShowLoadingScreen();
        _isFocused = true;
    }

    /// <summary>Once after each resume, as soon as the lock is back.</summary>
    public void CatchUp()
    {
        // If the counters cannot be read, the files know better than this game's memory.
        bool wasReset = false;
        bool wasSaved = true;
        Guarded.Call(() =>
        {
            wasReset = reset.HappenedElsewhere();
            wasSaved = saves.SaveFilesModified();
        }, saves);

        Room room = rooms.CurrentRoom ??= rooms.StartRoom; // the pause may have come before the first one
        if (wasReset) FollowReset();
        else if (wasSaved) FollowSave(room);
        else if (reset.TryToReadAssetFile()) GoOn(room);
    }

    private void Save(Room room)
    {
        Guarded.Call(() => rooms.ShowLoadingScreen(), rooms);
        rooms.PrepareToSave(room);
        if (Camera.Main is { } camera) rooms.LastLocationPercentage = room.StartAt(camera.Transform.X);
        Guarded.Call(() => rooms.SaveRoom(room), room);
    }

    private void GoOn(Room room)
    {
        if (!room.IsLoaded)
        {
            loader.Begin(RoomManager.DEFAULT_LOCATION);
            return;
        }
        Debug.LogFramework("A simple focus/unfocus.");
        loader.FinishIfInterrupted(room);
        rooms.PlayOn();
    }

    private void FollowReset()
    {
        loader.Abandon();
        rooms.AssetDatabase.Reset();
        rooms.ForgetLoadedCharacters(); // or those taken from the menu would be missing from their homes
        Resources.ReleaseUnused();
        if (!reset.TryToReadAssetFile()) return;

        Debug.LogFramework("Games were reseted. Go to main menu.");
        reset.Acknowledge();
        rooms.SaveUnloadAndGoToMainMenu();
    }

    private void FollowSave(Room room)
    {
        Debug.LogFramework("Other games saved!");
        loader.Abandon();
        Resources.ReleaseUnused();
        saves.UpdateSaveIndex();
        if (!reset.TryToReadAssetFile()) return;

        if (rooms.TryToGoWhereAsked()) return;
        rooms.CurrentRoom = room;
        loader.Begin(RoomManager.DEFAULT_LOCATION);
        Debug.LogFramework("Reload the room we're in.");
    }
}

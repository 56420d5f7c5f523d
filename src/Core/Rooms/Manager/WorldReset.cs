using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>
/// Begins a new world, and keeps the old one in a folder of its own. This happens when the child asks for it, when a new build needs a new
/// world, and when the asset file is damaged. That file lists the identifiers of all assets, so without it no room can be read.
/// </summary>
internal sealed class WorldReset(RoomManager roomManager, SaveManager saveManager, RoomLoader loader)
{
    // SaveManager.DeleteAllIndex counts all resets of the world, and this is how many of them this window knows of. SaveManager also keeps
    // such a number in a file. That isn't enough: two windows of one game share the file, so each would take the other's resets for its
    // own.
    private long _resetsSeen;

    /// <summary>Whether another game or window has reset the world since the last call of <see cref="Acknowledge"/>.</summary>
    public bool HappenedElsewhere() => saveManager.GamesReseted() || saveManager.DeleteAllIndex != _resetsSeen;

    /// <summary>Remembers that this window knows of all resets so far.</summary>
    public void Acknowledge()
    {
        _resetsSeen = saveManager.DeleteAllIndex;
        Guarded.Call(saveManager.UpdateResetIndex, saveManager);
    }

    /// <summary>Reads the saved state that belongs to no room, and begins a new world if this build needs one.</summary>
    public void CatchUpAtStart()
    {
        saveManager.LoadJsonFiles();
        saveManager.UpdateSaveIndex();
        Acknowledge();
        bool isFirstBuild = saveManager.JsonBuildVersion == BuildVersionInfo.DEFAULT_BUILD_VERSION;
        if (isFirstBuild) saveManager.JsonBuildVersion = saveManager.BuildVersion;
        else if (saveManager.ShouldDeleteSave()) ResetForNewBuild();
    }

    /// <summary>
    /// Begins a new world because the child asked for it. If the old world cannot be put aside, it stays. Either way, the loading screen
    /// stays, because the caller goes to the main menu next.
    /// </summary>
    public void ResetAllRooms()
    {
        if (!roomManager.AssetDatabase.IsLocked())
        {
            Debug.LogWarning("The world is not reset, because another window or app is playing in it.", roomManager);
            return;
        }

        roomManager.ShowLoadingScreen();
        if (PutWorldAside() is { } trouble)
        {
            Debug.LogError($"The world is not reset, because it cannot be kept as it is. {trouble.Message}", roomManager);
            UIScreenManager.Instance.OrNone()?.ShowNoSpacePopup();
            loader.Abandon(); // as in a reset, so that the caller can load the main menu anew, even from the main menu
            return;
        }
        BeginNewWorld();
    }

    /// <summary>
    /// Reads the asset file. If the file is damaged, begins a new world and opens the main menu. If the disk refuses to read it, ends the
    /// game.
    /// </summary>
    /// <returns>Whether the file was read, so that the caller can go on.</returns>
    public bool ReadAssetFileOrReset()
    {
        try
        {
            Exception? diskTrouble = null;
            bool isRead = WorldLock.KeepTrying(() =>
            {
                diskTrouble = ReadAssetFile();
                return diskTrouble is null;
            });
            if (isRead) return true;

            // The files may be whole, so this doesn't begin a new world.
            Quit($"the saved world cannot be read. {diskTrouble!.Message}");
            return false;
        }
        catch (Exception exception)
        {
            Debug.LogError($"Error in asset database (reseting game) {exception}", roomManager);
            if (PutWorldAside() is { } trouble)
            {
                Quit($"the saved world is damaged, and cannot be put aside. {trouble.Message}");
                return false;
            }
            roomManager.ShowLoadingScreen();
            BeginNewWorld();
            roomManager.SaveUnloadAndGoToMainMenu();
            return false;
        }
    }

    // Called when the old world is kept already, while the game is running.
    private void BeginNewWorld()
    {
        Debug.LogFramework("Starting reset process...", roomManager, Debug.RESET_TEXT_COLOR);
        roomManager.TellBeforeReset();
        loader.Abandon();

        // The rooms are deleted before the asset file. If the game were killed in between the other way round, new things would get
        // identifiers that the things of the old rooms still have.
        DeleteFiles();
        roomManager.AssetDatabase.DeleteExistingDataAndReset();
        roomManager.ForgetLoadedCharacters();
        roomManager.TellAfterReset();
        Debug.LogFramework("Reset process ended.", roomManager, Debug.RESET_TEXT_COLOR);
    }

    /// <summary>Reads the asset file. Throws if its content is damaged.</summary>
    /// <returns>The error if the disk refuses to read the file, and null if the file was read.</returns>
    private Exception? ReadAssetFile()
    {
        try
        {
            roomManager.AssetDatabase.LoadChanges();
            if (roomManager.AssetDatabase.HasGivenIdentifiers || !saveManager.HasSavedThings()) return null;

            // With an empty asset file, new things would get identifiers that saved things have already. Of two things with the same
            // identifier, one vanishes.
            throw new DamagedDataException("The asset file is missing or empty, though rooms were saved with it.");
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return error;
        }
    }

    /// <summary>Moves the world into a folder of its own.</summary>
    /// <returns>The error if the disk refuses, in which case nothing has changed; null if the world was moved.</returns>
    private Exception? PutWorldAside()
    {
        try
        {
            saveManager.PutWorldAside();
            return null;
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return error;
        }
    }

    private void Quit(string reason)
    {
        roomManager.ReleaseLock(); // without the lock, nothing is saved as the game ends
        Platform.Current.Abort(reason);
    }

    // Begins a new world at the start of the game. The build is recorded last, by RecordNewWorld. If the game is killed before that, the
    // next start does all of this again, so the order of the other steps doesn't matter as it does in BeginNewWorld.
    private void ResetForNewBuild()
    {
        Debug.LogFramework("App new/updated. Delete save!");
        if (PutWorldAside() is { } trouble)
        {
            Debug.LogError($"The world stays as it is until the next start, because it cannot be kept. {trouble.Message}", roomManager);
            return;
        }
        roomManager.ShowLoadingScreen();
        roomManager.AssetDatabase.DeleteExistingDataAndReset();
        roomManager.TellBeforeReset();
        saveManager.DeletePhoneTasks(); // at any other reset the phone does this, but it has not started yet
        DeleteFiles();
        saveManager.JsonSharingVersion = saveManager.SharingVersion;
        saveManager.RecordNewWorld();
        roomManager.TellAfterReset();
        roomManager.HideLoadingScreen();
    }

    private void DeleteFiles()
    {
        saveManager.DeleteSaveFiles();
        saveManager.IncrementResetIndex(); // tells the other games and windows of the reset
        saveManager.ResetUnlockedDraggables();
        _resetsSeen = saveManager.DeleteAllIndex;
    }
}

using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>
/// Puts the world aside and begins a new one: when the child asks for it, when a new build needs it, and when the asset file is damaged.
/// </summary>
internal sealed class WorldReset(RoomManager roomManager, SaveManager saveManager, RoomLoader loader)
{
    // A file says how many resets this app has seen. Two windows of one app share that file, so each window also counts for itself.
    private long _resetsSeen;

    /// <summary>Whether another app or window has reset the world since the last call of <see cref="Acknowledge"/>.</summary>
    public bool HappenedElsewhere() => saveManager.GamesReseted() || saveManager.DeleteAllIndex != _resetsSeen;

    /// <summary>Notes that this window knows of all resets so far.</summary>
    public void Acknowledge()
    {
        _resetsSeen = saveManager.DeleteAllIndex;
        Guarded.Call(saveManager.UpdateResetIndex, saveManager);
    }

    /// <summary>Reads the small state that is no part of a room, and begins a new world if this build needs one.</summary>
    public void CatchUpAtStart()
    {
        saveManager.LoadJsonFiles();
        saveManager.UpdateSaveIndex();
        Acknowledge();
        bool isFirstBuild = saveManager.JsonBuildVersion == BuildVersionInfo.DEFAULT_BUILD_VERSION;
        if (isFirstBuild) saveManager.JsonBuildVersion = saveManager.BuildVersion;
        else if (saveManager.ShouldDeleteSave()) ResetForNewBuild();
    }

    /// <summary>Begins a new world because the child asked for it. The loading screen stays.</summary>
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
            loader.Abandon(); // as a reset does, so that the main menu is loaded again, and its music starts
            return;
        }
        BeginNewWorld();
    }

    /// <summary>
    /// Reads the asset file, without which no room can be read. If it is damaged, puts the world aside and opens the main menu of a new
    /// one; if the disk doesn't answer, ends the game. In both cases, returns false.
    /// </summary>
    public bool TryToReadAssetFile()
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

            // The world itself may be whole, so no new one is begun.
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

    private void BeginNewWorld()
    {
        Debug.LogFramework("Starting reset process...", roomManager, Debug.RESET_TEXT_COLOR);
        roomManager.TellBeforeReset();
        loader.Abandon();

        // The rooms go first. If the game is killed after that, no old room is left whose identifiers are given to new things.
        DeleteFiles();
        roomManager.AssetDatabase.DeleteExistingDataAndReset();
        roomManager.ForgetLoadedCharacters();
        roomManager.TellAfterReset();
        Debug.LogFramework("Reset process ended.", roomManager, Debug.RESET_TEXT_COLOR);
    }

    /// <summary>Reads the asset file. Throws if its content is damaged, and returns the error if the disk cannot read it.</summary>
    private Exception? ReadAssetFile()
    {
        try
        {
            roomManager.AssetDatabase.LoadChanges();

            // An asset file without identifiers would give new things those that saved things have already. Of two things with the same
            // identifier, one vanishes.
            return roomManager.AssetDatabase.HasGivenIdentifiers || !saveManager.HasSavedThings()
                ? null
                : throw new DamagedDataException("The asset file is missing or empty, though rooms were saved with it.");
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return error;
        }
    }

    /// <summary>Keeps the world among the former ones. If the disk refuses, returns the error, and nothing has changed.</summary>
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
        saveManager.IncrementResetIndex();
        saveManager.ResetUnlockedDraggables();
        _resetsSeen = saveManager.DeleteAllIndex;
    }
}

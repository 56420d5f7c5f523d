using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Makes the world new: when asked to, when a new build needs it, and when the asset file cannot be read.</summary>
internal sealed class WorldReset(RoomManager rooms, SaveManager saves, RoomLoader loader)
{
    // Two windows of one app share the file that counts the resets it has seen, so each must also count for itself.
    private long _resetsSeen;

    /// <summary>Whether another app or window has reset the world since this one last looked.</summary>
    public bool HappenedElsewhere() => saves.GamesReseted() || saves.DeleteAllIndex != _resetsSeen;

    public void Acknowledge()
    {
        _resetsSeen = saves.DeleteAllIndex;
        Guarded.Call(saves.UpdateResetIndex, saves);
    }

    public void CatchUpAtStart()
    {
        saves.LoadJsonFiles();
        saves.UpdateSaveIndex();
        Acknowledge();
        if (saves.ShouldDeleteSave()) ResetForNewBuild();
        else if (saves.JsonBuildVersion == BuildVersionInfo.DEFAULT_BUILD_VERSION) saves.JsonBuildVersion = saves.BuildVersion;
    }

    public void ResetAllRooms()
    {
        if (!rooms.AssetDatabase.IsLocked())
        {
            Debug.LogWarning("The world is not reset, because another window or app is playing in it.", rooms);
            return;
        }

        rooms.ShowLoadingScreen();
        if (PutWorldAside() is { } trouble)
        {
            Debug.LogError($"The world is not reset, because it cannot be kept as it is. {trouble.Message}", rooms);
            UIScreenManager.Instance.OrNone()?.ShowNoSpacePopup();
            loader.Abandon(); // as after a reset, so that the main menu comes back with its music
            return;
        }
        MakeNew();
    }

    /// <summary>No room can be read without that file: if it is damaged, the world is put aside and the main menu opens.</summary>
    public bool TryToReadAssetFile()
    {
        try
        {
            Exception? trouble = null;
            if (WorldLock.KeepTrying(() => (trouble = ReadAssetFile()) is null)) return true;

            // The world may well be whole behind a disk that does not answer.
            Quit($"the saved world cannot be read. {trouble!.Message}");
            return false;
        }
        catch (Exception exception)
        {
            Debug.LogError($"Error in asset database (reseting game) {exception}", rooms);
            if (PutWorldAside() is { } trouble)
            {
                Quit($"the saved world is damaged, and cannot be put aside. {trouble.Message}");
                return false;
            }
            rooms.ShowLoadingScreen();
            MakeNew();
            rooms.SaveUnloadAndGoToMainMenu();
            return false;
        }
    }

    private void MakeNew()
    {
        Debug.LogFramework("Starting reset process...", rooms, Debug.RESET_TEXT_COLOR);
        rooms.TellBeforeReset();
        loader.Abandon();

        // The rooms go first: a kill in between must not leave any whose identifiers are handed out again.
        DeleteFiles();
        rooms.AssetDatabase.DeleteExistingDataAndReset();
        rooms.ForgetLoadedCharacters();
        rooms.TellAfterReset();
        Debug.LogFramework("Reset process ended.", rooms, Debug.RESET_TEXT_COLOR);
    }

    /// <summary>Gives what kept it from being read, if that is not its content.</summary>
    private Exception? ReadAssetFile()
    {
        try
        {
            rooms.AssetDatabase.LoadChanges();

            // It would hand out their identifiers again, and of two things with one identifier, one vanishes.
            return rooms.AssetDatabase.HasGivenIdentifiers || !saves.HasSavedThings()
                ? null
                : throw new DamagedDataException("The asset file is missing or empty, though rooms were saved with it.");
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return error;
        }
    }

    /// <summary>Gives what kept it from being kept, which is then as it was.</summary>
    private Exception? PutWorldAside()
    {
        try
        {
            saves.PutWorldAside();
            return null;
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return error;
        }
    }

    private void Quit(string reason)
    {
        rooms.ReleaseLock(); // so that nothing is saved on the way out
        Platform.Current.Abort(reason);
    }

    private void ResetForNewBuild()
    {
        Debug.LogFramework("App new/updated. Delete save!");
        if (PutWorldAside() is { } trouble)
        {
            Debug.LogError($"The world stays as it is until the next start, because it cannot be kept. {trouble.Message}", rooms);
            return;
        }
        rooms.ShowLoadingScreen();
        rooms.AssetDatabase.DeleteExistingDataAndReset();
        rooms.TellBeforeReset();
        saves.DeletePhoneTasks(); // the phone, which does so at every other reset, has not started yet
        DeleteFiles();
        saves.JsonSharingVersion = saves.SharingVersion;
        saves.RecordNewWorld();
        rooms.TellAfterReset();
        rooms.HideLoadingScreen();
    }

    private void DeleteFiles()
    {
        saves.DeleteSaveFiles();
        saves.IncrementResetIndex();
        saves.ResetUnlockedDraggables();
        _resetsSeen = saves.DeleteAllIndex;
    }
}

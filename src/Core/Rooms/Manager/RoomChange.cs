using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Decides whether the child may go to another room, and leaves the current one behind the loading screen.</summary>
internal sealed class RoomChange(RoomManager roomManager, RoomLoader loader)
{
    private const int LEAST_FREE_MEGABYTES = 100; // of the disk, to save another room

    /// <summary>Whether the child may go to another room, and leaves the current one in a few frames.</summary>
    public bool IsAboutToLeave { get; private set; }

    /// <summary>The room that the child goes to. Set only while the current room is saved and left.</summary>
    public Room? Destination { get; private set; }

    /// <summary>Finds out whether the disk has space for another save. If not, shows a popup that says so.</summary>
    /// <returns>Whether the child may leave the room.</returns>
    public static bool CheckSpaceToSave()
    {
        int freeMegabytes = Platform.Current.FreeMegabytes;
        if (freeMegabytes >= LEAST_FREE_MEGABYTES) return true;
        Debug.LogFramework($"Low free space. ({freeMegabytes})");

        // If there can be no popup, a child could not know why a door stays shut. So the door opens all the same.
        if (UIScreenManager.Instance.OrNone() is not { } popups) return true;
        popups.ShowNoSpacePopup();
        return false;
    }

    /// <summary>
    /// Goes to another room, as soon as the loading screen covers the current one. Does nothing if the child is there already, or while a
    /// room is being loaded. Of several requests in a row, the first counts: its room is being loaded when the turn of the others comes.
    /// </summary>
    /// <param name="startLocation">Where the camera starts, as a fraction of the room's width, or the manager's default.</param>
    public void Request(Room room, float startLocation)
    {
        if (room == null) throw new ArgumentNullException(nameof(room));
        if (room == roomManager.CurrentRoom) return;
        if (loader.IsLoading)
        {
            Debug.LogWarning("## Cannot change room because a room is loading!", roomManager);
            return;
        }

        if (!roomManager.AssetDatabase.IsLocked()) // Change gives up if this is still so when the screen is covered
            Debug.LogWarning("## Cannot change room because AssetDatabase is not locked!", roomManager);
        IsAboutToLeave = true;
        IEnumerator change = roomManager.IE_ShowLoadingScreenAndWaitForRender(() => Change(room, startLocation), room);
        roomManager.GetManagerRunner().StartRoutine(change);
    }

    // Called when the loading screen covers the current room, some frames after the request.
    private void Change(Room room, float startLocation)
    {
        IsAboutToLeave = false;

        // Meanwhile another load may have begun, or a pause, during which the game doesn't have the lock. The loading screen stays:
        // RoomLoader hides it at the end of that load, and PauseAndResume at the end of the pause.
        bool isPaused = !roomManager.AssetDatabase.IsLocked();
        if (loader.IsLoading || isPaused) return;
        if (!TryToLeave(room)) return;

        // If the game was paused since the request and is back, the loading screen is hidden again by now.
        if (!room.IsMainMenu && roomManager.IsLoadingScreenHidden) roomManager.ShowLoadingScreen(room);
        roomManager.CurrentRoom = room;
        loader.Begin(startLocation);
    }

    // Saves the current room and takes it away. If the room cannot be saved, the child stays there.
    private bool TryToLeave(Room room)
    {
        Destination = room;
        try
        {
            roomManager.SaveAndUnloadCurrentRoom();
            return true;
        }
        catch (Exception exception)
        {
            Debug.LogException(exception, roomManager.CurrentRoom);
            roomManager.PlayOn();
            return false;
        }
        finally
        {
            Destination = null;
        }
    }
}

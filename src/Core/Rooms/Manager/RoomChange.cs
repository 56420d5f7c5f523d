using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Decides whether the child may go to another room, and leaves the current one behind the loading screen.</summary>
internal sealed class RoomChange(RoomManager roomManager, RoomLoader loader)
{
    private const int LEAST_FREE_MEGABYTES = 100;

    /// <summary>Whether a change is granted, and the current room is to be left in a few frames.</summary>
    public bool IsUnderWay { get; private set; }

    /// <summary>The room that the child goes to. Set only while the current room is saved and left.</summary>
    public Room? Destination { get; private set; }

    /// <summary>Whether the disk has room for another save. If not, a popup says so.</summary>
    public static bool HasSpaceToSave()
    {
        int freeMegabytes = Platform.Current.FreeMegabytes;
        if (freeMegabytes >= LEAST_FREE_MEGABYTES) return true;
        Debug.LogFramework($"Low free space. ({freeMegabytes})");

        // Where no popup can be shown, a child could not know why a door stays shut.
        if (UIScreenManager.Instance.OrNone() is not { } popups) return true;
        popups.ShowNoSpacePopup();
        return false;
    }

    public void Request(Room room, float startLocation)
    {
        if (room == null) throw new ArgumentNullException(nameof(room));
        if (room == roomManager.CurrentRoom) return;
        if (loader.IsLoading)
        {
            Debug.LogWarning("## Cannot change room because a room is loading!", roomManager);
            return;
        }

        if (!roomManager.AssetDatabase.IsLocked())
            Debug.LogWarning("## Cannot change room because AssetDatabase is not locked!", roomManager);
        IsUnderWay = true;
        IEnumerator change = roomManager.IE_ShowLoadingScreenAndWaitForRender(() => Change(room, startLocation), room);
        roomManager.GetManagerRunner().StartRoutine(change);
    }

    private void Change(Room room, float startLocation)
    {
        IsUnderWay = false;

        // The loading screen stays: the running load hides it at its end, and PauseAndResume once it has the lock again.
        if (loader.IsLoading || !roomManager.AssetDatabase.IsLocked()) return;
        if (!TryToLeave(room)) return;

        // If the game was paused since the request and is back, the loading screen is hidden again by now.
        if (!room.IsMainMenu && roomManager.IsLoadingScreenHidden) roomManager.ShowLoadingScreen(room);
        roomManager.CurrentRoom = room;
        loader.Begin(startLocation);
    }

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

using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Decides whether the child may go to another room, and leaves the present one behind the loading screen.</summary>
internal sealed class RoomChange(RoomManager rooms, RoomLoader loader)
{
    private const int LEAST_FREE_MEGABYTES = 100;

    /// <summary>Asked for, and neither begun nor given up.</summary>
    public bool IsUnderWay { get; private set; }

    /// <summary>Where the child goes, while the present room is saved and left for it.</summary>
    public Room? Destination { get; private set; }

    /// <summary>If there is none, a popup says so.</summary>
    public static bool HasSpaceToSave()
    {
        int free = Platform.Current.FreeMegabytes;
        if (free >= LEAST_FREE_MEGABYTES) return true;
        Debug.LogFramework($"Low free space. ({free})");
        UIScreenManager? popups = UIScreenManager.Instance.OrNone();
        popups?.ShowNoSpacePopup();
        return popups == null;
    }

    public void Request(Room room, float startLocation)
    {
        if (room == null) throw new ArgumentNullException(nameof(room));
        if (room == rooms.CurrentRoom) return;
        if (loader.IsLoading)
        {
            Debug.LogWarning("## Cannot change room because a room is loading!", rooms);
            return;
        }

        if (!rooms.AssetDatabase.IsLocked())
            Debug.LogWarning("## Cannot change room because AssetDatabase is not locked!", rooms);
        IsUnderWay = true;
        IEnumerator change = rooms.IE_ShowLoadingScreenAndWaitForRender(() => Change(room, startLocation), room);
        rooms.GetManagerRunner().StartRoutine(change);
    }

    private void Change(Room room, float startLocation)
    {
        IsUnderWay = false;

        // The load that runs, or the return of the lock, takes the loading screen away again.
        if (loader.IsLoading || !rooms.AssetDatabase.IsLocked()) return;
        if (!TryToLeave(room)) return;

        // Coming back from a pause since the request has lifted it.
        if (!room.IsMainMenu && rooms.WasLoadingScreenLifted) rooms.ShowLoadingScreen(room);
        rooms.CurrentRoom = room;
        loader.Begin(startLocation);
    }

    private bool TryToLeave(Room room)
    {
        Destination = room;
        try
        {
            rooms.SaveAndUnloadCurrentRoom();
            return true;
        }
        catch (Exception exception)
        {
            Debug.LogException(exception, rooms.CurrentRoom);
            rooms.PlayOn();
            return false;
        }
        finally
        {
            Destination = null;
        }
    }
}

namespace Framework.Core;

/// <summary>
/// The play button: it leads to the room that another app asked for, else the last one played, else the entrance.
/// </summary>
public class MainMenuNavigator : RoomNavigator
{
    [NotSaved] public Room? metroStation; // of this game

    private Room? Entrance => RoomManager!.FindRoom(Room.RoomTypes.Entrance);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (RoomManager == null) return;
        RoomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        RoomManager.OnBeforeReset += RoomManager_OnBeforeReset;
        RoomManager.OnAfterReset += RoomManager_OnAfterReset;
        RoomManager_OnRoomLoaded(RoomManager.CurrentRoom);
    }

    protected override void Start()
    {
        base.Start();
        if (RoomManager == null) return;
        gotToRoomName = ChooseRoom(RoomManager);
        goToRoom = RoomManager.FindRoom(gotToRoomName) ?? Entrance;
        if (goToRoom == null)
        {
            Debug.LogWarning($"{GetType().FullName} No Entrance type room found and no room with name {gotToRoomName}. " +
                "Main menu navigator will not work!", this);
        }
        CoreAppConnectionHandler.PopUpDisappeared += LoadRoom;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        CoreAppConnectionHandler.PopUpDisappeared -= LoadRoom;
        if (RoomManager is null) return;
        RoomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        RoomManager.OnBeforeReset -= RoomManager_OnBeforeReset;
        RoomManager.OnAfterReset -= RoomManager_OnAfterReset;
    }

    /// <summary>Opens for who has come, by road into the street or by metro, wherever the child was last.</summary>
    public void LetIn()
    {
        Room? arrival = saveManager.MetroDestinationBundleId == Platform.Current.AppIdentifier ? metroStation : Entrance;
        if (goToRoom != arrival)
        {
            goToRoom = arrival;
            startLocation = 0;
        }
        Open();
    }

    protected override void Clickable_onPointerDown(DownInputData inputData) => Open();

    private void Open()
    {
        TapAnimation();
        if (!CoreAppConnectionHandler.IsLinkNeeded || !CoreAppConnectionHandler.TryToShowPopup(force: false)) LoadRoom();
    }

    private string ChooseRoom(RoomManager rooms)
    {
        if (saveManager.GoToRoomNameJSON is { Length: > 0 } asked)
        {
            Guarded.Call(() => saveManager.GoToRoomNameJSON = "", this);
            if (!rooms.RoomExists(asked)) return gotToRoomName;
            startLocation = saveManager.GoToRoomStartLocationJSON;
            return asked;
        }

        if (saveManager.LastLoadedRoom is not { Length: > 0 } last) return Entrance?.Name ?? "";
        if (rooms.LastLocationPercentage != RoomManager.DEFAULT_LOCATION) startLocation = rooms.LastLocationPercentage;
        return last;
    }

    private void RoomManager_OnRoomLoaded(Room? room) => GameObject.IsActiveSelf = room != null && room.IsMainMenu;

    private void RoomManager_OnBeforeReset() => GameObject.IsActiveSelf = false;

    private void RoomManager_OnAfterReset()
    {
        saveManager.GoToRoomNameJSON = "";
        goToRoom = Entrance;
        GameObject.IsActiveSelf = true;
    }
}

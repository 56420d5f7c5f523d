namespace Framework.Core;

/// <summary>
/// The play button of the main menu. It opens the room that another game has asked for. If none has, it opens the room in which the child
/// played last, and in a new world the entrance.
/// </summary>
public class MainMenuNavigator : RoomNavigator
{
    [NotSaved] public Room? metroStation; // where the metro from another game arrives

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
        ChooseRoom(RoomManager);
        if (goToRoom == null)
        {
            Debug.LogWarning($"{GetType().FullName} No Entrance type room found and no room with name {gotToRoomName}. " +
                "Main menu navigator will not work!", this);
        }
        CoreAppConnectionHandler.PopUpDisappeared += LoadRoom; // see Open; does nothing in other rooms, in which this button is hidden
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

    /// <summary>
    /// Opens the room in which people from another game wait: the metro station if they came by metro, and the street if not.
    /// </summary>
    public void LetIn()
    {
        bool cameByMetro = saveManager.MetroDestinationBundleId == Platform.Current.AppIdentifier;
        Room? arrival = cameByMetro ? metroStation : Entrance;
        if (goToRoom != arrival) // otherwise, startLocation was chosen for this room already
        {
            goToRoom = arrival;
            startLocation = 0;
        }
        Open();
    }

    protected override void Clickable_onPointerDown(DownInputData inputData) => Open();

    // A popup may first ask whether to link this game with the family's shared world. The room opens when that popup has gone.
    private void Open()
    {
        TapAnimation();
        bool isPopupShown = CoreAppConnectionHandler.IsLinkNeeded && CoreAppConnectionHandler.TryToShowPopup(force: false);
        if (!isPopupShown) LoadRoom();
    }

    /// <summary>Sets the room that the button opens, and where the camera starts in that room.</summary>
    private void ChooseRoom(RoomManager roomManager)
    {
        ChooseRoomName(roomManager);
        goToRoom = roomManager.FindRoom(gotToRoomName) ?? Entrance;
    }

    private void ChooseRoomName(RoomManager roomManager)
    {
        if (saveManager.GoToRoomNameJSON is { Length: > 0 } askedRoom)
        {
            Guarded.Call(() => saveManager.GoToRoomNameJSON = "", this); // this writes a file, which fails on a full disk
            if (!roomManager.RoomExists(askedRoom)) return; // no name is set, so the entrance opens
            gotToRoomName = askedRoom;
            startLocation = saveManager.GoToRoomStartLocationJSON;
        }
        else if (saveManager.LastLoadedRoom is { Length: > 0 } lastRoom)
        {
            gotToRoomName = lastRoom;
            bool isLocationKnown = roomManager.LastLocationPercentage != RoomManager.DEFAULT_LOCATION;
            if (isLocationKnown) startLocation = roomManager.LastLocationPercentage;
        }
        else
        {
            gotToRoomName = Entrance?.Name ?? "";
        }
    }

    // The button is shown in the main menu alone.
    private void RoomManager_OnRoomLoaded(Room? room) => GameObject.IsActiveSelf = room != null && room.IsMainMenu;

    private void RoomManager_OnBeforeReset() => GameObject.IsActiveSelf = false;

    private void RoomManager_OnAfterReset()
    {
        saveManager.GoToRoomNameJSON = "";
        goToRoom = Entrance;
        GameObject.IsActiveSelf = true;
    }
}

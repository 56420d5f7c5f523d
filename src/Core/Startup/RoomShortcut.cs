namespace Framework.Core;

/// <summary>
/// Opens a given room as soon as the main menu is there. This is for developers, who start the game with <c>--room</c>.
/// </summary>
public class RoomShortcut : Behaviour
{
    public Room room = null!;

    private RoomManager? _rooms;

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _rooms?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected override void WhenDestroyed() => _rooms?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    private void RoomManager_OnRoomLoaded(Room mainMenu)
    {
        _rooms!.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        DestroyNow(this); // the child may go back to the main menu later, and stay there
    }
}

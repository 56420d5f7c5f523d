namespace Framework.Core;

/// <summary>Goes on from the first room to another by itself, once: a developer's way past the main menu.</summary>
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

    private void RoomManager_OnRoomLoaded(Room first)
    {
        _rooms!.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        DestroyNow(this);
    }
}

namespace Framework.Extensions;

/// <summary>Moves two invisible walls to the ends of each room that is loaded, so that nothing can be thrown out of the room.</summary>
[Saved]
public class RoomEffectorHandler : Behaviour
{
    public Transform leftEffector = null!; // the wall at the room's left end
    public Transform rightEffector = null!; // the wall at the right end

    private RoomManager? _roomManager;

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    private void RoomManager_OnRoomLoaded(Room room)
    {
        leftEffector.Position = new Vector3(room.LeftLimit, leftEffector.Y, 0);
        rightEffector.Position = new Vector3(room.RightLimit, rightEffector.Y, 0);
    }
}

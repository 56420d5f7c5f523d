namespace Framework.Extensions;

/// <summary>Keeps two walls at the ends of whichever room is shown, so that nothing is thrown out of it.</summary>
[Saved]
public class RoomEffectorHandler : Behaviour
{
    public Transform leftEffector = null!; // the wall at the room's left end
    public Transform rightEffector = null!;

    private RoomManager? roomManager;

    protected override void WhenCreated()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected override void WhenDestroyed() => roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    private void RoomManager_OnRoomLoaded(Room room)
    {
        leftEffector.Position = new Vector3(room.LeftLimit, leftEffector.Y, 0);
        rightEffector.Position = new Vector3(room.RightLimit, rightEffector.Y, 0);
    }
}

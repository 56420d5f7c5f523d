namespace Framework.Core;

/// <summary>Receives one kind of thing that was sent to a room while it was not loaded. It stands in the main scene.</summary>
public abstract class RoomUnlinkedHandler : Behaviour
{
    public ManagerRunner managerRunner = null!;

    protected RoomManager roomManager = null!;

    protected IEnumerable<Room> Rooms => roomManager.Rooms.Where(room => room != null);

    // Nothing is let go: the room manager and the main scene end together.
    protected override void WhenCreated()
    {
        if (managerRunner == null)
        {
            Debug.LogError($"{GetType().FullName} No manager runner refference set on {Name}! " +
                "Items might be lost during room transition/respawn/room transfer.", this);
            return;
        }

        roomManager = managerRunner.GetManager<RoomManager>()!;
        roomManager.OnRoomsInitialized += RoomManager_OnRoomInitialized;
        roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected abstract void RoomManager_OnRoomInitialized();

    protected virtual void RoomManager_OnRoomLoaded(Room room) { }
}

namespace Framework.Core;

/// <summary>
/// Receives one kind of things that were sent to a room while that room was not loaded. These things are called unlinked, because no root
/// object of the room leads to them. Handlers are part of the main scene, and serve every room.
/// </summary>
public abstract class RoomUnlinkedHandler : Behaviour
{
    public ManagerRunner managerRunner = null!;

    protected RoomManager roomManager = null!;

    protected IEnumerable<Room> Rooms => roomManager.Rooms.Where(room => room != null);

    // There is no need to unsubscribe: the main scene lasts until the game starts over, when the room manager forgets all listeners.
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

    /// <summary>Adds this handler to the <see cref="RoomSaver.handledUnlinked"/> of all rooms that it serves.</summary>
    protected abstract void RoomManager_OnRoomInitialized();

    protected virtual void RoomManager_OnRoomLoaded(Room room) { }
}

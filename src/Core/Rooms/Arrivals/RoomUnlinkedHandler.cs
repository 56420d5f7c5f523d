namespace Framework.Core;

/// <summary>
/// Receives one kind of things that were sent to a room while that room was not loaded, such as toys that a child has carried through a
/// door. These things are called unlinked: they were added to the end of the room's file, and hang on none of the room's objects. Handlers
/// are part of the main scene, and serve every room.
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

    /// <summary>
    /// Adds this handler to the <see cref="RoomSaver.handledUnlinked"/> of all rooms that it serves. Called once, at the start of the game.
    /// </summary>
    protected abstract void RoomManager_OnRoomInitialized();

    /// <summary>Is called when a room is loaded and can be seen, whether anything was sent there or not.</summary>
    protected virtual void RoomManager_OnRoomLoaded(Room room) { }
}

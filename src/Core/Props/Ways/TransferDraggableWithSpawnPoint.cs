namespace Framework.Extensions;

/// <summary>
/// Sends things to another room, where they appear at the <see cref="RoomSpawnPoint"/> for things from this room. The child's view can go
/// there as well.
/// </summary>
[Saved]
public class TransferDraggableWithSpawnPoint : Prop
{
    public List<Draggable> draggables = []; // what TransferDraggablesInRoom sends; filled from outside
    public string goToRoom = ""; // the other room's name

    protected ManagerRunner? managerRunner;
    protected RoomManager? roomManager;

    protected override void WhenCreated()
    {
        managerRunner = ManagerRunner.FindManagerRunner();
        roomManager = managerRunner.OrNone()?.GetManager<RoomManager>();
    }

    /// <summary>Sends one thing to the other room. If that room doesn't exist, the thing falls out of its socket instead.</summary>
    public void TransferDraggableInRoom(Draggable draggable)
    {
        if (draggable == null || roomManager?.CurrentRoom is not { } here) return;
        if (!roomManager.RoomExists(goToRoom))
        {
            Debug.LogWarning($"{Transform.Path}: there is no room '{goToRoom}' to send {draggable.Name} to.", this);
            draggable.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: true);
            return;
        }
        Departure.SendToSpawnPoint(draggable.GameObject, here, goToRoom);
    }

    /// <summary>Sends everything in <see cref="draggables"/> to the other room, and empties the list.</summary>
    public void TransferDraggablesInRoom()
    {
        draggables.ForEach(TransferDraggableInRoom);
        draggables.Clear();
    }

    /// <summary>Makes the child's view go to the other room.</summary>
    public void GoToRoom() => roomManager?.SaveUnloadAndGoToRoom(goToRoom, RoomManager.DEFAULT_LOCATION);
}

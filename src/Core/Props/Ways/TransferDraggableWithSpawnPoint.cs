namespace Framework.Extensions;

/// <summary>Sends things to another room, to the point there that is for things from here, and can follow them.</summary>
[Saved]
public class TransferDraggableWithSpawnPoint : Prop
{
    public List<Draggable> draggables = []; // what wiring can send
    public string goToRoom = "";

    protected ManagerRunner? managerRunner;
    protected RoomManager? roomManager;

    protected override void WhenCreated()
    {
        managerRunner = ManagerRunner.FindManagerRunner();
        roomManager = managerRunner.OrNone()?.GetManager<RoomManager>();
    }

    /// <summary>If it cannot leave, it falls where it is.</summary>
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

    public void TransferDraggablesInRoom()
    {
        draggables.ForEach(TransferDraggableInRoom);
        draggables.Clear();
    }

    public void GoToRoom() => roomManager?.SaveUnloadAndGoToRoom(goToRoom, RoomManager.DEFAULT_LOCATION);
}

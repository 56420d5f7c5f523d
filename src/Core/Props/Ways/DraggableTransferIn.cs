using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The upper end of a laundry chute. A thing that is put in slides down and goes to the room below, and the child's view follows it there,
/// where <see cref="DraggableTransferOut"/> receives it.
/// </summary>
[Saved]
public class DraggableTransferIn : TransferDraggableWithSpawnPoint, ITakesAway
{
    /// <summary>Is added to a thing's name while it is on its way, so that the lower end knows it.</summary>
    public const string TransferSufix = "_DraggableTransfered";

    public Socket socket = null!; // the opening
    public int moveSpeed = 1; // seconds that the slide takes, despite the name
    public Vector2 moveOffset; // where the slide ends, in units from the socket
    public List<Draggable> draggablesInSocket = []; // things that are sliding
    public float roomPosition; // where the view begins in the other room, as a fraction of that room's width

    protected override void Start()
    {
        BeforeSave(SendAll);
        WhenReceived(socket, ClothSocket_onReceivedHandlerBase);
        WhenRemoved(socket, Forget);

        // Things that were left in the chute are sent now, without the child.
        foreach (SocketHandlerBase item in socket.Elements.ToList())
        {
            if (item.OrNone()?.GetComponent<Draggable>() is { } left) TransferDraggableInRoom(left);
        }
    }

    /// <summary>Lets a thing slide down.</summary>
    public void ClothSocket_onReceivedHandlerBase(SocketHandlerBase item)
    {
        bool isPreview = item.Name.Contains("Preview"); // a faint copy of a thing that is only held over the socket
        if (isPreview || item.GetComponent<Draggable>() is not { } draggable) return;
        draggablesInSocket.Add(draggable);
        draggable.Transform.TweenLocalPosition(moveOffset.WithZ(0), moveSpeed)
            .WhenComplete(() => EnableAndTransferDraggable(draggable));
    }

    /// <summary>Sends a thing to the other room, and goes there with the child.</summary>
    public void EnableAndTransferDraggable(Draggable draggable)
    {
        draggablesInSocket.Remove(draggable);
        if (draggable == null) return;
        string name = draggable.Name;
        draggable.Name = name + TransferSufix;
        TransferDraggableInRoom(draggable);

        bool hasLeft = draggable == null; // sending a thing destroys it in this room
        if (hasLeft) roomManager!.SaveUnloadAndGoToRoom(goToRoom, roomPosition);
        else draggable!.Name = name;
    }

    private void SendAll()
    {
        while (draggablesInSocket.Count > 0) EnableAndTransferDraggable(draggablesInSocket[0]);
    }

    private void Forget(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } draggable) return;
        draggable.Transform.KillTweens();
        draggablesInSocket.Remove(draggable);
    }
}

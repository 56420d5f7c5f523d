using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The upper end of a chute: what is put in slides down, and the game follows it into the room below.</summary>
[Saved]
public class DraggableTransferIn : TransferDraggableWithSpawnPoint, ITakesAway
{
    public const string TransferSufix = "_DraggableTransfered";

    public Socket socket = null!;
    public int moveSpeed = 1; // seconds for the slide, whatever its name says
    public Vector2 moveOffset; // where it ends, from the socket
    public List<Draggable> draggablesInSocket = []; // on their slide
    public float roomPosition; // where the view begins there, as a fraction of that room's width

    protected override void Start()
    {
        BeforeSave(SendAll);
        WhenReceived(socket, ClothSocket_onReceivedHandlerBase);
        WhenRemoved(socket, Forget);
        foreach (SocketHandlerBase item in socket.Elements.ToList())
        {
            if (item.OrNone()?.GetComponent<Draggable>() is { } left) TransferDraggableInRoom(left);
        }
    }

    public void ClothSocket_onReceivedHandlerBase(SocketHandlerBase item)
    {
        if (item.Name.Contains("Preview") || item.GetComponent<Draggable>() is not { } draggable) return;
        draggablesInSocket.Add(draggable);
        draggable.Transform.TweenLocalPosition(moveOffset.WithZ(0), moveSpeed)
            .WhenComplete(() => EnableAndTransferDraggable(draggable));
    }

    public void EnableAndTransferDraggable(Draggable draggable)
    {
        draggablesInSocket.Remove(draggable);
        if (draggable == null) return;
        string name = draggable.Name;
        draggable.Name = name + TransferSufix;
        TransferDraggableInRoom(draggable);
        if (draggable != null) draggable.Name = name; // it could not leave
        else roomManager!.SaveUnloadAndGoToRoom(goToRoom, roomPosition);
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

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The upper end of a laundry chute. A thing that is put in slides down and goes to the room below, where
/// <see cref="DraggableTransferOut"/> receives it. The child's view follows the thing there.
/// </summary>
[Saved]
public class DraggableTransferIn : TransferDraggableWithSpawnPoint, ITakesAway
{
    /// <summary>
    /// Is added to the name of a thing that has slid down. By this, <see cref="DraggableTransferOut"/> tells the thing from those that come
    /// by another way. The mark is in the name because that is saved with the thing, and so gets into the other room.
    /// </summary>
    public const string TransferSufix = "_DraggableTransfered";

    public Socket socket = null!; // the opening
    public int moveSpeed = 1; // no speed, but the seconds that a slide takes; the name is saved
    public Vector2 moveOffset; // where the slide ends, in units from the socket
    public List<Draggable> draggablesInSocket = []; // the things that are sliding now
    public float roomPosition; // where the view begins in the other room, as a fraction of that room's width

    protected override void Start()
    {
        BeforeSave(FinishSlides);
        WhenReceived(socket, ClothSocket_onReceivedHandlerBase);
        WhenRemoved(socket, Forget);

        SendForgottenThings();
    }

    /// <summary>
    /// Sends things that were left in the chute at the last visit. They don't slide, and the child's view stays here. So their names aren't
    /// marked either.
    /// </summary>
    private void SendForgottenThings()
    {
        foreach (SocketHandlerBase item in socket.Elements.ToList())
        {
            if (item.OrNone()?.GetComponent<Draggable>() is { } left) TransferDraggableInRoom(left);
        }
    }

    /// <summary>Lets a thing slide down, and sends it to the other room at the end of the slide.</summary>
    public void ClothSocket_onReceivedHandlerBase(SocketHandlerBase item)
    {
        if (DraggablePreview.IsPreview(item)) return; // a finger still holds the thing itself over the socket
        if (item.GetComponent<Draggable>() is not { } draggable) return;
        draggablesInSocket.Add(draggable);
        draggable.Transform.TweenLocalPosition(moveOffset.WithZ(0), moveSpeed)
            .WhenComplete(() => EnableAndTransferDraggable(draggable));
    }

    /// <summary>Sends a thing that has slid down to the other room, and makes the child's view follow.</summary>
    public void EnableAndTransferDraggable(Draggable draggable)
    {
        draggablesInSocket.Remove(draggable);
        if (draggable == null) return;
        string name = draggable.Name;
        draggable.Name = name + TransferSufix;
        TransferDraggableInRoom(draggable);

        bool hasLeft = !IsAlive(draggable); // sending a thing destroys it in this room
        if (hasLeft) roomManager!.SaveUnloadAndGoToRoom(goToRoom, roomPosition);
        else draggable.Name = name;
    }

    // A thing that still slides when the room is saved is sent at once. If the save is that of a pause, the child's view follows the thing
    // after the pause.
    private void FinishSlides()
    {
        foreach (Draggable sliding in draggablesInSocket.ToArray()) EnableAndTransferDraggable(sliding);
    }

    private void Forget(SocketHandlerBase item)
    {
        if (item.GetComponent<Draggable>() is not { } draggable) return;
        draggable.Transform.KillTweens();
        draggablesInSocket.Remove(draggable);
    }
}

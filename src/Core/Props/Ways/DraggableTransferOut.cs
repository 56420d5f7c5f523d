using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The lower end of a laundry chute. Things that were sent by <see cref="DraggableTransferIn"/> wait behind a door, and fall into a trolley
/// when the child opens the door. Their names end in <see cref="DraggableTransferIn.TransferSufix"/> when they arrive.
/// </summary>
[Saved]
public class DraggableTransferOut : Prop
{
    public CrossSceneReference roomSpawnPointReference = new(); // the parent of the points where things arrive from other rooms
    public Socket behindDoorSocket = null!;
    public Socket trolleySocket = null!;
    public ActionSpriteAnimator? actionSpriteAnimator; // opens the door

    protected override void WhenCreated()
    {
        foreach (RoomSpawnPoint point in roomSpawnPointReference?.GameObject?.Transform.GetComponentsBelow<RoomSpawnPoint>() ?? [])
            WhenArrived(point, HandleItemSpawned);
        actionSpriteAnimator?.OnAnimationExecuteEnd += Door_OnOpened;
        WhenGone(() => actionSpriteAnimator?.OnAnimationExecuteEnd -= Door_OnOpened);
    }

    /// <summary>Puts a thing that has come from another room behind the door, if it came down the chute.</summary>
    public void HandleItemSpawned(Draggable draggable)
    {
        int suffixStart = draggable.Name.IndexOf(DraggableTransferIn.TransferSufix, StringComparison.Ordinal);
        if (suffixStart < 0) return;
        draggable.Name = draggable.Name[..suffixStart];
        behindDoorSocket.TryToReceive(draggable.Transform);
    }

    private void Door_OnOpened(object sender, int index, int length)
    {
        List<SocketHandlerBase> waiting = [.. behindDoorSocket.Elements.Where(item => item != null)];
        behindDoorSocket.TryToRemoveAll(drop: false); // first, because the trolley takes nothing that another socket holds
        foreach (SocketHandlerBase item in waiting)
        {
            bool isHeld = trolleySocket.TryToReceive(item) || item.InSocket; // an item that could not be taken out stays behind the door
            if (!isHeld) item.GetComponent<Draggable>()?.BeginFall();
        }
    }
}

using Framework.Actions;

namespace Framework.Custom;

/// <summary>The lower end of a chute: what came down waits behind a door, and falls into a trolley when that opens.</summary>
[Saved]
public class DraggableTransferOut : Prop
{
    public CrossSceneReference roomSpawnPointReference = new(); // the parent of the points where things arrive
    public Socket behindDoorSocket = null!;
    public Socket trolleySocket = null!;
    public ActionSpriteAnimator? actionSpriteAnimator; // the door

    protected override void WhenCreated()
    {
        foreach (RoomSpawnPoint point in roomSpawnPointReference?.GameObject?.Transform.GetComponentsBelow<RoomSpawnPoint>() ?? [])
            WhenArrived(point, HandleItemSpawned);
        actionSpriteAnimator?.OnAnimationExecuteEnd += Door_OnOpened;
        WhenGone(() => actionSpriteAnimator?.OnAnimationExecuteEnd -= Door_OnOpened);
    }

    public void HandleItemSpawned(Draggable draggable)
    {
        int end = draggable.Name.IndexOf(DraggableTransferIn.TransferSufix, StringComparison.Ordinal);
        if (end < 0) return;
        draggable.Name = draggable.Name[..end];
        behindDoorSocket.TryToReceive(draggable.Transform);
    }

    private void Door_OnOpened(object sender, int index, int length)
    {
        List<SocketHandlerBase> waiting = [.. behindDoorSocket.Elements.Where(item => item != null)];
        behindDoorSocket.TryToRemoveAll(drop: false);
        foreach (SocketHandlerBase item in waiting)
        {
            if (!trolleySocket.TryToReceive(item) && !item.InSocket) item.GetComponent<Draggable>()?.BeginFall();
        }
    }
}

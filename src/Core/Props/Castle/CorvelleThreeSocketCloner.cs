using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What is in its socket can show how it would look elsewhere, for as long as it belongs there.</summary>
public class CorvelleThreeSocketCloner : Prop
{
    public Socket Socket_1 = null!; // for one thing
    public Socket? Socket_2; // not read

    private DraggablePreview? CurrentdraggablePrev;

    protected override void Start()
    {
        WhenReceived(Socket_1, Socket_1_onReceivedHandlerBase);
        WhenRemoved(Socket_1, Socket_1_onRemovedHandlerBase);
    }

    // A hat has a preview of its own, which it must keep.
    private void Socket_1_onReceivedHandlerBase(SocketHandlerBase item)
    {
        if (item.GetComponent<DraggablePreview>() is not null) return;
        CurrentdraggablePrev = item.GameObject.AddComponent<DraggablePreview>();
        CurrentdraggablePrev.HideFlags = NEVER_SAVE;
    }

    private void Socket_1_onRemovedHandlerBase(SocketHandlerBase item)
    {
        if (CurrentdraggablePrev.OrNone()?.GameObject == item.GameObject) Destroy(CurrentdraggablePrev);
    }
}

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Rolls on with whoever stands on it, and then goes into no hand, shelf, bag or bin.</summary>
[Saved]
public class Skateboard : DraggableSlideOnCollider
{
    private static readonly string[] _emptyOnly =
        ["CHARACTER_HAND_LEFT", "CHARACTER_HAND_RIGHT", "SHELF", "CONTAINER_BAG", "SANITARY_TRASHCAN"];

    public Vector3 socketScale = Vector3.One; // of the deck's place, when the board faces left

    private Socket socket = null!;
    private DraggableSocketHandler socketHandler = null!;
    private Collider2D? socketCollider;

    protected override void Start()
    {
        socket = GetComponentBelow<Socket>()!;
        base.Start();
        socketHandler = GetRequiredComponent<DraggableSocketHandler>();
        socketCollider = socket.GetComponent<BoxCollider2D>();
        socketHandler.onReceivedBySocket += Board_OnReceived;
        socketHandler.onRemovedFromSocket += Board_OnRemoved;
        socket.onReceivedHandlerBase += Socket_OnReceived;
        socket.onRemovedHandlerBase += Socket_OnRemoved;

        // Its rider may have been fetched away while the child was elsewhere.
        SetTags(active: socket.Count == 0);
        Rider()?.SetFreeze(true);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (socketHandler is null) return;
        socketHandler.onReceivedBySocket -= Board_OnReceived;
        socketHandler.onRemovedFromSocket -= Board_OnRemoved;
        socket.onReceivedHandlerBase -= Socket_OnReceived;
        socket.onRemovedHandlerBase -= Socket_OnRemoved;
    }

    public void SetTags(bool active)
    {
        foreach (SocketHandlerTagData? entry in socketHandler.tagData)
        {
            if (entry?.tag is { } tag && _emptyOnly.Contains(tag.Name)) entry.enabled = active;
        }
    }

    public override void ResetScale()
    {
        base.ResetScale();
        socket.Transform.LocalScale = socketScale;
    }

    public override void FlipX()
    {
        base.FlipX();
        socket.Transform.LocalScale = Transform.GetChild(0).LocalScale;
    }

    private Limbs? Rider() => socket.GetComponentBelow<Limbs>();

    private void Board_OnReceived(Socket holder) => socketCollider?.IsEnabled = false;

    private void Board_OnRemoved(Socket holder) => socketCollider?.IsEnabled = true;

    private void Socket_OnReceived(SocketBase deck, SocketHandlerBase rider) => SetTags(active: false);

    private void Socket_OnRemoved(SocketBase deck, SocketHandlerBase rider)
    {
        SetTags(active: true);
        rider.GetComponentBelow<Limbs>()?.SetFreeze(false);
    }
}

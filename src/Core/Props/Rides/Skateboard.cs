using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A board or vehicle that rolls on with the person in its only socket, such as a skateboard, a scooter or a sledge. While somebody is on
/// it, it goes into no hand, shelf, bag or bin.
/// </summary>
[Saved]
public class Skateboard : DraggableSlideOnCollider
{
    private static readonly string[] _tagsOffWhileRidden =
        ["CHARACTER_HAND_LEFT", "CHARACTER_HAND_RIGHT", "SHELF", "CONTAINER_BAG", "SANITARY_TRASHCAN"];

    public Vector3 socketScale = Vector3.One; // the scale of the rider's socket from the press of a finger until that drags the board

    private Socket _riderSocket = null!;
    private Collider2D? _riderZone; // where a rider can be let go
    private DraggableSocketHandler _boardHandler = null!; // tells when something takes the board

    protected override void Start()
    {
        _riderSocket = GetComponentBelow<Socket>()!; // first, because the base class then begins to turn the board
        base.Start();
        _boardHandler = GetRequiredComponent<DraggableSocketHandler>();
        _riderZone = _riderSocket.GetComponent<BoxCollider2D>();
        _boardHandler.onReceivedBySocket += RefuseRiders;
        _boardHandler.onRemovedFromSocket += AcceptRiders;
        _riderSocket.onReceivedHandlerBase += RiderSocket_OnReceived;
        _riderSocket.onRemovedHandlerBase += RiderSocket_OnRemoved;

        // Another place may have fetched the rider while the child was away. So the tags are set anew at each visit.
        SetTags(active: _riderSocket.Count == 0);

        // Arms and legs of a rider who is on the board at the start of a visit don't swing. Those of somebody who gets on later do.
        _riderSocket.GetComponentBelow<Limbs>()?.SetFreeze(true);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (_boardHandler is null) return; // Start has never run
        _boardHandler.onReceivedBySocket -= RefuseRiders;
        _boardHandler.onRemovedFromSocket -= AcceptRiders;
        _riderSocket.onReceivedHandlerBase -= RiderSocket_OnReceived;
        _riderSocket.onRemovedHandlerBase -= RiderSocket_OnRemoved;
    }

    /// <summary>Sets whether the board can be put into hands, shelves, bags and bins.</summary>
    public void SetTags(bool active)
    {
        foreach (SocketHandlerTagData? entry in _boardHandler.tagData)
        {
            if (entry?.tag is { } tag && _tagsOffWhileRidden.Contains(tag.Name)) entry.enabled = active;
        }
    }

    /// <summary>Turns the board to the left, as each press of a finger does.</summary>
    public override void ResetScale()
    {
        base.ResetScale();
        _riderSocket.Transform.LocalScale = socketScale;
    }

    /// <summary>Turns the board to the side to which a finger drags it, and its rider with it.</summary>
    public override void FlipX()
    {
        base.FlipX();
        Transform picture = Transform.GetChild(0);
        _riderSocket.Transform.LocalScale = picture.LocalScale; // even if ResetScale has just set another one
    }

    // Nobody gets onto a board that is held by something, such as a hand or a shelf.
    private void RefuseRiders(Socket holder) => _riderZone?.IsEnabled = false;

    private void AcceptRiders(Socket holder) => _riderZone?.IsEnabled = true;

    private void RiderSocket_OnReceived(SocketBase socket, SocketHandlerBase rider) => SetTags(active: false);

    private void RiderSocket_OnRemoved(SocketBase socket, SocketHandlerBase rider)
    {
        SetTags(active: true);
        rider.GetComponentBelow<Limbs>()?.SetFreeze(false);
    }
}

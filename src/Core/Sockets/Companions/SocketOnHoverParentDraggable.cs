namespace Framework.Extensions;

/// <summary>
/// Makes items of some kinds children of the socket on this object while a finger holds them over it, so that they move along with it.
/// </summary>
[Saved]
public class SocketOnHoverParentDraggable : Behaviour
{
    public KeyTag[] keyTags = []; // the kinds of items
    public FrameworkEventTransform DraggableBecameChild = new();
    public FrameworkEventTransform DraggableLeft = new();

    private readonly List<Draggable> hoveringDraggables = []; // the items that move along now
    private Socket? _socket;

    /// <summary>Lets go of all items that move along.</summary>
    public void UnParentCurrentDraggables()
    {
        while (hoveringDraggables.Count > 0) Release(hoveringDraggables[0]);
    }

    protected override void Start()
    {
        if (!this.GetComponent(out _socket))
        {
            Debug.LogWarning("In order to work, SocketOnHoverParentDraggable needs to be next to a Socket component", GameObject);
            return;
        }
        _socket.onEnteringOverSocket += Socket_OnEntering;
        _socket.onExitingFromSocket += Socket_OnExiting;
    }

    protected override void WhenDestroyed()
    {
        _socket?.onEnteringOverSocket -= Socket_OnEntering;
        _socket?.onExitingFromSocket -= Socket_OnExiting;
    }

    private void Socket_OnEntering(SocketBase socket, SocketHandlerBase item, ZoneEventData zoneData, DraggableEventData dragData)
    {
        if (FindRider(item) is not { } rider) return;
        rider.SetParent(this);
        if (hoveringDraggables.Contains(rider)) return;
        hoveringDraggables.Add(rider);
        DraggableBecameChild?.Invoke(rider.Transform);
    }

    private void Socket_OnExiting(SocketBase socket, SocketHandlerBase item, ZoneEventData zoneData, DraggableEventData dragData)
    {
        if (FindRider(item) is { } rider) Release(rider);
    }

    /// <summary>Returns the item as one that moves along, or null if it is of another kind.</summary>
    private Draggable? FindRider(SocketHandlerBase item)
    {
        if (!item.GetComponent(out Draggable? rider) || rider.keyTag == null) return null;
        return (keyTags ?? []).Any(tag => tag == rider.keyTag) ? rider : null;
    }

    private void Release(Draggable rider)
    {
        hoveringDraggables.Remove(rider);
        if (rider == null) return;
        rider.SetNullParent();
        DraggableLeft?.Invoke(rider.Transform);
    }
}

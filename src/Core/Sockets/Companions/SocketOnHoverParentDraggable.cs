namespace Framework.Extensions;

/// <summary>
/// Makes items of some kinds ride along with this object while a finger holds them over its socket. They are children of the object
/// meanwhile. Cups over a lift for dishes, for example, go up and down with it.
/// </summary>
[Saved]
public class SocketOnHoverParentDraggable : Behaviour
{
    public KeyTag[] keyTags = []; // the kinds of items
    public FrameworkEventTransform DraggableBecameChild = new();
    public FrameworkEventTransform DraggableLeft = new();

    private readonly List<Draggable> _riders = []; // the items that ride along now
    private Socket? _socket;

    /// <summary>Lets go of all items that ride along.</summary>
    public void UnParentCurrentDraggables()
    {
        while (_riders.Count > 0) Release(_riders[0]);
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
        if (FindRider(item) is not { } rider || _riders.Contains(rider)) return;
        rider.SetParent(this);
        _riders.Add(rider);
        DraggableBecameChild?.Invoke(rider.Transform);
    }

    private void Socket_OnExiting(SocketBase socket, SocketHandlerBase item, ZoneEventData zoneData, DraggableEventData dragData)
    {
        if (FindRider(item) is { } rider) Release(rider);
    }

    /// <summary>Returns the item as a thing that may ride along, or null if it is of another kind.</summary>
    private Draggable? FindRider(SocketHandlerBase item)
    {
        if (!item.GetComponent(out Draggable? thing) || thing.keyTag == null) return null;
        return keyTags.Any(tag => tag == thing.keyTag) ? thing : null;
    }

    private void Release(Draggable rider)
    {
        _riders.Remove(rider);
        if (rider == null) return; // it was destroyed
        rider.SetNullParent();
        DraggableLeft?.Invoke(rider.Transform);
    }
}

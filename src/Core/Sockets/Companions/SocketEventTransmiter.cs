namespace Framework.Extensions;

/// <summary>
/// Makes the items on a tray react to the sockets over which a finger holds the tray, as if the finger held each item there. This component
/// is on the tray's socket.
/// </summary>
[Saved]
public class SocketEventTransmiter : Behaviour
{
    private DraggableSocketHandler? _draggableHandler; // the tray's
    private Socket? _targetSocket; // holds the items on the tray

    protected override void Start()
    {
        if (!this.GetComponentInParent(out _draggableHandler))
        {
            Debug.LogError($"{this} Requires a DraggableSocketHandler!");
            return;
        }
        if (!this.GetComponent(out _targetSocket))
        {
            Debug.LogError($"{this} Requires a Socket!");
            return;
        }
        _draggableHandler.onOverSocketEnter += PassOnEnter;
        _draggableHandler.onOverSocketExit += PassOnExit;
        _draggableHandler.onOverSocketDrag += PassOnDrag;
        _draggableHandler.onOverSocketStay += PassOnStay;
    }

    protected override void WhenDestroyed()
    {
        if (_draggableHandler == null) return;
        _draggableHandler.onOverSocketEnter -= PassOnEnter;
        _draggableHandler.onOverSocketExit -= PassOnExit;
        _draggableHandler.onOverSocketDrag -= PassOnDrag;
        _draggableHandler.onOverSocketStay -= PassOnStay;
    }

    private void PassOnEnter(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in Carried()) item.OnOverSocketEnter(socket, zoneData, dragData);
    }

    private void PassOnExit(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in Carried()) item.OnOverSocketExit(socket, zoneData, dragData);
    }

    private void PassOnDrag(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in Carried()) item.OnOverSocketDrag(socket, zoneData, dragData);
    }

    private void PassOnStay(SocketBase socket, ZoneEventData zoneData, DraggableEventData dragData)
    {
        foreach (DraggableSocketHandler item in Carried()) item.OnOverSocketStay(socket, zoneData, dragData);
    }

    // Returns a copy of the list, as an item may leave the tray during the loop: a mouth may eat a biscuit off the tray.
    private DraggableSocketHandler[] Carried() => IsEnabled && _targetSocket != null
        ? [.. _targetSocket.Elements.OfType<DraggableSocketHandler>().Where(item => item != null)]
        : [];
}

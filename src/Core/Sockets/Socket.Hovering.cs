namespace Framework.Core.Sockets;

// Answers the zone, which tells the socket of each item that a finger carries over it. Only an item that the socket would take counts as
// hovering over the socket, and is then in "draggables". In all methods, "over" says what the item touches, and "drag" names the item.
public partial class Socket
{
    public override void OnDraggableEnter(ZoneEventData over, DraggableEventData drag)
    {
        if (FindHandler(drag) is not { } handler || !CanReceive(handler, over, drag)) return;
        if (!draggables.Contains(drag.draggable)) BeginHover(handler, over, drag, tellsContent: true);
    }

    // What the hovering has begun must end even if the socket was switched off meanwhile. So this doesn't ask FindHandler.
    public override void OnDraggableExit(ZoneEventData over, DraggableEventData drag)
    {
        if (drag.draggable.GetComponent<SocketHandlerBase>() is { } handler) EndHover(handler, over, drag);
    }

    // Asks anew in every frame. Whether the socket would take the item may change under a resting finger, as when a lid opens.
    public override void OnDraggableStay(ZoneEventData over, DraggableEventData drag)
    {
        if (FindHandler(drag) is not { } handler) return;
        if (!CanReceive(handler, over, drag))
        {
            EndHover(handler, over, drag);
            return;
        }
        if (!draggables.Contains(drag.draggable)) BeginHover(handler, over, drag, tellsContent: false);
        base.OnDraggableStay(over, drag);
        draggableStay?.Invoke();
        handler.OnOverSocketStay(this, over, drag);
    }

    public override void OnDraggableDrag(ZoneEventData over, DraggableEventData drag)
    {
        if (FindHandler(drag) is not { } handler || !CanReceive(handler, over, drag)) return;
        if (!draggables.Contains(drag.draggable)) return;
        base.OnDraggableDrag(over, drag);
        draggableDrag?.Invoke();
        handler.OnOverSocketDrag(this, over, drag);
    }

    public override void OnDraggableDrop(ZoneEventData over, DraggableEventData drag)
    {
        bool isTaken = FindHandler(drag) is { } handler && TryToReceiveDropped(handler, over, drag);
        if (!isTaken) LogRefusal(over, drag);
    }

    /// <summary>Takes an item that a finger has let go, if the socket would have it, and tells the listeners of the drop.</summary>
    /// <returns>Whether the socket has taken the item.</returns>
    internal bool TryToReceiveDropped(SocketHandlerBase item, ZoneEventData? over = null, DraggableEventData? drag = null)
    {
        if (!TryToReceive(item, over, drag)) return false;
        Debug.LogFramework($"Socket {Name} received {item.Name}.");
        draggableDrop?.Invoke();
        return true;
    }

    /// <param name="tellsContent">
    /// Whether the events for content are raised. They aren't if the item was over the zone before the socket would take it.
    /// </param>
    private void BeginHover(SocketHandlerBase handler, ZoneEventData over, DraggableEventData drag, bool tellsContent)
    {
        base.OnDraggableEnter(over, drag);
        if (tellsContent)
        {
            draggableEnter?.Invoke();
            SendEnterExitTarget?.Invoke(drag.draggable.Transform);
        }
        handler.OnOverSocketEnter(this, over, drag);
        draggables.Add(drag.draggable);
    }

    private void EndHover(SocketHandlerBase handler, ZoneEventData over, DraggableEventData drag)
    {
        if (!draggables.Contains(drag.draggable)) return;
        base.OnDraggableExit(over, drag);
        draggableExit?.Invoke();
        SendEnterExitTarget?.Invoke(drag.draggable.Transform);
        handler.OnOverSocketExit(this, over, drag);
        draggables.Remove(drag.draggable);
    }

    /// <summary>Finds the component by which the dragged item goes into sockets.</summary>
    /// <returns>The component, or null if the item has none or the socket is switched off.</returns>
    private SocketHandlerBase? FindHandler(DraggableEventData drag) => IsEnabled ? drag.draggable.GetComponent<SocketHandlerBase>() : null;
}

namespace Framework.Core.Sockets;

// Answers the zone, which tells the socket of each item that a finger carries over it. Only an item that the socket would take counts as
// hovering over the socket, and is then in "draggables".
public partial class Socket
{
    public override void OnDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable item = draggableEventData.draggable;
        using PooledList<SocketHandlerBase> handlers = HandlersToTell(item);
        foreach (SocketHandlerBase handler in handlers.List)
        {
            if (!CanReceive(handler, zoneEventData, draggableEventData) || draggables.Contains(item)) continue;
            base.OnDraggableEnter(zoneEventData, draggableEventData);
            draggableEnter?.Invoke();
            SendEnterExitTarget?.Invoke(item.Transform);
            handler.OnOverSocketEnter(this, zoneEventData, draggableEventData);
            draggables.Add(item);
        }
    }

    public override void OnDraggableExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        // HandlersToTell would find none if the socket was switched off meanwhile. But what the hovering has begun must end even then.
        using var handlers = new PooledList<SocketHandlerBase>();
        draggableEventData.draggable.GetComponents(handlers.List);
        foreach (SocketHandlerBase handler in handlers.List) EndHover(handler, zoneEventData, draggableEventData);
    }

    // Asks anew in every frame. Whether the socket would take the item may change under a resting finger, as when a lid opens.
    public override void OnDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable item = draggableEventData.draggable;
        using PooledList<SocketHandlerBase> handlers = HandlersToTell(item);
        foreach (SocketHandlerBase handler in handlers.List)
        {
            if (!CanReceive(handler, zoneEventData, draggableEventData))
            {
                EndHover(handler, zoneEventData, draggableEventData);
                continue;
            }
            if (!draggables.Contains(item))
            {
                base.OnDraggableEnter(zoneEventData, draggableEventData);
                handler.OnOverSocketEnter(this, zoneEventData, draggableEventData);
                draggables.Add(item);
            }
            base.OnDraggableStay(zoneEventData, draggableEventData);
            draggableStay?.Invoke();
            handler.OnOverSocketStay(this, zoneEventData, draggableEventData);
        }
    }

    public override void OnDraggableDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable item = draggableEventData.draggable;
        using PooledList<SocketHandlerBase> handlers = HandlersToTell(item);
        foreach (SocketHandlerBase handler in handlers.List)
        {
            if (!CanReceive(handler, zoneEventData, draggableEventData) || !draggables.Contains(item)) continue;
            base.OnDraggableDrag(zoneEventData, draggableEventData);
            draggableDrag?.Invoke();
            handler.OnOverSocketDrag(this, zoneEventData, draggableEventData);
        }
    }

    public override void OnDraggableDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        using PooledList<SocketHandlerBase> handlers = HandlersToTell(draggableEventData.draggable);
        foreach (SocketHandlerBase handler in handlers.List)
        {
            if (TryToReceiveDropped(handler, zoneEventData, draggableEventData)) return;
        }
        LogRefusal(zoneEventData, draggableEventData);
    }

    /// <summary>Takes an item that a finger has let go, if the socket would have it, and tells the listeners of the drop.</summary>
    /// <returns>Whether the socket has taken the item.</returns>
    internal bool TryToReceiveDropped(
        SocketHandlerBase item, ZoneEventData? zoneEventData = null, DraggableEventData? draggableEventData = null)
    {
        if (!TryToReceive(item, zoneEventData, draggableEventData)) return false;
        Debug.LogFramework($"Socket {Name} received {item.Name}.");
        draggableDrop?.Invoke();
        return true;
    }

    private void EndHover(SocketHandlerBase handler, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable item = draggableEventData.draggable;
        if (!draggables.Contains(item)) return;
        base.OnDraggableExit(zoneEventData, draggableEventData);
        draggableExit?.Invoke();
        SendEnterExitTarget?.Invoke(item.Transform);
        handler.OnOverSocketExit(this, zoneEventData, draggableEventData);
        draggables.Remove(item);
    }

    /// <summary>Finds the handlers of an item, or none while the socket is switched off.</summary>
    private PooledList<SocketHandlerBase> HandlersToTell(Draggable item)
    {
        var handlers = new PooledList<SocketHandlerBase>();
        if (IsEnabled) item.GetComponents(handlers.List);
        return handlers;
    }
}

namespace Framework.Core.Sockets;

// An item is carried over its zone. Only one that it would take counts as hovering.
public partial class Socket
{
    public override void OnDraggableEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable item = draggableEventData.draggable;
        using Scratch<SocketHandlerBase> handlers = HandlersToTell(item);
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
        // Also if it was switched off meanwhile: whatever the hovering has begun must end.
        using var handlers = new Scratch<SocketHandlerBase>();
        draggableEventData.draggable.GetComponents(handlers.List);
        foreach (SocketHandlerBase handler in handlers.List) EndHover(handler, zoneEventData, draggableEventData);
    }

    // The answer may change under a resting finger: a lid opens, another finger fills the last place.
    public override void OnDraggableStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        Draggable item = draggableEventData.draggable;
        using Scratch<SocketHandlerBase> handlers = HandlersToTell(item);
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
        using Scratch<SocketHandlerBase> handlers = HandlersToTell(item);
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
        using Scratch<SocketHandlerBase> handlers = HandlersToTell(draggableEventData.draggable);
        foreach (SocketHandlerBase handler in handlers.List)
        {
            if (TryToTake(handler, zoneEventData, draggableEventData)) return;
        }
        LogRefusal(zoneEventData, draggableEventData);
    }

    /// <summary>A finger has let the item go, and means it for this.</summary>
    internal bool TryToTake(SocketHandlerBase item, ZoneEventData? zoneEventData = null, DraggableEventData? draggableEventData = null)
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

    /// <summary>The item's handlers; none while the socket is switched off.</summary>
    private Scratch<SocketHandlerBase> HandlersToTell(Draggable item)
    {
        var handlers = new Scratch<SocketHandlerBase>();
        if (IsEnabled) item.GetComponents(handlers.List);
        return handlers;
    }
}

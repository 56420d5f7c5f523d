namespace Framework.Extensions;

/// <summary>
/// Decides which items go into a bag, and turns them there. It also shows when the bag is full, and keeps the bag out of bins while
/// something is in it that no bin takes.
/// </summary>
public class BagSocketBehaviour : IBagSocketBehaviour
{
    protected readonly Socket _socket;
    protected readonly Bag _bag;

    public BagSocketBehaviour(Socket socket, Bag bag)
    {
        _socket = socket;
        _bag = bag;
        if (socket.Count > 0) SetTrashcanSocketTagStatus(); // for the items that the bag was built with
    }

    public virtual void AddEventListeners()
    {
        _socket.shouldReceiveSocketHandler += Socket_ShouldReceiveInterogation;
        _socket.onReceivingHandlerBase += Socket_OnReceiving;
        _socket.onReceivedHandlerBase += Socket_OnReceived;
        _socket.onRemovedHandlerBase += Socket_OnRemoved;
        _socket.zone?.onDraggableDrop += Zone_OnDraggableDropped;
    }

    public virtual void RemoveEventListeners()
    {
        _socket.shouldReceiveSocketHandler -= Socket_ShouldReceiveInterogation;
        _socket.onReceivingHandlerBase -= Socket_OnReceiving;
        _socket.onReceivedHandlerBase -= Socket_OnReceived;
        _socket.onRemovedHandlerBase -= Socket_OnRemoved;
        _socket.zone?.onDraggableDrop -= Zone_OnDraggableDropped;
    }

    /// <summary>Returns whether an item may come into the bag. An item that code puts in may be of any size.</summary>
    public virtual bool Socket_ShouldReceiveInterogation(
        SocketHandlerBase handler, ZoneEventData? zoneData, DraggableEventData? dragData)
    {
        if (!_bag.IsOpen) return false;
        if (zoneData is null) return true; // code puts the item in
        if (_bag.TakesAnySize) return true;
        Collider2D? opening = SocketPositionHandler.GetReceivingCollider(_socket, zoneData);
        return opening == null || _bag.CheckForSize(opening.Bounds.Size.XY(), handler.CalculateBoundsFromRenderers().Size);
    }

    /// <summary>Makes the items in the bag hop, if the bag has refused one because it is full.</summary>
    public virtual void Zone_OnDraggableDropped(ZoneEventData zoneData, DraggableEventData dragData)
    {
        bool neverTakesAnything = _socket.maxAcceptedItems == 0;
        bool hasNoRoom = neverTakesAnything || _socket.IsFull;
        bool hasTakenItem = _socket.HasElement(dragData.draggable.GetComponent<SocketHandlerBase>()); // the socket hears of the drop first
        if (!hasNoRoom || hasTakenItem) return;
        _bag.DoLocalJumpAnimation();
        _bag.Play(_bag.fullAudio);
    }

    public virtual void Socket_OnReceiving(SocketBase socket, SocketHandlerBase handler, ReceiveData receiveData) =>
        DiscardItems(_socket);

    public virtual void Socket_OnReceived(SocketBase socket, SocketHandlerBase handler)
    {
        // An item that was thrown away and comes back into the bag has the angle with which it lay there at first.
        bool comesBack = handler.GetComponent<Draggable>() is { IsRespawning: true };
        Rect box = handler.CalculateBoundsFromRenderers(); // its x and y are its middle
        if (!comesBack && _bag.TurnsItemOf(box.Size)) _bag.TurnByQuarter(handler.Transform, new Vector2(box.X, box.Y), box.Size);
        SetTrashcanSocketTagStatus();
    }

    public virtual void Socket_OnRemoved(SocketBase socket, SocketHandlerBase handler)
    {
        _bag.StopMoving(handler.Transform);
        SetTrashcanSocketTagStatus();
    }

    /// <summary>Makes a bag that is in a socket fall out, if the socket has one of <see cref="Bag.socketTagsToDiscard"/>.</summary>
    public void DiscardItems(Socket socket)
    {
        if (!socket.HasTag(_bag.socketTagsToDiscard)) return;
        Bag? innerBag = socket.GetComponentBelow<Bag>();
        innerBag?.GetComponent<DraggableSocketHandler>()?.DiscardFromCurrentSocket(drop: true);
    }

    /// <summary>Makes the bag fit into bins only while each item in it does.</summary>
    public void SetTrashcanSocketTagStatus()
    {
        SocketTag? bin = SocketTagValues.SANITARY_TRASHCAN;
        bool mayBeBinned = _socket.Elements.All(held => held == null || held.HasTag(bin) is not null);
        foreach (SocketHandlerTagData entry in _bag.GetComponent<DraggableSocketHandler>()?.tagData ?? [])
        {
            if (SocketTag.Matches(entry?.tag, bin)) entry!.enabled = mayBeBinned;
        }
    }
}

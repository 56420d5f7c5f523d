namespace Framework.Extensions;

/// <summary>
/// Decides what goes into a bag, turns items upright in it, makes them hop when the bag is full, and keeps the bag out of bins while it
/// holds something that must not be thrown away.
/// </summary>
public class BagSocketBehaviour : IBagSocketBehaviour
{
    protected readonly Socket _socket;
    protected readonly Bag _bag;

    public BagSocketBehaviour(Socket socket, Bag bag)
    {
        _socket = socket;
        _bag = bag;
        AddEventListeners();
        if (socket != null && socket.Count > 0) SetTrashcanSocketTagStatus(); // for the items that the bag was built with
    }

    public virtual void AddEventListeners()
    {
        if (_socket == null) return;
        _socket.shouldReceiveSocketHandler += Socket_ShouldReceiveInterogation;
        _socket.onReceivingHandlerBase += Socket_OnReceiving;
        _socket.onReceivedHandlerBase += Socket_OnReceived;
        _socket.onRemovedHandlerBase += Socket_OnRemoved;
        _socket.zone?.onDraggableDrop += Zone_OnDraggableDropped;
    }

    public virtual void RemoveEventListeners()
    {
        if (_socket == null) return;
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
        if (!Maths.Approximately(_bag.shrinkFactor, 0) || zoneData is null) return true;
        Collider2D? opening = SocketPositionHandler.GetReceivingCollider(_socket, zoneData);
        return opening == null || _bag.CheckForSize(opening.Bounds.Size.XY(), SizeOf(handler));
    }

    /// <summary>Shows that the bag is full, if it has refused an item for that reason.</summary>
    public virtual void Zone_OnDraggableDropped(ZoneEventData zoneData, DraggableEventData dragData)
    {
        bool hasRoom = _socket.maxAcceptedItems != 0 && !_socket.IsFull;
        bool isTaken = _socket.HasElement(dragData.draggable.GetComponent<SocketHandlerBase>()); // the socket was told of the drop before
        if (hasRoom || isTaken) return;
        _bag.DoLocalJumpAnimation();
        _bag.Play(_bag.fullAudio);
    }

    public virtual void Socket_OnReceiving(SocketBase socket, SocketHandlerBase handler, ReceiveData receiveData) =>
        DiscardItems(_socket);

    public virtual void Socket_OnReceived(SocketBase socket, SocketHandlerBase handler)
    {
        bool isBackAsPacked = handler.GetComponent<Draggable>() is { IsRespawning: true };
        Rect box = handler.CalculateBoundsFromRenderers(); // its x and y are its middle
        if (!isBackAsPacked && _bag.TurnsUpright(box.Size)) _bag.TurnUpright(handler.Transform, new Vector2(box.X, box.Y), box.Size);
        SetTrashcanSocketTagStatus();
    }

    public virtual void Socket_OnRemoved(SocketBase socket, SocketHandlerBase handler)
    {
        _bag.StopMoving(handler.Transform);
        SetTrashcanSocketTagStatus();
    }

    /// <summary>Drops a bag that is in this one, if the socket's tags ask for that.</summary>
    public void DiscardItems(Socket socket)
    {
        if (socket.HasTag(_bag.socketTagsToDiscard))
            socket.GetComponentBelow<Bag>()?.GetComponent<DraggableSocketHandler>()?.DiscardFromCurrentSocket(drop: true);
    }

    /// <summary>Lets bins take the bag only while they would take each item in it.</summary>
    public void SetTrashcanSocketTagStatus()
    {
        SocketTag? bin = SocketTagValues.SANITARY_TRASHCAN;
        bool mayBeBinned = _socket.Elements.All(held => held == null || held.HasTag(bin) is not null);
        foreach (SocketHandlerTagData entry in _bag.GetComponent<DraggableSocketHandler>()?.tagData ?? [])
        {
            if (SocketTag.Matches(entry?.tag, bin)) entry!.enabled = mayBeBinned;
        }
    }

    private static Vector2 SizeOf(SocketHandlerBase thing) => thing.CalculateBoundsFromRenderers().Size;
}

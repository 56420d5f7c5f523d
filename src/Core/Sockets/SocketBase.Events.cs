namespace Framework.Core.Sockets;

// The events by which components learn what happens to a socket. Content wires the saved events in SocketBase.cs, which tell of the same
// moments.
//
//   moment                                              for components            for content
//   a finger holds an item over the socket              onEnteringOverSocket …    draggableEnter …
//   the socket is asked to take the item                onBeforeRecevingTry
//   it takes the item, which has yet to move there      onReceivingHandlerBase    handlerReceiving
//   it has taken or refused the item                    onAfterRecevingTry
//   it has taken the item from a finger                                           draggableDrop
//   the item has come to rest in the socket             onReceivedHandlerBase     handlerReceived
//   the item has left the socket                        onRemovedHandlerBase      handlerRemoved
//
// An item mostly glides to its place, and comes to rest some frames after the socket has taken it. If it doesn't glide, both happen at
// once. The misspelt names ("Receving", "Onfter") are kept as they are.
public abstract partial class SocketBase
{
    public delegate void SocketHandlerBaseDelegate(SocketBase socket, SocketHandlerBase item);

    public delegate void SocketReceivingHandlerBaseDelegate(SocketBase socket, SocketHandlerBase item, ReceiveData receiveData);

    public delegate void SocketHandlerFullEventDelegate(
        SocketBase socket, SocketHandlerBase item, ZoneEventData over, DraggableEventData drag);

    // A finger carries an item over the socket, which would take it. "Staying" is raised in each frame, and "dragging" when the finger
    // moves.
    public event SocketHandlerFullEventDelegate? onEnteringOverSocket;
    public event SocketHandlerFullEventDelegate? onExitingFromSocket;
    public event SocketHandlerFullEventDelegate? onStayingOverSocket;
    public event SocketHandlerFullEventDelegate? onDraggingOverSocket;

    /// <summary>The socket is about to decide whether it takes an item.</summary>
    public event SocketHandlerBaseDelegate? onBeforeRecevingTry;

    /// <summary>
    /// The socket has taken or refused an item. This is not raised for a tool that only works over the socket, as a hair dryer over a head.
    /// </summary>
    public event SocketHandlerBaseDelegate? onAfterRecevingTry;

    /// <summary>The socket has taken an item, which is not among its elements yet, and has yet to move there.</summary>
    public event SocketReceivingHandlerBaseDelegate? onReceivingHandlerBase;

    /// <summary>An item has come to rest in the socket.</summary>
    public event SocketHandlerBaseDelegate? onReceivedHandlerBase;

    /// <summary>An item has left the socket.</summary>
    public event SocketHandlerBaseDelegate? onRemovedHandlerBase;

    public event Action<SocketBase>? OnEnabled;
    public event Action<SocketBase>? OnDisabled;

    // The zone calls these five for each item that a finger carries over it.
    public virtual void OnDraggableEnter(ZoneEventData over, DraggableEventData drag) =>
        Raise(onEnteringOverSocket, over, drag);

    public virtual void OnDraggableExit(ZoneEventData over, DraggableEventData drag) =>
        Raise(onExitingFromSocket, over, drag);

    public virtual void OnDraggableStay(ZoneEventData over, DraggableEventData drag) =>
        Raise(onStayingOverSocket, over, drag);

    public virtual void OnDraggableDrag(ZoneEventData over, DraggableEventData drag) =>
        Raise(onDraggingOverSocket, over, drag);

    public abstract void OnDraggableDrop(ZoneEventData over, DraggableEventData drag);

    protected virtual void OnBeforeRecevingTry(SocketHandlerBase handler) => onBeforeRecevingTry?.Invoke(this, handler);

    protected virtual void OnfterRecevingTry(SocketHandlerBase handler) => onAfterRecevingTry?.Invoke(this, handler);

    protected virtual void OnReceivingHandlerBase(SocketHandlerBase handler, ReceiveData data) =>
        onReceivingHandlerBase?.Invoke(this, handler, data);

    protected virtual void OnReceivedHandlerBase(SocketHandlerBase handler) => onReceivedHandlerBase?.Invoke(this, handler);

    protected virtual void OnRemovedHandlerBase(SocketHandlerBase handler) => onRemovedHandlerBase?.Invoke(this, handler);

    private void Raise(SocketHandlerFullEventDelegate? hoverEvent, ZoneEventData over, DraggableEventData drag) =>
        hoverEvent?.Invoke(this, drag.draggable.GetComponent<SocketHandlerBase>()!, over, drag);
}

namespace Framework.Extensions;

/// <summary>
/// Answers the socket in a <see cref="Bag"/>, which takes and holds the items. A subclass of the bag may use an implementation of its own.
/// </summary>
public interface IBagSocketBehaviour
{
    /// <summary>Begins to listen to the socket and to its zone.</summary>
    void AddEventListeners();

    void RemoveEventListeners();

    /// <summary>Returns whether an item may come into the bag.</summary>
    /// <param name="zoneData">What the item touches, or null if code puts it in.</param>
    bool Socket_ShouldReceiveInterogation(SocketHandlerBase handler, ZoneEventData? zoneData, DraggableEventData? dragData);

    /// <summary>A finger has let an item go over the bag, whether the socket has taken it or not.</summary>
    void Zone_OnDraggableDropped(ZoneEventData zoneData, DraggableEventData dragData);

    /// <summary>The socket has taken an item, which has yet to move there.</summary>
    void Socket_OnReceiving(SocketBase socket, SocketHandlerBase handler, ReceiveData receiveData);

    /// <summary>An item has come to rest in the socket.</summary>
    void Socket_OnReceived(SocketBase socket, SocketHandlerBase handler);

    /// <summary>An item has left the socket.</summary>
    void Socket_OnRemoved(SocketBase socket, SocketHandlerBase handler);
}

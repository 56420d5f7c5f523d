namespace Framework.Extensions;

/// <summary>
/// Answers the socket in a <see cref="Bag"/>, which takes and holds the items. Bags use a <see cref="BagSocketBehaviour"/>, unless a
/// subclass of <see cref="Bag"/> creates another. For an item that a finger lets go over the bag, and that glides into it, the methods are
/// called in the order in which they stand here.
/// </summary>
public interface IBagSocketBehaviour
{
    /// <summary>Begins to listen to the socket and to its zone. The bag calls this when it starts.</summary>
    void AddEventListeners();

    /// <summary>Stops listening. The bag calls this when it is destroyed.</summary>
    void RemoveEventListeners();

    /// <summary>Returns whether an item may come into the bag.</summary>
    /// <param name="zoneData">What the item touches, or null if code puts it in.</param>
    /// <param name="dragData">Which finger brings the item, or null if code puts it in.</param>
    bool Socket_ShouldReceiveInterogation(SocketHandlerBase handler, ZoneEventData? zoneData, DraggableEventData? dragData);

    /// <summary>Called when the socket has taken an item, which has yet to move there.</summary>
    void Socket_OnReceiving(SocketBase socket, SocketHandlerBase handler, ReceiveData receiveData);

    /// <summary>Called when a finger has let an item go over the bag, even if the socket has refused the item.</summary>
    void Zone_OnDraggableDropped(ZoneEventData zoneData, DraggableEventData dragData);

    /// <summary>Called when an item has come to rest in the socket.</summary>
    void Socket_OnReceived(SocketBase socket, SocketHandlerBase handler);

    /// <summary>Called when an item has left the socket.</summary>
    void Socket_OnRemoved(SocketBase socket, SocketHandlerBase handler);
}

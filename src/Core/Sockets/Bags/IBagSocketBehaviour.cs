namespace Framework.Extensions;

/// <summary>Answers what happens in the socket of a bag. A bag of a special kind may have its own way to do so.</summary>
public interface IBagSocketBehaviour
{
    void AddEventListeners();

    void RemoveEventListeners();

    bool Socket_ShouldReceiveInterogation(SocketHandlerBase handler, ZoneEventData? zoneData, DraggableEventData? dragData);

    void Zone_OnDraggableDropped(ZoneEventData zoneData, DraggableEventData dragData);

    void Socket_OnReceiving(SocketBase socket, SocketHandlerBase handler, ReceiveData receiveData);

    void Socket_OnReceived(SocketBase socket, SocketHandlerBase handler);

    void Socket_OnRemoved(SocketBase socket, SocketHandlerBase handler);
}

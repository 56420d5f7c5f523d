namespace Framework.Extensions;

/// <summary>How a bag answers its socket; a special bag may bring its own.</summary>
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

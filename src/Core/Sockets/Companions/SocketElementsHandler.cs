using static Framework.Extensions.SocketElementsHandlerModule.EffectType;

namespace Framework.Extensions;

/// <summary>
/// Empties or hides the sockets of whatever comes into the socket beside this. Whoever gets into a car, for example, drops what is in their
/// hand at the door, and whoever lies down on a tanning bed has no hat on meanwhile.
/// </summary>
[Saved]
public class SocketElementsHandler : Behaviour
{
    public ContextType context; // when this happens
    public SocketTag[] activatingTags = []; // this happens only to items that fit into a socket with one of these tags
    public SocketElementsHandlerModule[] modules = []; // what happens to an item's sockets; for each, the first that fits it

    private readonly AffectedModules affectedModules = []; // what has happened to which of the items' sockets
    private RoomManager? _roomManager;
    private Socket? _socket;

    public enum ContextType { OnEnter = 0, OnReceiving = 1, OnReceived = 2 }

    protected override void WhenCreated()
    {
        if (!this.GetComponent(out _socket))
        {
            Debug.LogError($"{GetType().Name} needs to be put next to a Socket to function: {Name}!", GameObject);
            IsEnabled = false;
            return;
        }
        _socket.onEnteringOverSocket += Socket_OnEntering;
        _socket.onExitingFromSocket += Socket_OnExiting;
        _socket.onReceivingHandlerBase += Socket_OnReceiving;
        _socket.onReceivedHandlerBase += Socket_OnReceived;
        _socket.onRemovedHandlerBase += Socket_OnRemoved;
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _roomManager?.OnSimpleUnfocusFocus += ApplyToHeldItems;
    }

    protected override void Start() => ApplyToHeldItems();

    protected override void WhenDestroyed()
    {
        if (_socket is null) return;
        _socket.onEnteringOverSocket -= Socket_OnEntering;
        _socket.onExitingFromSocket -= Socket_OnExiting;
        _socket.onReceivingHandlerBase -= Socket_OnReceiving;
        _socket.onReceivedHandlerBase -= Socket_OnReceived;
        _socket.onRemovedHandlerBase -= Socket_OnRemoved;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnSimpleUnfocusFocus -= ApplyToHeldItems;
    }

    private void Socket_OnEntering(SocketBase socket, SocketHandlerBase item, ZoneEventData zoneData, DraggableEventData dragData)
    {
        if (context == ContextType.OnEnter) Apply(item);
    }

    private void Socket_OnExiting(SocketBase socket, SocketHandlerBase item, ZoneEventData zoneData, DraggableEventData dragData)
    {
        if (context == ContextType.OnEnter) Undo(item);
    }

    private void Socket_OnReceiving(SocketBase socket, SocketHandlerBase item, ReceiveData receiveData)
    {
        if (context == ContextType.OnReceiving) Apply(item);
    }

    private void Socket_OnReceived(SocketBase socket, SocketHandlerBase item)
    {
        if (context == ContextType.OnReceived) Apply(item);
    }

    private void Socket_OnRemoved(SocketBase socket, SocketHandlerBase item)
    {
        if (context is ContextType.OnReceiving or ContextType.OnReceived) Undo(item);
    }

    // Which sockets are affected is not saved. So the room is saved with all of them as they were before.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (!IsEnabled || _socket == null) return;
        foreach ((Socket inner, SocketElementsHandlerModule module) in affectedModules.ToList())
        {
            if (inner != null) module.Revert(inner);
        }
    }

    private void ApplyToHeldItems()
    {
        foreach (SocketHandlerBase item in _socket?.Elements.ToList() ?? []) Apply(item, includeInactive: true);
    }

    private void Apply(SocketHandlerBase item, bool includeInactive = false)
    {
        foreach (Socket inner in SocketsOf(item, includeInactive))
        {
            if (!inner.IsEnabled) continue; // a hand in a boxing glove is off, and must not be switched on when its owner leaves
            if (modules?.FirstOrDefault(module => module?.HasValidTags(inner) ?? false) is not { } fitting) continue;
            if (fitting.effectType == Discard && ToysOnSeats.PassToOtherHand(inner, _socket!)) continue;
            fitting.Execute(inner);
            affectedModules[inner] = fitting;
        }
    }

    // Inactive sockets count too. A hat that is hidden now may have a socket of its own, which was switched off.
    private void Undo(SocketHandlerBase item)
    {
        foreach (Socket inner in SocketsOf(item, includeInactive: true))
        {
            if (affectedModules.Remove(inner, out SocketElementsHandlerModule? module)) module.Revert(inner);
        }
    }

    private IEnumerable<Socket> SocketsOf(SocketHandlerBase item, bool includeInactive) =>
        IsEnabled && item != null && item.HasTag(activatingTags) is not null
            ? item.GetComponentsBelow<Socket>(includeInactive: includeInactive).Where(inner => inner != _socket)
            : [];

    private sealed class AffectedModules : Dictionary<Socket, SocketElementsHandlerModule>;
}

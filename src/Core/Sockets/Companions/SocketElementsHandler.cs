using static Framework.Extensions.SocketElementsHandlerModule.EffectType;

namespace Framework.Extensions;

/// <summary>
/// Empties the sockets of items that come into the socket on this object, or hides what is in them. Whoever gets into a car, for example,
/// drops what is in their hand, and the hat of somebody who lies on a tanning bed is hidden. When an item leaves, its sockets are as
/// before.
/// </summary>
[Saved]
public class SocketElementsHandler : Behaviour
{
    public ContextType context; // the moment when an item's sockets are emptied or hidden
    public SocketTag[] activatingTags = []; // only items that fit into a socket with one of these tags are affected
    public SocketElementsHandlerModule[] modules = []; // what is done to which sockets; if several fit a socket, the first one counts

    private readonly Dictionary<Socket, SocketElementsHandlerModule> _affected = []; // the item's sockets, and what was done to each
    private RoomManager? _roomManager;
    private Socket? _socket;

    /// <summary>For how long an item's sockets are affected.</summary>
    public enum ContextType
    {
        /// <summary>While a finger holds the item over the socket.</summary>
        OnEnter = 0,

        /// <summary>From when the socket takes the item until the item leaves.</summary>
        OnReceiving = 1,

        /// <summary>From when the item has come to rest in the socket until it leaves.</summary>
        OnReceived = 2,
    }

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

    // Which sockets are affected is not saved. So the room is saved with all sockets as they were before. They are affected again by Start
    // at the next visit, or by OnSimpleUnfocusFocus if the child plays on in this room. They stay noted in _affected. So if an item leaves
    // in between, its sockets are reverted a second time, which changes nothing.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (!IsEnabled || _socket == null) return;
        foreach ((Socket inner, SocketElementsHandlerModule module) in _affected.ToList())
        {
            if (inner != null) module.Revert(inner);
        }
    }

    /// <summary>Empties or hides the sockets of all items that are in the socket now.</summary>
    private void ApplyToHeldItems()
    {
        foreach (SocketHandlerBase item in _socket?.Elements.ToList() ?? []) Apply(item, includeInactive: true);
    }

    /// <summary>Empties or hides the sockets of an item, as the modules say.</summary>
    private void Apply(SocketHandlerBase item, bool includeInactive = false)
    {
        foreach (Socket inner in SocketsOf(item, includeInactive))
        {
            // A hand in a boxing glove is switched off, for example. It must not be switched on when its owner leaves.
            if (!inner.IsEnabled) continue;

            if (modules.FirstOrDefault(module => module.HasValidTags(inner)) is not { } module) continue;
            bool isHandThatKeepsToy = module.effectType == Discard && ToysOnSeats.PassToOtherHand(inner, _socket!);
            if (isHandThatKeepsToy) continue;
            module.Execute(inner);
            _affected[inner] = module;
        }
    }

    /// <summary>Gives an item's sockets back what <see cref="Apply"/> has hidden, and lets them take items again.</summary>
    private void Undo(SocketHandlerBase item)
    {
        // Also inactive ones: a hat that is hidden now may have a socket of its own, which was switched off.
        foreach (Socket inner in SocketsOf(item, includeInactive: true))
        {
            if (_affected.Remove(inner, out SocketElementsHandlerModule? module)) module.Revert(inner);
        }
    }

    /// <summary>Finds the sockets on an item and on all that it carries. There are none if the item isn't to be affected.</summary>
    private IEnumerable<Socket> SocketsOf(SocketHandlerBase item, bool includeInactive)
    {
        if (!IsEnabled || item == null || item.HasTag(activatingTags) is null) return [];
        return item.GetComponentsBelow<Socket>(includeInactive: includeInactive).Where(inner => inner != _socket);
    }
}

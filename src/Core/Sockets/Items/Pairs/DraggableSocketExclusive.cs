using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Keeps an item, such as a badge, out of sockets that hold enough items of its kind. It can also make an item leave each socket at once,
/// as a stamp does that only touches the paper.
/// </summary>
[Saved]
public class DraggableSocketExclusive : Behaviour
{
    public FrameworkEventTransform Received = new();
    public FrameworkEventTransform Removed = new();
    public SocketTag[] socketTags = []; // the settings below are about sockets with one of these tags; all others take the item
    public KeyTag[] keyTags = []; // the kinds of the item
    public int limit = 1; // how many items of a kind a socket holds; below 0, there is no limit, and with 0 no socket at all takes the item
    public bool outOfSocket; // the item leaves a socket as soon as it has come into it
    public RawConditions.Block? conditions; // further conditions, about the item and the socket
    public int overridenSocketMax; // the socket's own maxAcceptedItems, while the item tries to get in without a limit

    private DraggableSocketHandler? handler;
    private bool _hasLiftedCapacity; // the socket has no maxAcceptedItems now

    public event Action<DraggableSocketExclusive, Socket>? onReceived;
    public event Action<DraggableSocketExclusive, Socket>? onRemoved;

    protected override void WhenCreated()
    {
        handler = GetComponent<DraggableSocketHandler>();
        if (handler is null)
        {
            Debug.LogError($"{GetType().Name} needs a DraggableSocketHandler in order to function on <b> {Name}</b>!", this);
            return;
        }
        handler.shouldBeReceivedBySocket += ShouldBeReceived;
        handler.onBeforeRecevingTry += BeforeReceivingTry;
        handler.onAfterRecevingTry += AfterReceivingTry;
        handler.onReceivedBySocket += AfterReceived;
        handler.onRemovedFromSocket += AfterRemoved;
    }

    protected override void WhenDestroyed()
    {
        if (handler is null) return;
        handler.shouldBeReceivedBySocket -= ShouldBeReceived;
        handler.onBeforeRecevingTry -= BeforeReceivingTry;
        handler.onAfterRecevingTry -= AfterReceivingTry;
        handler.onReceivedBySocket -= AfterReceived;
        handler.onRemovedFromSocket -= AfterRemoved;
    }

    public bool ShouldBeReceived(SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData)
    {
        if (limit == 0) return false;
        if (limit < 0 || socket is not Socket tagged || !tagged.HasTag(socketTags)) return true;
        return CheckForExclusives(socket) < limit && (conditions?.Check(GameObject, socket.GameObject) ?? true);
    }

    /// <summary>Counts the other items in a socket that share a kind with this one.</summary>
    public int CheckForExclusives(SocketBase socket)
    {
        int count = 0;
        foreach (Transform child in socket.Transform.Children)
        {
            if (child == Transform) continue; // an item that was built in the socket is its child before the socket takes it
            if (child.GetComponent<DraggableSocketExclusive>() is { } other) count += CheckForKeyTags(other.keyTags);
        }
        return count;
    }

    /// <returns>1 if the item is of any of these kinds, or else 0.</returns>
    public int CheckForKeyTags(KeyTag[]? tags) => (keyTags ?? []).Any(own => tags?.Any(tag => tag == own) ?? false) ? 1 : 0;

    /// <summary>Returns whether the settings are about a socket.</summary>
    private bool AppliesTo(Socket socket) => IsActiveAndEnabled && socket.HasTag(socketTags);

    // An item that leaves at once goes into a full socket too. The socket gets its own capacity back in AfterReceivingTry, which isn't
    // called for an item that only hovers over the socket.
    private void BeforeReceivingTry(Socket socket)
    {
        _hasLiftedCapacity = outOfSocket && AppliesTo(socket) && !handler!.OnlyHoverAndDontReceive(socket);
        if (_hasLiftedCapacity)
        {
            overridenSocketMax = socket.maxAcceptedItems;
            socket.maxAcceptedItems = SocketBase.UNLIMITED;
        }
    }

    private void AfterReceivingTry(Socket socket)
    {
        if (_hasLiftedCapacity) socket.maxAcceptedItems = overridenSocketMax;
        _hasLiftedCapacity = false;
    }

    private void AfterReceived(Socket socket)
    {
        if (!AppliesTo(socket)) return;
        if (outOfSocket && socket.TryToRemove(handler, drop: false, supressWarnings: true))
            this.SetNullParent(); // a door that the item opens is hidden, and with it all its children
        onReceived?.Invoke(this, socket);
        Received?.Invoke(socket.Transform);
    }

    private void AfterRemoved(Socket socket)
    {
        if (!AppliesTo(socket)) return;
        onRemoved?.Invoke(this, socket);
        Removed?.Invoke(socket.Transform);
    }
}

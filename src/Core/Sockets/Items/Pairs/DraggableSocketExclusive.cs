using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Keeps an item, such as a badge, out of sockets that hold enough items of its kind. It can also make an item leave each socket at once:
/// a stamp only touches the paper.
/// </summary>
[Saved]
public class DraggableSocketExclusive : Behaviour
{
    private const int NO_SOCKET = 0; // for "limit"

    // Events for content, which are saved with the item. Their argument is the socket.
    public FrameworkEventTransform Received = new();
    public FrameworkEventTransform Removed = new();

    public SocketTag[] socketTags = []; // the other settings and the events are only about sockets with one of these tags
    public KeyTag[] keyTags = []; // the kinds of the item

    // Which sockets may take the item:
    //   above 0   A socket with one of the socketTags may if it holds fewer other items of this kind, and if the conditions hold. Sockets
    //             without such a tag may always.
    //   0         None may, whatever its tags are.
    //   below 0   All may, and the conditions don't matter.
    public int limit = 1;

    public bool outOfSocket; // the item leaves a socket as soon as it has come into it
    public RawConditions.Block? conditions; // about the item and the socket: see "limit"
    public int overridenSocketMax; // the socket's own maxAcceptedItems, while _hasLiftedCapacity is true

    private DraggableSocketHandler? handler;
    private bool _hasLiftedCapacity; // the socket takes any number of items for a moment, so that the item can touch it

    // The same events for components.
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

    /// <summary>Returns whether a socket may take the item. This is asked even while the component is switched off.</summary>
    public bool ShouldBeReceived(SocketBase socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData)
    {
        if (limit == NO_SOCKET) return false;
        bool isLimited = limit > 0 && socket is Socket tagged && tagged.HasTag(socketTags);
        if (!isLimited) return true;
        return CheckForExclusives(socket) < limit && (conditions?.Check(GameObject, socket.GameObject) ?? true);
    }

    /// <summary>Counts the other items in a socket that share a kind with this one.</summary>
    public int CheckForExclusives(SocketBase socket)
    {
        int count = 0;
        foreach (Transform child in socket.Transform.Children)
        {
            if (child == Transform) continue; // an item that was built in the socket is its child before the socket takes it
            if (child.GetComponent<DraggableSocketExclusive>() is { } other && CheckForKeyTags(other.keyTags)) count++;
        }
        return count;
    }

    /// <summary>Returns whether the item is of any of these kinds.</summary>
    public bool CheckForKeyTags(KeyTag[]? kinds) => (keyTags ?? []).Any(own => kinds?.Any(kind => kind == own) ?? false);

    /// <summary>Returns whether the component is switched on, and its settings are about a socket.</summary>
    private bool AppliesTo(Socket socket) => IsActiveAndEnabled && socket.HasTag(socketTags);

    // An item that leaves at once may touch a full socket too. So the socket has no limit until AfterReceivingTry, which isn't called for
    // an item that only hovers over the socket.
    private void BeforeReceivingTry(Socket socket)
    {
        _hasLiftedCapacity = outOfSocket && AppliesTo(socket) && !handler!.OnlyHoverAndDontReceive(socket);
        if (!_hasLiftedCapacity) return;
        overridenSocketMax = socket.maxAcceptedItems;
        socket.maxAcceptedItems = SocketBase.UNLIMITED;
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
            this.SetNullParent(); // a key may hide the door that it opens, and would vanish with it as the door's child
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

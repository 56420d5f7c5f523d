using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A badge of which a socket holds only so many, or a stamp that touches a socket and comes away again.</summary>
[Saved]
public class DraggableSocketExclusive : Behaviour
{
    public FrameworkEventTransform Received = new();
    public FrameworkEventTransform Removed = new();
    public SocketTag[] socketTags = []; // where the rules hold
    public KeyTag[] keyTags = []; // what it counts as
    public int limit = 1; // 0: no socket at all takes it; below 0: any number
    public bool outOfSocket;
    public RawConditions.Block? conditions;
    public int overridenSocketMax; // the socket's own capacity, during a touch

    private DraggableSocketHandler? handler;
    private bool _hasLiftedCapacity;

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

    /// <summary>How many others in the socket share an identity with it.</summary>
    public int CheckForExclusives(SocketBase socket)
    {
        int count = 0;
        foreach (Transform child in socket.Transform.Children)
        {
            // Authored in the socket, it is a child before it is received, and must not keep itself out.
            if (child != Transform && child.GetComponent<DraggableSocketExclusive>() is { } other)
                count += CheckForKeyTags(other.keyTags);
        }
        return count;
    }

    /// <returns>1 if it has any of them, else 0.</returns>
    public int CheckForKeyTags(KeyTag[]? tags) => (keyTags ?? []).Any(own => tags?.Any(tag => tag == own) ?? false) ? 1 : 0;

    private bool AppliesTo(Socket socket) => IsActiveAndEnabled && socket.HasTag(socketTags);

    // A try on a socket that it only hovers over has no end at which the capacity could be put back.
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
            this.SetNullParent(); // a door that it opens is hidden with all that hangs on it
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

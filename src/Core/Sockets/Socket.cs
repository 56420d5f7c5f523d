namespace Framework.Core.Sockets;

/// <summary>A place that takes dropped items which have one of its tags, and holds them until they are taken out.</summary>
[Saved, Order(START_ORDER)]
public partial class Socket : SocketBase
{
    // Sockets start before shelves and bags, which look at their start for the items that their sockets were built with.
    private const int START_ORDER = -1000;

    /// <summary>Returns whether the socket has any of the tags.</summary>
    public bool HasTag(SocketTag?[]? socketTags)
    {
        foreach (SocketTag? tag in socketTags ?? [])
        {
            if (HasTag(tag)) return true;
        }
        return false;
    }

    public bool HasTag(SocketTag? socketTag)
    {
        foreach (SocketTag tag in tags)
        {
            if (SocketTag.Matches(tag, socketTag)) return true;
        }
        return false;
    }

    /// <param name="socketTagName">The whole name of a tag or, without exact comparison, a part of it in lower case.</param>
    public bool HasTag(string? socketTagName, bool exactComparison) =>
        socketTagName is not null && Array.Exists(tags, tag => SocketTag.IsNamed(tag, socketTagName, exactComparison));

    public override bool CanHold(GameObject gameObject) =>
        gameObject.GetComponent(out SocketHandlerBase? handler) && CanReceive(handler, setting: ReceivingSetting.DisableTweens);

    public override bool IsHoldingMe(GameObject gameObject)
    {
        if (gameObject.GetComponent(out SocketHandlerBase? handler)) return HasElement(handler);
        Warn($"<b>{gameObject.Name}</b> missing Socket Handler Base. Can't check IsHoldingMe().");
        return false;
    }

    public override void HoldMe(GameObject gameObject) => HoldMe(gameObject, null);

    /// <param name="setting">If null, the item doesn't glide into the socket but is there at once.</param>
    public override void HoldMe(GameObject gameObject, ReceivingSetting? setting)
    {
        if (!IsActiveAndEnabled) return;
        if (gameObject.GetComponent(out SocketHandlerBase? handler))
            TryToReceive(handler, setting: setting ?? ReceivingSetting.DisableTweens);
        else
            Warn($"<b>{gameObject.Name}</b> missing Socket Handler Base. Can't HoldMe().");
    }

    /// <summary>Takes the items that were built as children of the socket's object. They are in place at once, without a sound.</summary>
    public void AddChildrenToElementsList()
    {
        foreach (DraggableSocketHandler handler in GetComponentsBelow<DraggableSocketHandler>(includeInactive: true))
        {
            if (handler == null || handler.Transform.Parent != Transform || HasElement(handler)) continue;
            TryToReceiveQuietly(handler);
        }
    }

    /// <summary>Takes an item that no finger brings. It is in place at once, without a sound.</summary>
    /// <returns>Whether the socket has taken the item.</returns>
    internal bool TryToReceiveQuietly(SocketHandlerBase handler)
    {
        float volume = receiveData.receiveVolume;
        receiveData.receiveVolume = 0;
        bool isTaken = TryToReceive(handler, setting: ReceivingSetting.DisableTweens);
        receiveData.receiveVolume = volume;
        return isTaken;
    }

    protected override void SetDefaults()
    {
        if (receiveData.snapTransform == null) receiveData.snapTransform = Transform;
        if (zone == null) zone = GetComponentAbove<Zone>(includeInactive: true);
    }

    protected override void WhenCreated()
    {
        // A save may hold null for these.
        tags ??= [];
        colliders ??= [];
        receiveData ??= new ReceiveData();

        DispatchRemovedEvents();
        AddZoneListeners();
    }

    protected override void Start() => TakeBuiltInItems();

    /// <summary>
    /// Takes the items that the socket was built with, unless it has them already. A socket does this in its first frame. Whoever empties
    /// or changes it before that calls this first.
    /// </summary>
    internal void TakeBuiltInItems()
    {
        if (!firstStart) return;
        firstStart = false; // before it receives them, as that calls this method again
        AddChildrenToElementsList();
    }

    /// <summary>Makes an inactive socket take its new children once it is active, during this visit to the room or a later one.</summary>
    internal void TakeChildrenOnceActive()
    {
        firstStart = true; // this is saved, so a later visit begins with taking them
        OnEnabled += TakeChildren;
    }

    private void TakeChildren(SocketBase socket)
    {
        OnEnabled -= TakeChildren;
        TakeBuiltInItems();
    }

    protected override void WhenDestroyed() => StopListeningToZone();

    /// <summary>Forgets the items that did not come back from the save, and announces once that something has left.</summary>
    private void DispatchRemovedEvents()
    {
        if (elements.RemoveAll(element => element == null) > 0) DispatchRemovedEvent(null);
    }

    private void AddZoneListeners()
    {
        if (zone == null) Warn($" No Zone found on <b>{Name}</b>!");
        ListenToZone();
    }

    private void Warn(string message) => Debug.LogWarning(GetType().Name + message, this);
}

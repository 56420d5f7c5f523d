namespace Framework.Core.Sockets;

/// <summary>
/// Takes items that are let go over its zone, and holds them until they are taken out. A socket is a place such as a hand, a seat, a hook
/// or the inside of a bag. An item is a thing with a <see cref="SocketHandlerBase"/>, and fits if it shares a tag with the socket.
/// </summary>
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

    /// <param name="socketTagName">
    /// The name of a tag or, without exact comparison, a part of the name. Write such a part in lower case.
    /// </param>
    public bool HasTag(string? socketTagName, bool exactComparison) =>
        socketTagName is not null && Array.Exists(tags, tag => SocketTag.IsNamed(tag, socketTagName, exactComparison));

    public override bool CanHold(GameObject gameObject) =>
        gameObject.GetComponent(out SocketHandlerBase? handler) && CanReceive(handler);

    public override bool IsHoldingMe(GameObject gameObject)
    {
        if (gameObject.GetComponent(out SocketHandlerBase? handler)) return HasElement(handler);
        Warn($"<b>{gameObject.Name}</b> missing Socket Handler Base. Can't check IsHoldingMe().");
        return false;
    }

    public override void HoldMe(GameObject gameObject) => HoldMe(gameObject, null);

    /// <summary>Takes an item, if the socket would have it and is switched on.</summary>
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
        // An item plays its sound when it arrives. Without a glide, it arrives while TryToReceive runs.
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

        ForgetLostItems();
        if (zone == null) Warn($" No Zone found on <b>{Name}</b>!");
        ListenToZone();
    }

    protected override void Start() => TakeBuiltInItems();

    /// <summary>
    /// Takes the items that were built as children of the socket, unless this has been done. A socket does it in its first frame. Code that
    /// empties or fills the socket before that frame must call this method first.
    /// </summary>
    internal void TakeBuiltInItems()
    {
        if (!firstStart) return;
        firstStart = false; // before the items come, because receiving an item calls this method again
        AddChildrenToElementsList();
    }

    /// <summary>Makes an inactive socket take its new children once it is active, during this visit to the room or a later one.</summary>
    internal void TakeChildrenOnceActive()
    {
        firstStart = true; // this is saved, so that the socket takes them at the next visit if it stays inactive during this one
        OnEnabled += TakeChildren;
    }

    private void TakeChildren(SocketBase enabled)
    {
        OnEnabled -= TakeChildren;
        TakeBuiltInItems();
    }

    protected override void WhenDestroyed() => StopListeningToZone();

    /// <summary>
    /// Takes items off the list that did not come back from the save. The listeners are told once, even if there are several.
    /// </summary>
    private void ForgetLostItems()
    {
        if (elements.RemoveAll(element => element == null) > 0) DispatchRemovedEvent(null);
    }

    private void Warn(string message) => Debug.LogWarning(GetType().Name + message, this);
}

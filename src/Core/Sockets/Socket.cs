namespace Framework.Core.Sockets;

/// <summary>A place that takes dropped items which have one of its tags, and holds them until they are taken out.</summary>
[Saved, Order(BEFORE_OTHERS)]
public partial class Socket : SocketBase
{
    // Shelves and bags look at what their sockets hold when they start: by then the authored items must be in.
    private const int BEFORE_OTHERS = -1000;

    /// <summary>Whether it has any of the tags.</summary>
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

    /// <param name="socketTagName">A whole name or, without exact comparison, a part of one in lower case.</param>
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

    /// <param name="setting">Without one, the item is in its place at once.</param>
    public override void HoldMe(GameObject gameObject, ReceivingSetting? setting)
    {
        if (!IsActiveAndEnabled) return;
        if (gameObject.GetComponent(out SocketHandlerBase? handler))
            TryToReceive(handler, setting: setting ?? ReceivingSetting.DisableTweens);
        else
            Warn($"<b>{gameObject.Name}</b> missing Socket Handler Base. Can't HoldMe().");
    }

    /// <summary>Takes, at once and quietly, the items that were authored directly under it.</summary>
    public void AddChildrenToElementsList()
    {
        foreach (DraggableSocketHandler handler in GetComponentsBelow<DraggableSocketHandler>(includeInactive: true))
        {
            if (handler == null || handler.Transform.Parent != Transform || HasElement(handler)) continue;
            TryToReceiveQuietly(handler);
        }
    }

    /// <summary>For what comes there without the child: it is in its place at once, and nobody hears it.</summary>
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
        // A file may hold none of these.
        tags ??= [];
        colliders ??= [];
        receiveData ??= new ReceiveData();

        DispatchRemovedEvents();
        AddZoneListeners();
    }

    protected override void Start() => ListWhatItWasBuiltWith();

    /// <summary>Once, at its first frame; or before that, if it is to be emptied or switched off.</summary>
    internal void ListWhatItWasBuiltWith()
    {
        if (!firstStart) return;
        firstStart = false; // first: it receives each of them
        AddChildrenToElementsList();
    }

    /// <summary>It was given something while it slept: it takes that in as soon as it wakes, here or at a later visit.</summary>
    internal void TakeInOnWaking()
    {
        firstStart = true;
        OnEnabled += TakeIn;
    }

    private void TakeIn(SocketBase awake)
    {
        OnEnabled -= TakeIn;
        ListWhatItWasBuiltWith();
    }

    protected override void WhenDestroyed() => StopListeningToZone();

    /// <summary>Forgets the items that did not come back from the save.</summary>
    private void DispatchRemovedEvents()
    {
        if (elements.RemoveAll(element => element == null) > 0) DispatchRemovedEvent(null);
    }

    private void AddZoneListeners()
    {
        if (zone == null) Warn($" No Zone found on <b>{Name}</b>!");
        ListenToZone();
    }

    private void Warn(string afterTypeName) => Debug.LogWarning(GetType().Name + afterTypeName, this);
}

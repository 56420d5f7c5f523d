namespace Framework.Actions;

/// <summary>What makes a thing's own action execute, and what makes it revert. The numbers are saved.</summary>
public enum TriggerType
{
    PointerDownUp = 0,
    TapToggle = 10,

    /// <summary>Every tap executes; nothing reverts.</summary>
    SimpleTap = 15,
    ZoneEnterExit = 20,
    SocketEnterExit = 30,

    /// <summary>From snapping to a socket's anchor until it leaves the socket's zone.</summary>
    SocketSnapUnsnap = 35,
    SocketReceiveRemove = 40,
}

/// <summary>An action on a thing that needs no wiring: what is done with the thing sets it off.</summary>
public abstract class DraggableActionBase : DraggableEventSubscriber
{
    [Saved] protected Transform? _target;
    public TriggerType triggerType;
    public SocketTag[] triggeringSocketTags = []; // empty: any socket
    public bool isOn;
    public bool isActivated; // only the save format asks for it
    public bool ignoreConditions;
    public bool updateOnStart = true;
    public RawConditions.Block? rawConditions; // of the thing and the zone or socket
    public FrameworkEventTransform SendDynamicTarget = new();

    private readonly HeldOver _over = new();

    /// <summary>If none was set: on the thing itself its first child, which is its picture; else its own transform.</summary>
    public Transform Target
    {
        get => _target = _target.OrNone() ?? (IsOnTheThingItself && Transform.ChildCount > 0 ? Transform.GetChild(0) : Transform);
        set => _target = value;
    }

    /// <summary>What the thing is held over, if that sets it off.</summary>
    protected Transform? Place => _over.Current;

    private bool HoversOnly => triggerType is TriggerType.ZoneEnterExit or TriggerType.SocketEnterExit;

    private bool IsOnTheThingItself => Owner != null && Owner.GameObject == GameObject;

    public virtual void Execute() => isOn = true;

    public virtual void Revert() => isOn = false;

    protected void ApplySavedState()
    {
        if (isOn) Execute();
        else Revert();
    }

    protected override void OnPointerDown(DownInputData inputData)
    {
        if (!IsEnabled || triggerType != TriggerType.PointerDownUp) return;
        isActivated = true;
        Execute();
    }

    protected override void OnPointerUp(UpInputData inputData)
    {
        if (!IsEnabled) return;
        isActivated = false;
        if (_over.End() || triggerType == TriggerType.PointerDownUp) Revert();
    }

    protected override void OnPointerTap(UpInputData inputData)
    {
        if (!IsEnabled) return;
        isActivated = false;
        if (triggerType == TriggerType.SimpleTap)
        {
            if (inputData.isTap) Execute();
            isOn = false;
        }
        else if (triggerType == TriggerType.TapToggle && inputData.isTap)
        {
            if (isOn) Revert();
            else Execute();
        }
    }

    protected override void OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Meet(zoneEventData.Zone?.Transform, counts: triggerType == TriggerType.ZoneEnterExit);

    protected override void OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Leave(zoneEventData.Zone?.Transform, counts: triggerType == TriggerType.ZoneEnterExit);

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        Meet(socket.Transform, counts: triggerType == TriggerType.SocketEnterExit && Fits(socket));

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        bool reverts = triggerType is TriggerType.SocketEnterExit or TriggerType.SocketSnapUnsnap;
        Leave(socket.Transform, counts: reverts && Fits(socket));
    }

    protected override void OnSocketReceived(Socket socket) =>
        Meet(socket.Transform, counts: triggerType == TriggerType.SocketReceiveRemove && Fits(socket));

    protected override void OnSocketRemove(Socket socket) =>
        Leave(socket.Transform, counts: triggerType == TriggerType.SocketReceiveRemove && Fits(socket));

    protected override void OnSnappedToSocket(Transform anchor)
    {
        if (anchor.GetComponent<Socket>() is { } socket && !Fits(socket)) return;
        Meet(anchor, counts: triggerType == TriggerType.SocketSnapUnsnap);
    }

    private void Meet(Transform? other, bool counts)
    {
        if (!IsEnabled || !counts || !ConditionsHold(other)) return;
        if (HoversOnly && other is not null) _over.Come(other);
        isActivated = true;
        SendDynamicTarget?.Invoke(other);
        Execute();
    }

    private void Leave(Transform? other, bool counts)
    {
        if (!IsEnabled) return;
        isActivated = false;
        if (!counts || !ConditionsHold(other)) return;
        if (other is not null) _over.Leave(other);
        if (_over.Current is not null) return;
        SendDynamicTarget?.Invoke(other);
        Revert();
    }

    private bool Fits(SocketBase socket) =>
        triggeringSocketTags is not { Length: > 0 } || (socket is Socket tagged && tagged.HasTag(triggeringSocketTags));

    private bool ConditionsHold(Transform? other) =>
        ignoreConditions || rawConditions is null || rawConditions.Check(Owner?.GameObject, other?.GameObject);
}

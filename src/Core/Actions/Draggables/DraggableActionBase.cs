namespace Framework.Actions;

/// <summary>What a child must do with a thing to execute its action, and what to revert it. The numbers are saved.</summary>
public enum TriggerType
{
    /// <summary>A finger that touches the thing executes the action, and reverts it by letting go.</summary>
    PointerDownUp = 0,

    /// <summary>One tap executes the action, and the next reverts it.</summary>
    TapToggle = 10,

    /// <summary>Every tap executes the action. Nothing reverts it.</summary>
    SimpleTap = 15,

    /// <summary>The thing is held over a zone, and leaves it.</summary>
    ZoneEnterExit = 20,

    /// <summary>The thing is held over a socket, and leaves it.</summary>
    SocketEnterExit = 30,

    /// <summary>The thing snaps to a socket while it is held, and then leaves the socket's zone.</summary>
    SocketSnapUnsnap = 35,

    /// <summary>The thing is put into a socket, and taken out.</summary>
    SocketReceiveRemove = 40,
}

/// <summary>
/// An action of a thing that can be carried, such as a cup that tilts over the sink. It needs no wiring: what a child does with the thing
/// executes and reverts it.
/// </summary>
public abstract class DraggableActionBase : DraggableEventSubscriber
{
    [Saved] protected Transform? _target;
    public TriggerType triggerType;
    public SocketTag[] triggeringSocketTags = []; // only sockets with one of these count; if empty, all sockets do
    public bool isOn; // whether the action has been executed and not reverted since
    public bool isActivated; // whether a trigger has executed the action, and nothing has ended that; saved, but nothing reads this
    public bool ignoreConditions; // whether rawConditions don't count
    public bool updateOnStart = true; // for some subclasses: do again what was done last before the room was saved
    public RawConditions.Block? rawConditions; // the source is the thing, and the target the zone or socket that it meets
    public FrameworkEventTransform SendDynamicTarget = new(); // raised with the zone or socket, before the action

    private readonly HeldOver _heldOver = new(); // the zones or sockets over which the thing is held, for triggers that ask for this

    /// <summary>
    /// What the action works on. If content has set no target, an action on the thing itself takes its first child, which is its picture.
    /// Any other action takes the object that it is on. This choice is kept, and saved.
    /// </summary>
    public Transform Target
    {
        get
        {
            if (_target == null) _target = IsOnTheThingItself && Transform.ChildCount > 0 ? Transform.GetChild(0) : Transform;
            return _target;
        }
        set => _target = value;
    }

    /// <summary>The zone or socket over which the thing is held, if that triggers the action.</summary>
    protected Transform? Place => _heldOver.Current;

    private bool IsTriggeredByHovering => triggerType is TriggerType.ZoneEnterExit or TriggerType.SocketEnterExit;

    private bool IsOnTheThingItself => Owner != null && Owner.GameObject == GameObject;

    public virtual void Execute() => isOn = true;

    public virtual void Revert() => isOn = false;

    /// <summary>Does again what was done last before the room was saved.</summary>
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

        // The thing has left each zone and socket by now. If one has vanished, or its conditions no longer held, that has reverted nothing.
        bool isRevertOwed = _heldOver.End();
        if (isRevertOwed || triggerType == TriggerType.PointerDownUp) Revert();
    }

    protected override void OnPointerTap(UpInputData inputData)
    {
        if (!IsEnabled) return;
        isActivated = false;
        if (triggerType == TriggerType.SimpleTap)
        {
            Execute();
            isOn = false; // though the effect may still run, because no revert follows
        }
        else if (triggerType == TriggerType.TapToggle)
        {
            if (isOn) Revert();
            else Execute();
        }
    }

    protected override void OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (triggerType == TriggerType.ZoneEnterExit) ExecuteAt(zoneEventData.Zone?.Transform);
    }

    protected override void OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Leave(zoneEventData.Zone?.Transform, isTrigger: triggerType == TriggerType.ZoneEnterExit);

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (triggerType == TriggerType.SocketEnterExit && HasTriggeringTag(socket)) ExecuteAt(socket.Transform);
    }

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        bool endsByLeaving = triggerType is TriggerType.SocketEnterExit or TriggerType.SocketSnapUnsnap;
        Leave(socket.Transform, isTrigger: endsByLeaving && HasTriggeringTag(socket));
    }

    protected override void OnSocketReceived(Socket socket)
    {
        if (triggerType == TriggerType.SocketReceiveRemove && HasTriggeringTag(socket)) ExecuteAt(socket.Transform);
    }

    protected override void OnSocketRemove(Socket socket) =>
        Leave(socket.Transform, isTrigger: triggerType == TriggerType.SocketReceiveRemove && HasTriggeringTag(socket));

    protected override void OnSnappedToSocket(Transform anchor)
    {
        if (triggerType != TriggerType.SocketSnapUnsnap) return;
        bool isWrongSocket = anchor.GetComponent<Socket>() is { } socket && !HasTriggeringTag(socket);
        if (!isWrongSocket) ExecuteAt(anchor); // a thing can also snap to a part of a socket, which has no tags
    }

    /// <summary>Executes the action because the thing has come to a zone or socket, if the conditions hold for both.</summary>
    private void ExecuteAt(Transform? other)
    {
        if (!IsEnabled || !ConditionsHold(other)) return;
        if (IsTriggeredByHovering && other is not null) _heldOver.Enter(other);
        isActivated = true;
        SendDynamicTarget?.Invoke(other);
        Execute();
    }

    /// <summary>Reverts the action because the thing has left a zone or socket, unless it is still held over another.</summary>
    /// <param name="isTrigger">Whether leaving this zone or socket reverts the action.</param>
    private void Leave(Transform? other, bool isTrigger)
    {
        if (!IsEnabled) return;
        isActivated = false;
        if (!isTrigger || !ConditionsHold(other)) return;
        if (other is not null) _heldOver.Exit(other);
        if (_heldOver.Current is not null) return;
        SendDynamicTarget?.Invoke(other);
        Revert();
    }

    private bool HasTriggeringTag(SocketBase socket)
    {
        if (triggeringSocketTags is not { Length: > 0 }) return true;
        return socket is Socket tagged && tagged.HasTag(triggeringSocketTags);
    }

    private bool ConditionsHold(Transform? other) =>
        ignoreConditions || rawConditions is null || rawConditions.Check(Owner?.GameObject, other?.GameObject);
}

namespace Framework.Core;

/// <summary>
/// The base of components that answer when their thing is handled. Override the methods for the moments that matter: they are called only
/// while the component is switched on. An override of <see cref="WhenCreated"/> or <see cref="WhenDestroyed"/> must call the base.
/// </summary>
public abstract partial class DraggableEventSubscriber : Behaviour
{
    /// <summary>Whether the next moment is answered even if the component is switched off.</summary>
    public bool forceNextEvent;

    private Draggable? _owner;
    private DraggableSocketHandler? _handler;

    /// <summary>The thing that has this component, or has it on one of its parts.</summary>
    public Draggable? Owner
    {
        get => _owner = _owner.OrNone() ?? GetComponentAbove<Draggable>(includeInactive: true);
        set => _owner = value;
    }

    public DraggableSocketHandler? Handler
    {
        get => _handler = _handler.OrNone() ?? GetComponentAbove<DraggableSocketHandler>(includeInactive: true);
        set => _handler = value;
    }

    protected override void WhenCreated() => ToggleEvents(true);

    protected override void WhenDestroyed() => ToggleEvents(false);

    protected override void WhenTouched(Contact2D contact) => Forward(() => OnGroundDropped(contact));

    protected virtual void OnPointerDown(DownInputData inputData) { }

    protected virtual void OnPointerUp(UpInputData inputData) { }

    protected virtual void OnPointerTap(UpInputData inputData) { }

    protected virtual void OnPointerHold(HoldInputData inputData) { }

    protected virtual void OnPointerDrag(DragInputData inputData) { }

    /// <summary>Called when a finger begins to drag the thing.</summary>
    protected virtual void OnPointerMoved(DragInputData inputData) { }

    protected virtual void OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void OnZoneStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void OnZoneDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    protected virtual void OnGroundPlaced(PlacementCollider placement) { }

    protected virtual void OnDroppedInAir() { }

    protected virtual void OnBegunFall() { }

    protected virtual void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) { }

    protected virtual void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag) { }

    protected virtual void OnSocketReceiving(Socket socket) { }

    protected virtual void OnSocketReceived(Socket socket) { }

    protected virtual void OnSocketRemove(Socket socket) { }

    protected virtual void OnTryBeforeReceiving(Socket socket) { }

    protected virtual void OnTryAfterReceiving(Socket socket) { }

    protected virtual void OnSnappedToSocket(Transform anchor) { }

    /// <summary>Called when the object of this component has bumped into something.</summary>
    protected virtual void OnGroundDropped(Contact2D collision) { }
}

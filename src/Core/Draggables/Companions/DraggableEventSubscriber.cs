namespace Framework.Core;

/// <summary>
/// The base of components that answer when their thing is handled. Override the methods for the moments that matter: they are called only
/// while the component is switched on. An override of <see cref="WhenCreated"/> or <see cref="WhenDestroyed"/> must call the base.
/// </summary>
/// <remarks><c>DraggableEventSubscriber.Forwarding</c> listens to the thing's events, and calls these methods.</remarks>
public abstract partial class DraggableEventSubscriber : Behaviour
{
    /// <summary>
    /// Whether the next moment is answered even if the component is switched off. Set this from outside; the next answer resets it.
    /// </summary>
    public bool forceNextEvent;

    private Draggable? _owner;
    private DraggableSocketHandler? _handler;

    /// <summary>The thing that has this component, or has it on one of its parts. By default it is found once it is needed.</summary>
    public Draggable? Owner
    {
        get => _owner = _owner.OrNone() ?? GetComponentAbove<Draggable>(includeInactive: true);
        set => _owner = value;
    }

    /// <summary>What puts the thing into sockets. By default it is found once it is needed.</summary>
    public DraggableSocketHandler? Handler
    {
        get => _handler = _handler.OrNone() ?? GetComponentAbove<DraggableSocketHandler>(includeInactive: true);
        set => _handler = value;
    }

    protected override void WhenCreated() => ToggleEvents(true);

    protected override void WhenDestroyed() => ToggleEvents(false);

    protected override void WhenTouched(Contact2D contact) => Forward(() => OnGroundDropped(contact));

    /// <summary>Called when a finger presses the thing.</summary>
    protected virtual void OnPointerDown(DownInputData inputData) { }

    /// <summary>Called when a finger lets the thing go, after a tap or a drag.</summary>
    protected virtual void OnPointerUp(UpInputData inputData) { }

    protected virtual void OnPointerTap(UpInputData inputData) { }

    /// <summary>Called in each frame while a finger is on the thing.</summary>
    protected virtual void OnPointerHold(HoldInputData inputData) { }

    /// <summary>Called in each frame in which a finger drags the thing on.</summary>
    protected virtual void OnPointerDrag(DragInputData inputData) { }

    /// <summary>Called when a finger begins to drag the thing.</summary>
    protected virtual void OnPointerMoved(DragInputData inputData) { }

    /// <summary>Called when a finger has brought the thing over a zone.</summary>
    protected virtual void OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    /// <summary>Called when the thing has left a zone, or was let go over it.</summary>
    protected virtual void OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    /// <summary>Called in each frame while a finger holds the thing over a zone.</summary>
    protected virtual void OnZoneStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    /// <summary>Called in each frame in which a finger drags the thing on over a zone.</summary>
    protected virtual void OnZoneDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    /// <summary>Called when a finger has let the thing go over a zone.</summary>
    protected virtual void OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData) { }

    /// <summary>Called when the thing was let go on a surface and stays there, without a fall.</summary>
    protected virtual void OnGroundPlaced(PlacementCollider placement) { }

    /// <summary>Called when the thing was let go in mid-air, before it falls.</summary>
    protected virtual void OnDroppedInAir() { }

    /// <summary>Called when the thing begins to fall, for whatever reason.</summary>
    protected virtual void OnBegunFall() { }

    /// <summary>Called when a finger has brought the thing over a socket that would take it.</summary>
    protected virtual void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) { }

    /// <summary>Called when the thing has left a socket that would have taken it.</summary>
    protected virtual void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag) { }

    /// <summary>Called when a socket has taken the thing, which has yet to move there.</summary>
    protected virtual void OnSocketReceiving(Socket socket) { }

    /// <summary>Called when the thing has come to rest in its socket.</summary>
    protected virtual void OnSocketReceived(Socket socket) { }

    /// <summary>Called when the thing has left its socket.</summary>
    protected virtual void OnSocketRemove(Socket socket) { }

    /// <summary>Called when a socket is about to decide whether it takes the thing.</summary>
    protected virtual void OnTryBeforeReceiving(Socket socket) { }

    /// <summary>Called when a socket has taken or refused the thing.</summary>
    protected virtual void OnTryAfterReceiving(Socket socket) { }

    /// <summary>Called when the thing's picture has snapped to a socket over which a finger holds the thing.</summary>
    protected virtual void OnSnappedToSocket(Transform anchor) { }

    /// <summary>Called when the object of this component has bumped into something, be it the ground or not.</summary>
    protected virtual void OnGroundDropped(Contact2D collision) { }
}

namespace Framework.Core;

// Passes the events of the thing and of its socket handler on to the methods that subclasses override, unless this component is off.
// A new event needs a handler here, and a line in both Subscribe and Unsubscribe.
public abstract partial class DraggableEventSubscriber
{
    /// <summary>Begins or stops to listen to the thing.</summary>
    /// <param name="add">Whether this begins.</param>
    public void ToggleEvents(bool add)
    {
        if (Owner is { } owner)
        {
            if (add) Subscribe(owner);
            else Unsubscribe(owner);
        }
        if (Handler is { } handler)
        {
            if (add) Subscribe(handler);
            else Unsubscribe(handler);
        }
    }

    /// <summary>Answers an event, unless this component is switched off and nobody has forced the next answer.</summary>
    private void Forward(Action answer)
    {
        bool isAnswered = IsEnabled || forceNextEvent;
        if (!isAnswered) return;
        answer();
        forceNextEvent = false;
    }

    // Handlers of the thing's events. Override a virtual one only to hear of the event even while this component is off. Otherwise override
    // the method that it forwards to.

    protected virtual void Draggable_OnPointerDown(DownInputData inputData) => Forward(() => OnPointerDown(inputData));

    protected virtual void Draggable_OnPointerUp(UpInputData inputData) => Forward(() => OnPointerUp(inputData));

    private void Draggable_OnPointerTap(UpInputData inputData) => Forward(() => OnPointerTap(inputData));

    protected virtual void Draggable_OnPointerHold(HoldInputData inputData) => Forward(() => OnPointerHold(inputData));

    protected virtual void Draggable_OnPointerDrag(DragInputData inputData) => Forward(() => OnPointerDrag(inputData));

    private void Draggable_OnPointerMoved(DragInputData inputData) => Forward(() => OnPointerMoved(inputData));

    protected virtual void Draggable_OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Forward(() => OnZoneEnter(zoneEventData, draggableEventData));

    protected virtual void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Forward(() => OnZoneExit(zoneEventData, draggableEventData));

    protected virtual void Draggable_OnZoneStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Forward(() => OnZoneStay(zoneEventData, draggableEventData));

    protected virtual void Draggable_OnZoneDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Forward(() => OnZoneDrag(zoneEventData, draggableEventData));

    protected virtual void Draggable_OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData) =>
        Forward(() => OnZoneDrop(zoneEventData, draggableEventData));

    private void Draggable_OnPlacedOnGround(PlacementCollider placement) => Forward(() => OnGroundPlaced(placement));

    private void Draggable_OnDroppedInAir(DraggableBase item) => Forward(OnDroppedInAir);

    private void Draggable_OnBeginFall(DraggableBase item) => Forward(OnBegunFall);

    // Handlers of the events of the thing's socket handler.

    private void SocketHandler_OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        Forward(() => OnSocketEnter(socket, zone, drag));

    private void SocketHandler_OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag) =>
        Forward(() => OnSocketExit(socket, zone, drag));

    private void SocketHandler_OnSocketReceiving(Socket socket) => Forward(() => OnSocketReceiving(socket));

    private void SocketHandler_OnSocketReceived(Socket socket) => Forward(() => OnSocketReceived(socket));

    private void SocketHandler_OnSocketRemove(Socket socket) => Forward(() => OnSocketRemove(socket));

    private void SocketHandler_OnBeforeRecevingTry(Socket socket) => Forward(() => OnTryBeforeReceiving(socket));

    private void SocketHandler_OnAfterRecevingTry(Socket socket) => Forward(() => OnTryAfterReceiving(socket));

    private void SocketHandler_OnSocketSnapped(Transform anchor) => Forward(() => OnSnappedToSocket(anchor));

    private void Subscribe(Draggable owner)
    {
        owner.onPointerDown += Draggable_OnPointerDown;
        owner.onPointerUp += Draggable_OnPointerUp;
        owner.onPointerTap += Draggable_OnPointerTap;
        owner.onPointerHold += Draggable_OnPointerHold;
        owner.onPointerDrag += Draggable_OnPointerDrag;
        owner.onPointerMoved += Draggable_OnPointerMoved;
        owner.onZoneEnter += Draggable_OnZoneEnter;
        owner.onZoneExit += Draggable_OnZoneExit;
        owner.onZoneStay += Draggable_OnZoneStay;
        owner.onZoneDrag += Draggable_OnZoneDrag;
        owner.onZoneDrop += Draggable_OnZoneDrop;
        owner.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        owner.OnDroppedInAir += Draggable_OnDroppedInAir;
        owner.OnBeginFall += Draggable_OnBeginFall;
    }

    private void Unsubscribe(Draggable owner)
    {
        owner.onPointerDown -= Draggable_OnPointerDown;
        owner.onPointerUp -= Draggable_OnPointerUp;
        owner.onPointerTap -= Draggable_OnPointerTap;
        owner.onPointerHold -= Draggable_OnPointerHold;
        owner.onPointerDrag -= Draggable_OnPointerDrag;
        owner.onPointerMoved -= Draggable_OnPointerMoved;
        owner.onZoneEnter -= Draggable_OnZoneEnter;
        owner.onZoneExit -= Draggable_OnZoneExit;
        owner.onZoneStay -= Draggable_OnZoneStay;
        owner.onZoneDrag -= Draggable_OnZoneDrag;
        owner.onZoneDrop -= Draggable_OnZoneDrop;
        owner.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        owner.OnDroppedInAir -= Draggable_OnDroppedInAir;
        owner.OnBeginFall -= Draggable_OnBeginFall;
    }

    private void Subscribe(DraggableSocketHandler handler)
    {
        handler.onOverSocketEnter += SocketHandler_OnSocketEnter;
        handler.onOverSocketExit += SocketHandler_OnSocketExit;
        handler.onReceivingBySocket += SocketHandler_OnSocketReceiving;
        handler.onReceivedBySocket += SocketHandler_OnSocketReceived;
        handler.onRemovedFromSocket += SocketHandler_OnSocketRemove;
        handler.onBeforeRecevingTry += SocketHandler_OnBeforeRecevingTry;
        handler.onAfterRecevingTry += SocketHandler_OnAfterRecevingTry;
        handler.onSnappedToSocket += SocketHandler_OnSocketSnapped;
    }

    private void Unsubscribe(DraggableSocketHandler handler)
    {
        handler.onOverSocketEnter -= SocketHandler_OnSocketEnter;
        handler.onOverSocketExit -= SocketHandler_OnSocketExit;
        handler.onReceivingBySocket -= SocketHandler_OnSocketReceiving;
        handler.onReceivedBySocket -= SocketHandler_OnSocketReceived;
        handler.onRemovedFromSocket -= SocketHandler_OnSocketRemove;
        handler.onBeforeRecevingTry -= SocketHandler_OnBeforeRecevingTry;
        handler.onAfterRecevingTry -= SocketHandler_OnAfterRecevingTry;
        handler.onSnappedToSocket -= SocketHandler_OnSocketSnapped;
    }
}

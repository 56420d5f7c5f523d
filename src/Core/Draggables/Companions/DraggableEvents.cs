namespace Framework.Core;

/// <summary>Lets content wire actions to what happens to a thing. The events for press, release and tap are on the thing itself.</summary>
[Saved]
public class DraggableEvents : Behaviour
{
    public FrameworkEvent pointerHold = new(); // in each frame while a finger is on the thing
    public FrameworkEvent pointerDrag = new(); // in each frame in which a finger drags the thing on
    public FrameworkEvent pointerMoved = new(); // once, when a finger begins to drag the thing
    public FrameworkEvent zoneDrag = new(); // in each frame in which a finger drags the thing on over a zone
    public FrameworkEvent zoneDrop = new(); // a finger lets the thing go over a zone
    public FrameworkEvent zoneEnter = new();
    public FrameworkEvent zoneExit = new();
    public FrameworkEvent zoneStay = new(); // in each frame while a finger holds the thing over a zone
    public FrameworkEvent fell = new(); // the thing has fallen and landed
    public FrameworkEvent placed = new(); // the thing was let go on a surface and stays there, without a fall
    public FrameworkEvent droppedInAir = new(); // a finger has let the thing go in mid-air, before it falls
    public FrameworkEvent inAir = new(); // the thing begins to fall, for whatever reason
    public FrameworkEvent inAirEnd = new(); // a fall ends: the thing has landed, was switched off, or something has caught it
    public FrameworkEvent destroyed = new(); // the thing was thrown away, eaten or broken
    public FrameworkEvent beforeRespawned = new(); // the thing is about to come back, and has yet to grow
    public FrameworkEvent respawned = new(); // the thing has come back

    private Draggable? _draggable;

    protected override void WhenCreated()
    {
        _draggable = GetComponent<Draggable>();

        // This one can't wait until Start: a thing that was away when the room was saved raises the event as it wakes up, before its Start.
        _draggable?.onBeforeRespawned += Draggable_OnBeforeRespawned;
    }

    protected override void Start()
    {
        if (_draggable is null)
        {
            Debug.LogError($"{GetType().Name} requires a draggable. Object: {Name}", this);
            return;
        }
        _draggable.onPointerHold += Draggable_OnPointerHold;
        _draggable.onPointerDrag += Draggable_OnPointerDrag;
        _draggable.onPointerMoved += Draggable_OnPointerMoved;
        _draggable.onZoneDrag += Draggable_OnZoneDrag;
        _draggable.onZoneDrop += Draggable_OnZoneDrop;
        _draggable.onZoneEnter += Draggable_OnZoneEnter;
        _draggable.onZoneExit += Draggable_OnZoneExit;
        _draggable.onZoneStay += Draggable_OnZoneStay;
        _draggable.OnFellDown += Draggable_OnFellDown;
        _draggable.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        _draggable.OnDroppedInAir += Draggable_OnDroppedInAir;
        _draggable.OnBeginFall += Draggable_OnBeginFall;
        _draggable.OnEndFall += Draggable_OnEndFall;
        _draggable.onDestroyed += Draggable_OnDestroyed;
        _draggable.onRespawned += Draggable_OnRespawned;
    }

    protected override void WhenDestroyed()
    {
        if (_draggable is null) return;
        _draggable.onPointerHold -= Draggable_OnPointerHold;
        _draggable.onPointerDrag -= Draggable_OnPointerDrag;
        _draggable.onPointerMoved -= Draggable_OnPointerMoved;
        _draggable.onZoneDrag -= Draggable_OnZoneDrag;
        _draggable.onZoneDrop -= Draggable_OnZoneDrop;
        _draggable.onZoneEnter -= Draggable_OnZoneEnter;
        _draggable.onZoneExit -= Draggable_OnZoneExit;
        _draggable.onZoneStay -= Draggable_OnZoneStay;
        _draggable.OnFellDown -= Draggable_OnFellDown;
        _draggable.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        _draggable.OnDroppedInAir -= Draggable_OnDroppedInAir;
        _draggable.OnBeginFall -= Draggable_OnBeginFall;
        _draggable.OnEndFall -= Draggable_OnEndFall;
        _draggable.onDestroyed -= Draggable_OnDestroyed;
        _draggable.onBeforeRespawned -= Draggable_OnBeforeRespawned;
        _draggable.onRespawned -= Draggable_OnRespawned;
    }

    private void Draggable_OnPointerHold(HoldInputData _) => Raise(pointerHold);

    private void Draggable_OnPointerDrag(DragInputData _) => Raise(pointerDrag);

    private void Draggable_OnPointerMoved(DragInputData _) => Raise(pointerMoved);

    private void Draggable_OnZoneDrag(ZoneEventData zone, DraggableEventData drag) => Raise(zoneDrag);

    private void Draggable_OnZoneDrop(ZoneEventData zone, DraggableEventData drag) => Raise(zoneDrop);

    private void Draggable_OnZoneEnter(ZoneEventData zone, DraggableEventData drag) => Raise(zoneEnter);

    private void Draggable_OnZoneExit(ZoneEventData zone, DraggableEventData drag) => Raise(zoneExit);

    private void Draggable_OnZoneStay(ZoneEventData zone, DraggableEventData drag) => Raise(zoneStay);

    private void Draggable_OnFellDown(Contact2D collision, DraggableBase item) => Raise(fell);

    private void Draggable_OnPlacedOnGround(PlacementCollider _) => Raise(placed);

    private void Draggable_OnDroppedInAir(DraggableBase _) => Raise(droppedInAir);

    private void Draggable_OnBeginFall(DraggableBase _) => Raise(inAir);

    private void Draggable_OnEndFall(DraggableBase _) => Raise(inAirEnd);

    private void Draggable_OnDestroyed(Draggable _) => Raise(destroyed);

    private void Draggable_OnBeforeRespawned(Draggable _) => Raise(beforeRespawned);

    private void Draggable_OnRespawned(Draggable _) => Raise(respawned);

    private void Raise(FrameworkEvent? wired)
    {
        if (IsEnabled) wired?.Invoke();
    }
}

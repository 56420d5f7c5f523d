namespace Framework.Core;

// How a thing answers a finger, from press to release:
// 1. PointerDown: the finger presses the thing. From here on, IsInHand is true.
// 2. PointerHold is called in each frame. The first frame in which the finger has moved begins a drag (PickUp), and raises onPointerMoved.
//    From here on, WasDragged is true until the next press. Each frame in which the finger has moved raises onPointerDrag.
// 3. PointerUp: the finger lets the thing go. This is a tap, the end of a long press, or the end of a drag (EndDrag, in
//    Draggable.LettingGo).
public sealed partial class Draggable
{
    internal const int ORDER_IN_HAND = 32000; // a sorting order that is higher than that of anything in the room

    private const float DRAG_THRESHOLD = 0.02f; // units in one frame; a finger that moves less only trembles
    private const float SMOOTHING = 0.4f; // how much the latest frame counts for the speed of a throw, from 0 to 1
    private const int NO_FINGER = -1; // stands in place of a finger's index for a tap that no finger has made

    // A dispenser has just made the thing, and the finger on it has yet to move. Until then, the thing has no speed with which it could be
    // thrown, and the drag will begin at the thing's own position.
    private bool _isFreshFromDispenser;

    private bool IsUsable => IsAlive(this) && IsEnabled;

    /// <summary>What is drawn in front of everything else while a finger drags the thing, unless a listener forbids that.</summary>
    private SortingGroup? GroupToRaise => shouldUpdateSortingOrderInHand.AllTrue() ? sortingGroup.OrNone() : null;

    public override void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (!IsUsable) return;
        FinishGrowth();
        _glide?.Kill(complete: true);
        BeginHold(worldPosition);
        SendZoneEvents(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero, this);
        OnPointerDown(worldPosition, pointerIndex);
        if (IsAlive(this)) cameraMovementTriggerOffset = this.GetPhysicsBounds().Extents.X; // a listener may have destroyed the thing
    }

    public override void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (!IsUsable || _isPutAway) return;
        Following.HandlePositionLockPointerHold(worldPosition, pointerIndex);

        Vector2 delta = worldPosition - lastPointerPosition;
        SmoothedDelta = _isFreshFromDispenser ? Vector2.Zero : Maths.Lerp(SmoothedDelta, delta, SMOOTHING);
        bool hasMoved = delta.Length() > DRAG_THRESHOLD;
        bool wasInHand = isInHand;
        SendZoneEvents(worldPosition, pointerID, pointerIndex, hasMoved, hasMoved ? delta : Vector2.Zero, this);
        bool hasZoneTakenIt = wasInHand && !isInHand;
        if (hasZoneTakenIt) return;

        if (hasMoved)
        {
            PointerDrag(worldPosition, pointerID, pointerIndex, delta);
            lastPointerPosition = worldPosition;
        }

        // Of the things in several fingers, that of the finger with the highest index is drawn in front.
        if (wasDragged) GroupToRaise?.SortingOrder = ORDER_IN_HAND + BonusOrderWhenHeld() + pointerIndex;

        OnPointerHold(worldPosition, pointerIndex);
        if (IsAlive(this)) MoveCamera();
    }

    /// <summary>
    /// Answers a frame in which the finger has moved. The first such frame after a press picks the thing up. The menu of people also calls
    /// this, to put somebody right into a finger.
    /// </summary>
    /// <param name="delta">How far the finger has moved. A drag doesn't begin with zero.</param>
    public void PointerDrag(Vector2 worldPosition, int pointerID, int pointerIndex, Vector2 delta)
    {
        if (!IsUsable) return;
        if (!wasDragged && !Maths.Approximately(delta.Length(), 0)) PickUp(worldPosition, pointerID, pointerIndex, delta);
        OnPointerDrag(worldPosition, pointerIndex, delta);
    }

    /// <summary>
    /// Takes hold of the thing when a drag begins: the thing leaves the physics, and will follow the finger. Though the name says
    /// otherwise, this doesn't move the thing yet.
    /// </summary>
    /// <param name="worldPosition">The point by which the finger holds the thing.</param>
    public void PointerMoved(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (!IsUsable) return;
        Following.HandlePositionLockPointerDown(worldPosition, pointerIndex);
        RestoreCollisions(); // the finger may have caught the thing in mid-fall
        Rest();
        Body?.IsSimulated = false;
        muteNextDropsound = false;
    }

    public override void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded)
    {
        if (!IsUsable) return;
        if (skipNextTap) wasDragged = true; // so that this release ends a drag
        skipNextTap = false;
        bool isTap = !wasDragged && Time.Now - pointerDownTime < TapBias;

        if (isTap && !tapCoolingDown) Tap(worldPosition, pointerIndex); // first, as a listener may begin a drag, which then ends here
        if (wasDragged) EndDrag(worldPosition, discarded);
        else LeaveZones(EventDataAt(worldPosition), drop: false); // a zone that lit up at the press would glow for good otherwise
        OnPointerUp(worldPosition, pointerIndex, isTap, discarded);
        isInHand = false; // only now: for all who have heard of the release, the thing was still in the hand

        if (!IsAlive(this)) return;
        bool isTaken = !shouldTryToDoPlacement.AllTrue(worldPosition, pointerIndex, discarded); // by a socket or a seat
        if (!isTaken && !isTap) Land(worldPosition, pointerID, pointerIndex);
    }

    /// <summary>Scrolls the room a step if the thing is at the edge of the view.</summary>
    public void MoveCamera()
    {
        InitializeCameraMoverModule();
        cameraMovementModule?.MoveCamera();
    }

    /// <summary>Makes the thing answer as if a finger had tapped it, unless it was thrown away and is still to come back.</summary>
    public void SimulateTap()
    {
        if (!isRespawning) Tap(Transform.PositionXY, NO_FINGER);
    }

    /// <summary>Lets the thing answer taps again, a moment after the last one.</summary>
    public void EndInputCoolingDown() => tapCoolingDown = false;

    /// <summary>
    /// Moves a new thing from its dispenser to the finger that has pressed the dispenser. This jump doesn't count as a movement of the
    /// finger.
    /// </summary>
    /// <param name="finger">Null leaves the thing where it is.</param>
    internal void ComeToFinger(Vector2? finger)
    {
        Transform.PositionXY = finger ?? Transform.PositionXY;
        _isFreshFromDispenser = true;
    }

    /// <summary>Forgets how the thing was held and let go before.</summary>
    private void BeginHold(Vector2 finger)
    {
        isInHand = true;
        wasDragged = false;
        lastPointerPosition = finger;
        pointerDownTime = Time.Now;
        _isFreshFromDispenser = false;
        cameraMovementModule?.BeginHold();

        // What became of the thing when it was let go last.
        _drop = null;
        IsPutBack = false;
        _isPutAway = false;
    }

    /// <summary>Begins a drag: takes the thing out of its holder and into the finger.</summary>
    /// <param name="delta">How far the finger has moved in this frame.</param>
    private void PickUp(Vector2 finger, int pointerID, int pointerIndex, Vector2 delta)
    {
        Vector2 grabbedAt = FindGrabbedPoint(finger, delta);
        RememberFormerSpot(grabbedAt);
        PointerMoved(grabbedAt, pointerID, pointerIndex);
        _isFreshFromDispenser = false;

        draggableCollider.OrNone()?.IsEnabled = true; // its holder may have locked it in while the finger rested on it
        this.SetNullParent();
        GroupToRaise?.SetDraggableSortingLayer();
        if (resetScaleAndRotationOnDrag) TurnUprightAtFullSize();
        OnPointerMoved(finger, pointerIndex, delta);
        wasDragged = true;
    }

    /// <summary>Finds the point by which the finger holds the thing.</summary>
    private Vector2 FindGrabbedPoint(Vector2 finger, Vector2 delta)
    {
        if (_isFreshFromDispenser) return Transform.PositionXY;

        // The finger has pressed the thing where it was a frame ago. A quick finger has left the thing by now.
        Vector2 pressedAt = finger - delta;
        return draggableCollider != null && draggableCollider.Bounds.Contains(pressedAt) ? pressedAt : finger;
    }

    private void Tap(Vector2 finger, int pointerIndex)
    {
        pointerTap?.Invoke();
        tapCoolingDown = true;
        CancelCalls(nameof(EndInputCoolingDown));
        CallLater(nameof(EndInputCoolingDown), inputCoolDown);
        OnPointerTap(finger, pointerIndex);
    }

    private DraggableEventData EventDataAt(Vector2 finger) => new() { draggable = this, worldPointerPosition = finger };
}

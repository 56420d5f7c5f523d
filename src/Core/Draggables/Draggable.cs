namespace Framework.Core;

/// <summary>A thing that a child can tap, pick up, carry in front of everything, and put down or let fall anywhere.</summary>
/// <remarks>
/// This file answers the finger. What becomes of the thing after that is in the files <c>Draggable.LettingGo</c>, <c>PuttingBack</c>,
/// <c>Falling</c>, <c>GoingAway</c>, <c>Respawn</c> and <c>Growing</c>.
/// </remarks>
[Saved]
public sealed partial class Draggable : DraggableBase
{
    private const float DRAG_THRESHOLD = 0.02f; // units in one frame; a finger that moves less only trembles
    private const float SMOOTHING = 0.4f; // how much the latest frame counts for the speed of a throw, from 0 to 1
    private const int ORDER_IN_HAND = 32000; // a sorting order that is higher than that of anything in the room
    private const int NO_FINGER = -1; // stands in place of a finger's index for a tap that no finger has made

    private static readonly Vector2 _supportSize = new(0.1f, 0.2f); // units: the solid box at the foot, if content has given it no size

    private bool _isFreshFromDispenser; // a dispenser has just made the thing, and the finger on it has yet to move

    private bool IsUsable => IsAlive(this) && IsEnabled;

    private Rigidbody2D? Body => draggableRigidbody2D.OrNone();

    /// <summary>What is drawn in front of everything else while a finger drags the thing, unless a listener forbids that.</summary>
    private SortingGroup? GroupToRaise => shouldUpdateSortingOrderInHand.AllTrue() ? sortingGroup.OrNone() : null;

    protected override void SetDefaults()
    {
        draggableCollider ??= this.GetComponentWhere<Collider2D>(collider => collider.IsTrigger)!;
        sortingGroup ??= GetComponent<SortingGroup>()!;
        if (supportCollider is null)
        {
            supportCollider = this.GetComponentWhere<Collider2D>(collider => !collider.IsTrigger)!;
            (supportCollider as BoxCollider2D)?.Size = _supportSize;
        }
        if (draggableRigidbody2D is null && GetComponent<Rigidbody2D>() is { } body)
        {
            draggableRigidbody2D = body;
            body.FreezeRotation = true;
            body.CollisionDetection = CollisionDetection2D.Continuous;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (originalParent is { HasIdentifier: false }) RememberHome();
        InitializePlacementModule();
    }

    protected override void Start()
    {
        base.Start();
        Placement.SetInitialPlacement();
    }

    protected override void WhenDisabled() => EndFall();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        ReleaseRespawnModule();

        // No finger will let the thing go any more. Without this, a zone would wait for ever for the thing to leave.
        zones = Array.FindAll(zones, record => record.Zone is { IsActiveAndEnabled: true });
        if (isInHand) LeaveZones(DraggableEventData.CreateDraggableEventData(this), drop: false);
    }

    protected override void RoomManager_OnRoomBeforeSave(Room room)
    {
        FinishOwnTweens();
        base.RoomManager_OnRoomBeforeSave(room);
    }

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

    /// <summary>Forgets how the thing was held and let go before.</summary>
    private void BeginHold(Vector2 finger)
    {
        lastPointerPosition = finger;
        pointerDownTime = Time.Now;
        cameraMovementModule?.BeginHold();
        isInHand = true;
        wasDragged = false;
        _isPutAway = false;
        _isFreshFromDispenser = false;
        _dropIntent = null;
        IsPutBack = false;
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
        if (wasDragged) GroupToRaise?.SortingOrder = pointerIndex + BonusOrderWhenHeld() + ORDER_IN_HAND;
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

    private void PickUp(Vector2 worldPosition, int pointerID, int pointerIndex, Vector2 delta)
    {
        Vector2 grabbedAt = FindGrabbedPoint(worldPosition, delta);
        RememberFormerSpot(grabbedAt);
        PointerMoved(grabbedAt, pointerID, pointerIndex);
        _isFreshFromDispenser = false;

        draggableCollider.OrNone()?.IsEnabled = true; // its holder may have locked it in while the finger rested on it
        this.SetNullParent();
        GroupToRaise?.SetDraggableSortingLayer();
        if (resetScaleAndRotationOnDrag) TurnUprightAtFullSize();
        OnPointerMoved(worldPosition, pointerIndex, delta);
        wasDragged = true;
    }

    /// <summary>Finds the point by which the finger holds the thing.</summary>
    private Vector2 FindGrabbedPoint(Vector2 worldPosition, Vector2 delta)
    {
        if (_isFreshFromDispenser) return Transform.PositionXY;

        // The finger has pressed the thing where it was a frame ago. A quick finger has left the thing by now.
        Vector2 pressedAt = worldPosition - delta;
        return draggableCollider != null && draggableCollider.Bounds.Contains(pressedAt) ? pressedAt : worldPosition;
    }

    /// <summary>Takes hold of the thing for a drag that begins, and takes it out of the physics.</summary>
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
        if (skipNextTap)
        {
            skipNextTap = false;
            wasDragged = true; // so that this release ends a drag
        }
        bool isTap = !wasDragged && Time.Now - pointerDownTime < TapBias;

        if (isTap && !tapCoolingDown) Tap(worldPosition, pointerIndex);
        if (wasDragged) EndDrag(worldPosition, discarded);
        else LeaveZones(EventDataAt(worldPosition), drop: false); // a zone that lit up at the press would glow for good otherwise
        OnPointerUp(worldPosition, pointerIndex, isTap, discarded);
        isInHand = false; // only now: for all who have heard of the release, the thing was still in the hand

        // If a socket or a seat has taken the thing, that forbids any other placement.
        if (!IsAlive(this) || !shouldTryToDoPlacement.AllTrue(worldPosition, pointerIndex, discarded)) return;
        if (!isTap) Land(worldPosition, pointerID, pointerIndex);
    }

    /// <summary>Scrolls the room a step if the thing is at the edge of the view.</summary>
    public void MoveCamera()
    {
        InitializeCameraMoverModule();
        cameraMovementModule?.MoveCamera();
    }

    public void EndInputCoolingDown() => tapCoolingDown = false;

    /// <summary>Makes the thing answer as if a finger had tapped it, unless it was thrown away and is still to come back.</summary>
    public void SimulateTap()
    {
        if (!isRespawning) Tap(Transform.PositionXY, NO_FINGER);
    }

    /// <summary>
    /// Moves a new thing from its dispenser to the finger that has pressed the dispenser. This jump doesn't count as a movement of the
    /// finger, or the thing would be thrown.
    /// </summary>
    /// <param name="finger">Null leaves the thing where it is.</param>
    internal void ComeToFinger(Vector2? finger)
    {
        Transform.PositionXY = finger ?? Transform.PositionXY;
        _isFreshFromDispenser = true;
    }

    /// <summary>
    /// Frees a thing that has come from elsewhere from all that its holder there did to it: it can be touched, stands upright and has its
    /// own size.
    /// </summary>
    internal void BeFree()
    {
        // A holder that locks a thing also locks all that the thing carries.
        if (!IsEnabled) GetComponentsBelow<Draggable>(includeInactive: true).ForEach(locked => locked.IsEnabled = true);
        Transform.KillTweens();
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.CopySign(Vector3.One, Transform.LocalScale); // a mirrored thing stays mirrored
        draggableCollider.OrNone()?.IsEnabled = true;
        supportCollider.OrNone()?.IsEnabled = true;
        Body?.IsSimulated = true;
    }

    /// <summary>Fits the touch area to the pictures, and the support to the bottom of the touch area.</summary>
    public void CalculateColliders(bool draggable = true, bool support = true)
    {
        if (draggable) WithPictureAtRest(() => ColliderFitting.FitToPictures(draggableCollider, this));
        if (support) ColliderFitting.FitSupport(supportCollider, draggableCollider);
    }

    private void Tap(Vector2 worldPosition, int pointerIndex)
    {
        pointerTap?.Invoke();
        tapCoolingDown = true;
        CancelCalls(nameof(EndInputCoolingDown));
        CallLater(nameof(EndInputCoolingDown), inputCoolDown);
        OnPointerTap(worldPosition, pointerIndex);
    }

    private DraggableEventData EventDataAt(Vector2 worldPosition) => new() { draggable = this, worldPointerPosition = worldPosition };
}

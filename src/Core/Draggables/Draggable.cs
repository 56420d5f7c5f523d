namespace Framework.Core;

/// <summary>A thing that a child can tap, pick up, carry in front of everything, and put down or let fall anywhere.</summary>
/// <remarks>
/// This file answers the finger. What becomes of the thing after that is in the files <c>Draggable.LettingGo</c>, <c>PuttingBack</c>,
/// <c>Falling</c>, <c>GoingAway</c>, <c>Respawn</c> and <c>Growing</c>.
/// </remarks>
[Saved]
public sealed partial class Draggable : DraggableBase
{
    private const float DRAG_THRESHOLD = 0.02f; // units a frame; less is a trembling finger
    private const float SMOOTHING = 0.4f; // how much the latest frame counts for the speed of a throw
    private const int ORDER_IN_HAND = 32000; // a sorting order: higher than that of anything in the room

    private bool _isFreshFromDispenser; // until the finger that pressed the dispenser has moved

    private bool IsUsable => IsAlive(this) && IsEnabled;

    private Rigidbody2D? Body => draggableRigidbody2D.OrNone();

    /// <summary>What is drawn before everything else while a finger drags the thing, unless a listener forbids that.</summary>
    private SortingGroup? GroupToRaise => shouldUpdateSortingOrderInHand.AllTrue() ? sortingGroup.OrNone() : null;

    protected override void SetDefaults()
    {
        draggableCollider ??= this.GetComponentWhere<Collider2D>(collider => collider.IsTrigger)!;
        sortingGroup ??= GetComponent<SortingGroup>()!;
        if (supportCollider is null)
        {
            supportCollider = this.GetComponentWhere<Collider2D>(collider => !collider.IsTrigger)!;
            (supportCollider as BoxCollider2D)?.Size = new Vector2(0.1f, 0.2f);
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
        if (IsAlive(this)) cameraMovementTriggerOffset = this.GetPhysicsBounds().Extents.X;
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
        _drop = null;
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
        if (wasInHand && !isInHand) return; // a zone has taken it out of the finger

        if (hasMoved)
        {
            PointerDrag(worldPosition, pointerID, pointerIndex, delta);
            lastPointerPosition = worldPosition;
        }
        if (wasDragged) GroupToRaise?.SortingOrder = pointerIndex + BonusOrderWhenHeld() + ORDER_IN_HAND;
        OnPointerHold(worldPosition, pointerIndex);
        if (IsAlive(this)) MoveCamera();
    }

    /// <summary>Answers a frame in which the finger has moved. The first one picks the thing up.</summary>
    public void PointerDrag(Vector2 worldPosition, int pointerID, int pointerIndex, Vector2 delta)
    {
        if (!IsUsable) return;
        if (!wasDragged && !Maths.Approximately(delta.Length(), 0)) PickUp(worldPosition, pointerID, pointerIndex, delta);
        OnPointerDrag(worldPosition, pointerIndex, delta);
    }

    private void PickUp(Vector2 worldPosition, int pointerID, int pointerIndex, Vector2 delta)
    {
        Vector2 grabbedAt = FindGrabbedPoint(worldPosition, delta);
        RememberWhereItLay(grabbedAt);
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

        // This is where the finger has pressed the thing. A quick one has left it by now.
        Vector2 pressed = worldPosition - delta;
        return draggableCollider != null && draggableCollider.Bounds.Contains(pressed) ? pressed : worldPosition;
    }

    /// <summary>Takes hold of the thing at that point, and takes it out of the physics.</summary>
    public void PointerMoved(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (!IsUsable) return;
        Following.HandlePositionLockPointerDown(worldPosition, pointerIndex);
        RestoreCollisions(); // it may have been caught in mid-fall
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
            wasDragged = true;
        }
        bool isTap = !wasDragged && Time.Now - pointerDownTime < TapBias;

        if (isTap && !tapCoolingDown) Tap(worldPosition, pointerIndex);
        if (wasDragged) EndDrag(worldPosition, discarded);
        else LeaveZones(EventDataAt(worldPosition), drop: false); // a zone that lit up at the press would glow for good otherwise
        OnPointerUp(worldPosition, pointerIndex, isTap, discarded);
        isInHand = false;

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
        if (!isRespawning) Tap(Transform.PositionXY, -1);
    }

    /// <summary>
    /// Moves a new thing from its dispenser to the finger that has pressed the dispenser. This is no flick of the finger, and throws
    /// nothing.
    /// </summary>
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
        Transform.LocalScale = Vector3.CopySign(Vector3.One, Transform.LocalScale);
        draggableCollider.OrNone()?.IsEnabled = true;
        supportCollider.OrNone()?.IsEnabled = true;
        Body?.IsSimulated = true;
    }

    /// <summary>Fits the main collider to the pictures, and the support to the bottom of the main collider.</summary>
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

using Framework.Extensions;

namespace Framework.Core;

/// <summary>A thing that a child can tap, pick up, carry in front of everything, and put down or let fall anywhere.</summary>
[Saved]
public sealed partial class Draggable : DraggableBase
{
    private const float DRAG_THRESHOLD = 0.02f; // units; less is a trembling finger
    private const float SMOOTHING = 0.4f; // of the change, each frame
    private const float RELEASE_SCALE_SECONDS = 0.1f;
    private const int ORDER_IN_HAND = 32000;

    private bool _isOnWayToFinger;
    private bool _hasWorked; // on whomever it was let go at
    private Socket? _eater; // the mouth that it was let go at, if that eats it up

    /// <summary>Until it is touched again: a finger has let it go, and means it for where it did.</summary>
    internal bool IsDropped { get; private set; }

    /// <summary>Whom or what a finger has let it go on, if they have a place for it.</summary>
    internal Component? MeantFor { get; private set; }

    private bool IsUsable => IsAlive(this) && IsEnabled;

    private Rigidbody2D? Body => draggableRigidbody2D.OrNone();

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

        // No release will come, and a zone would wait for this thing to leave for ever.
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
        lastPointerPosition = worldPosition;
        pointerDownTime = Time.Now;
        cameraMovementModule?.BeginHold();
        isInHand = true;
        wasDragged = false;
        _isPutAway = false;
        _isOnWayToFinger = false;
        IsDropped = false;
        IsPutBack = false;
        SendZoneEvents(worldPosition, pointerID, pointerIndex, isDrag: false, Vector2.Zero, this);
        OnPointerDown(worldPosition, pointerIndex);
        if (IsAlive(this)) cameraMovementTriggerOffset = this.GetPhysicsBounds().Extents.X;
    }

    public override void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (!IsUsable || _isPutAway) return;
        Following.HandlePositionLockPointerHold(worldPosition, pointerIndex);

        Vector2 delta = worldPosition - lastPointerPosition;
        SmoothedDelta = _isOnWayToFinger ? Vector2.Zero : Maths.Lerp(SmoothedDelta, delta, SMOOTHING);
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

    /// <summary>A frame in which the finger has moved; the first one picks the thing up.</summary>
    public void PointerDrag(Vector2 worldPosition, int pointerID, int pointerIndex, Vector2 delta)
    {
        if (!IsUsable) return;
        if (!wasDragged && !Maths.Approximately(delta.Length(), 0))
        {
            // It is held where it was pressed: a quick finger has left it behind by now.
            Vector2 pressed = _isOnWayToFinger ? Transform.PositionXY : worldPosition - delta;
            bool wasOnIt = _isOnWayToFinger || (draggableCollider != null && draggableCollider.Bounds.Contains(pressed));
            Vector2 grabbedAt = wasOnIt ? pressed : worldPosition;
            RememberWhereItLay(grabbedAt);
            PointerMoved(grabbedAt, pointerID, pointerIndex);
            _isOnWayToFinger = false;

            draggableCollider.OrNone()?.IsEnabled = true; // its holder may have locked it in while the finger rested on it
            this.SetNullParent();
            GroupToRaise?.SetDraggableSortingLayer();
            if (resetScaleAndRotationOnDrag) TurnUprightAtFullSize();
            OnPointerMoved(worldPosition, pointerIndex, delta);
            wasDragged = true;
        }
        OnPointerDrag(worldPosition, pointerIndex, delta);
    }

    /// <summary>Takes hold of it at that point, and takes it out of the physics.</summary>
    public void PointerMoved(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (!IsUsable) return;
        Following.HandlePositionLockPointerDown(worldPosition, pointerIndex);
        RestoreCollisions(); // caught in mid-fall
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
        else LeaveZones(EventDataAt(worldPosition), drop: false); // or what lit up at the press would glow for good
        OnPointerUp(worldPosition, pointerIndex, isTap, discarded);
        isInHand = false;

        // A socket that took it in the drop says no here.
        if (!IsAlive(this) || !shouldTryToDoPlacement.AllTrue(worldPosition, pointerIndex, discarded)) return;
        if (Body is null || isTap || _isPutAway) return;
        if (!wasDragged && this.HasParent()) return; // a finger that has only rested on it leaves it as it lies
        if (IsPutBack && Surface is null) return; // its holder has placed it
        if (wasDragged && _eater is { } mouth && this.GetRequiredComponent<FoodItem>().EatUp(mouth)) return;
        if (IsDropped && !_hasWorked && HandFinder.Give(this)) return;
        if (ignoreGravity)
        {
            Rest();
            Transform.PositionXY += FallGuard.WayInside(this);
        }
        else Placement.TryToPlace(worldPosition, pointerID, pointerIndex, isTap);
    }

    /// <summary>Scrolls the room a step if the thing is at the edge of the view.</summary>
    public void MoveCamera()
    {
        InitializeCameraMoverModule();
        cameraMovementModule?.MoveCamera();
    }

    public void EndInputCoolingDown() => tapCoolingDown = false;

    /// <summary>It answers as to a finger's tap. What is just growing back keeps still: nobody has touched it.</summary>
    public void SimulateTap()
    {
        if (!isRespawning) Tap(Transform.PositionXY, -1);
    }

    /// <summary>A dispenser has put it into the finger that presses it there: it shows there at once, and was not flicked.</summary>
    internal void ComeToFinger(Vector2? finger)
    {
        Transform.PositionXY = finger ?? Transform.PositionXY;
        _isOnWayToFinger = true;
    }

    /// <summary>
    /// It has come from elsewhere, and whatever held it there has no hold on it any more: it can be touched, and is upright and
    /// of its own size. What had locked it has locked all that it carries, too.
    /// </summary>
    internal void BeFree()
    {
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

    private void EndDrag(Vector2 worldPosition, bool discarded)
    {
        if (!_isPutAway) Body?.IsSimulated = true;
        sortingGroup.OrNone()?.SetInteractiveSortingLayer();
        Following.HandlePositionLocPointerkUp();
        _fullSizeTween = TransformScale(1, RELEASE_SCALE_SECONDS);

        IHoldGameObject? home = discarded || !IsWhereItLay ? null : FindHolderToReturnTo();
        IsDropped = !discarded && home is null;
        _hasWorked = IsDropped && FinishWork();
        _eater = IsDropped ? this.FindEater() : null;
        MeantFor = IsDropped ? HandFinder.FindMeant(this, worldPosition) : null;
        if (IsDropped) SeatFinder.TakeAboard(this, worldPosition);
        LeaveZones(EventDataAt(worldPosition), drop: IsDropped && _eater is null);
        if (_hasWorked && !IsTaken) home = FindHolderInView();
        if (home is not null) PutBackInto(home);
    }

    private DraggableEventData EventDataAt(Vector2 worldPosition) => new() { draggable = this, worldPointerPosition = worldPosition };
}

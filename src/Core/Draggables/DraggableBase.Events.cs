namespace Framework.Core;

// The events by which a thing tells components what happens to it, and the methods that raise them. Content wires its actions to the
// events in DraggableBase and in DraggableEvents, which are saved.
public abstract partial class DraggableBase
{
    public delegate void DownInputDelegate(DownInputData inputData);

    public delegate void HoldInputDelegate(HoldInputData inputData);

    public delegate void DragInputDelegate(DragInputData inputData);

    public delegate void UpInputDelegate(UpInputData inputData);

    public delegate void LifeCycleDelegate(Draggable draggable);

    public delegate int BonusOrderDelegate();

    public delegate void PlacedOnGroundDelegate(PlacementCollider placement);

    public delegate void CollisionDelegate(Contact2D collision, DraggableBase draggableBase);

    public delegate void Delegate(DraggableBase draggable);

    /// <summary>A finger has pressed the thing.</summary>
    public event DownInputDelegate? onPointerDown;

    /// <summary>A finger is on the thing. This is raised in each frame.</summary>
    public event HoldInputDelegate? onPointerHold;

    /// <summary>A finger begins to drag the thing. This is raised at most once between a press and the release.</summary>
    public event DragInputDelegate? onPointerMoved;

    /// <summary>The finger that drags the thing has moved in this frame.</summary>
    public event DragInputDelegate? onPointerDrag;

    /// <summary>A finger has let the thing go, after a tap or a drag.</summary>
    public event UpInputDelegate? onPointerUp;

    /// <summary>A finger has tapped the thing. This is raised before <see cref="onPointerUp"/>.</summary>
    public event UpInputDelegate? onPointerTap;

    /// <summary>The thing was let go on a surface and stays there, without a fall.</summary>
    public event PlacedOnGroundDelegate? OnPlacedOnGround;

    /// <summary>The thing was let go in mid-air, and is about to fall.</summary>
    public event Delegate? OnDroppedInAir;

    /// <summary>A fall has begun, for whatever reason.</summary>
    public event Delegate? OnBeginFall;

    /// <summary>A fall has ended: the thing has landed, was switched off, or something has taken it out of the air.</summary>
    public event Delegate? OnEndFall;

    /// <summary>The thing has fallen and landed.</summary>
    public event CollisionDelegate? OnFellDown;

    /// <summary>The thing was thrown away, eaten or broken, and is gone for a while or for good.</summary>
    public event LifeCycleDelegate? onDestroyed;

    /// <summary>The thing is about to come back, and has yet to grow.</summary>
    public event LifeCycleDelegate? onBeforeRespawned;

    /// <summary>The thing has come back.</summary>
    public event LifeCycleDelegate? onRespawned;

    /// <summary>Asks by how much the thing's sorting order is raised while a finger has it. The last answer counts.</summary>
    public event BonusOrderDelegate? bonusOrderWhenHeld;

    public virtual void OnPointerDown(Vector2 worldPosition, int pointerIndex)
    {
        pointerDown?.Invoke();
        onPointerDown?.Invoke(new DownInputData(worldPosition, pointerIndex, this));
    }

    public virtual void OnPointerHold(Vector2 worldPosition, int pointerIndex) =>
        onPointerHold?.Invoke(new HoldInputData(worldPosition, pointerIndex, this));

    public virtual void OnPointerMoved(Vector2 worldPosition, int pointerIndex, Vector2 delta) =>
        onPointerMoved?.Invoke(new DragInputData(worldPosition, delta, pointerIndex, this));

    public virtual void OnPointerDrag(Vector2 worldPosition, int pointerIndex, Vector2 delta) =>
        onPointerDrag?.Invoke(new DragInputData(worldPosition, delta, pointerIndex, this));

    public virtual void OnPointerUp(Vector2 worldPosition, int pointerIndex, bool isTap, bool discarded)
    {
        pointerUp?.Invoke();
        if (onPointerUp is null) return;
        Debug.LogFramework($"Draggable <b>{Name}</b> pointer up input.", this, Debug.INPUT_TEXT_COLOR);
        onPointerUp(new UpInputData(worldPosition, pointerIndex, isTap, discarded, this));
    }

    /// <summary>Raises the event for components alone. The one for content, pointerTap, comes earlier.</summary>
    public virtual void OnPointerTap(Vector2 worldPosition, int pointerIndex) =>
        onPointerTap?.Invoke(new UpInputData(worldPosition, pointerIndex, isTap: true, discarded: false, this));

    public virtual void DispatchPlacedOnGround(PlacementCollider placement) => OnPlacedOnGround?.Invoke(placement);

    public virtual void DispatchOnDroppedInAir() => OnDroppedInAir?.Invoke(this);

    public virtual void DispatchBeginFall() => OnBeginFall?.Invoke(this);

    public virtual void DispatchOnEndFall() => OnEndFall?.Invoke(this);

    public virtual void DispatchFellDown(Contact2D collision) => OnFellDown?.Invoke(collision, this);

    public virtual void DispatchOnDestroyed(Draggable draggable) => onDestroyed?.Invoke(draggable);

    public virtual void DispatchOnBeforeRespawned(Draggable draggable) => onBeforeRespawned?.Invoke(draggable);

    public virtual void DispatchOnRespawned(Draggable draggable) => onRespawned?.Invoke(draggable);

    public virtual int BonusOrderWhenHeld() => bonusOrderWhenHeld?.Invoke() ?? 0;
}

namespace Framework.Core;

// The events by which a thing tells others what happens to it.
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

    public event DownInputDelegate? onPointerDown;

    public event UpInputDelegate? onPointerUp;
    public event UpInputDelegate? onPointerTap;

    public event HoldInputDelegate? onPointerHold;

    /// <summary>Raised when a drag begins, which is once a press at most.</summary>
    public event DragInputDelegate? onPointerMoved;

    /// <summary>Raised in each frame in which the finger has moved.</summary>
    public event DragInputDelegate? onPointerDrag;

    public event LifeCycleDelegate? onDestroyed;
    public event LifeCycleDelegate? onBeforeRespawned;
    public event LifeCycleDelegate? onRespawned;

    /// <summary>Asks by how much the thing's sorting order is raised while a finger has it. The last answer counts.</summary>
    public event BonusOrderDelegate? bonusOrderWhenHeld;

    /// <summary>Raised when the thing was let go on a surface and stays there, without a fall.</summary>
    public event PlacedOnGroundDelegate? OnPlacedOnGround;

    /// <summary>Raised when the thing has fallen and landed.</summary>
    public event CollisionDelegate? OnFellDown;

    public event Delegate? OnDroppedInAir;
    public event Delegate? OnBeginFall;
    public event Delegate? OnEndFall;

    public virtual void OnPointerDown(Vector2 worldPosition, int pointerIndex)
    {
        pointerDown?.Invoke();
        onPointerDown?.Invoke(new DownInputData(worldPosition, pointerIndex, this));
    }

    public virtual void OnPointerUp(Vector2 worldPosition, int pointerIndex, bool isTap, bool discarded)
    {
        pointerUp?.Invoke();
        if (onPointerUp is null) return;
        Debug.LogFramework($"Draggable <b>{Name}</b> pointer up input.", this, Debug.INPUT_TEXT_COLOR);
        onPointerUp(new UpInputData(worldPosition, pointerIndex, isTap, discarded, this));
    }

    public virtual void OnPointerHold(Vector2 worldPosition, int pointerIndex) =>
        onPointerHold?.Invoke(new HoldInputData(worldPosition, pointerIndex, this));

    public virtual void OnPointerMoved(Vector2 worldPosition, int pointerIndex, Vector2 delta) =>
        onPointerMoved?.Invoke(new DragInputData(worldPosition, delta, pointerIndex, this));

    public virtual void OnPointerDrag(Vector2 worldPosition, int pointerIndex, Vector2 delta) =>
        onPointerDrag?.Invoke(new DragInputData(worldPosition, delta, pointerIndex, this));

    public virtual void OnPointerTap(Vector2 worldPosition, int pointerIndex) =>
        onPointerTap?.Invoke(new UpInputData(worldPosition, pointerIndex, isTap: true, discarded: false, this));

    public virtual void DispatchPlacedOnGround(PlacementCollider placement) => OnPlacedOnGround?.Invoke(placement);

    public virtual void DispatchBeginFall() => OnBeginFall?.Invoke(this);

    public virtual void DispatchOnEndFall() => OnEndFall?.Invoke(this);

    public virtual void DispatchOnDroppedInAir() => OnDroppedInAir?.Invoke(this);

    public virtual void DispatchFellDown(Contact2D collision) => OnFellDown?.Invoke(collision, this);

    public virtual void DispatchOnDestroyed(Draggable draggable) => onDestroyed?.Invoke(draggable);

    public virtual void DispatchOnBeforeRespawned(Draggable draggable) => onBeforeRespawned?.Invoke(draggable);

    public virtual void DispatchOnRespawned(Draggable draggable) => onRespawned?.Invoke(draggable);

    public virtual int BonusOrderWhenHeld() => bonusOrderWhenHeld?.Invoke() ?? 0;
}

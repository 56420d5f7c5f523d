namespace Framework.Extensions.Pets;

/// <summary>How a pet answers a finger: it wakes at a press, does the next thing at a tap, and dangles while it is carried.</summary>
public class PetDraggableBehaviour : PetBehaviour, IPetDraggableBehaviour, IDisposable
{
    protected readonly Draggable draggable;
    protected Contact2D? currentCollision;

    private bool _canInteractWith = true; // not while it falls

    public PetDraggableBehaviour(PetBase pet, Draggable draggable) : base(pet)
    {
        this.draggable = draggable;
        draggable.onPointerDown += Draggable_onPointerDown;
        draggable.OnDroppedInAir += Draggable_OnDroppedInAir;
        draggable.onPointerTap += Draggable_onPointerTap;
        draggable.onPointerDrag += Draggable_onPointerDrag;
        draggable.OnFellDown += Draggable_OnFellDown;
        draggable.OnPlacedOnGround += Draggable_OnPlacedOnGround;
    }

    /// <summary>Asked of where it is now: no file says how it got there.</summary>
    public virtual PlacementCollider? CurrentPlacement => pet.Transform.Parent?.GetComponent<PlacementCollider>();

    public virtual Contact2D? CurrentCollision =>
        currentCollision is { Collider: { } ground } && ground != null && pet.Transform.Parent == ground.Transform
            ? currentCollision
            : null;

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        draggable.onPointerDown -= Draggable_onPointerDown;
        draggable.OnDroppedInAir -= Draggable_OnDroppedInAir;
        draggable.onPointerTap -= Draggable_onPointerTap;
        draggable.onPointerDrag -= Draggable_onPointerDrag;
        draggable.OnFellDown -= Draggable_OnFellDown;
        draggable.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
    }

    public virtual void Draggable_onPointerDown(DownInputData inputData)
    {
        if (!_canInteractWith || IsInSocket()) return;
        if (pet.GetComponent<PetAnimator>() is { IsJumpAnimationPlaying: true } jumping)
        {
            jumping.SetToIdle();
            pet.ChangeState(StateType.Standing);
        }
        if (pet.CurrentState != StateType.Standing || pet.CurrentMovementMode != MovementMode.None)
            pet.ChangeState(StateType.Standing);
    }

    public virtual void Draggable_onPointerUp(UpInputData inputData) { }

    public virtual void Draggable_onPointerTap(UpInputData inputData)
    {
        if (_canInteractWith && !IsInSocket()) pet.PlayNextTapSequence();
    }

    public virtual void Draggable_OnPlacedOnGround(PlacementCollider placement) => ComeToRest(null);

    public virtual void Draggable_OnFellDown(Contact2D collision, DraggableBase draggableBase) => ComeToRest(collision);

    public virtual void Draggable_onPointerDrag(DragInputData inputData)
    {
        if (pet.CurrentState != StateType.Dragged) pet.ChangeState(StateType.Dragged);
    }

    private void Draggable_OnDroppedInAir(DraggableBase dropped) => _canInteractWith = false;

    private bool IsInSocket() => pet.Transform.Parent?.GetComponent<Socket>() is not null;

    private void ComeToRest(Contact2D? collision)
    {
        currentCollision = collision;
        _canInteractWith = true;
        pet.ChangeState(StateType.Standing);
    }
}

/// <summary>The same, and it looks the way that it is carried.</summary>
public class PetFlipInAirDraggableBehaviour(PetBase pet, Draggable draggable, PetLeftRightMovementBehaviour? movement)
    : PetDraggableBehaviour(pet, draggable)
{
    private readonly PetLeftRightMovementBehaviour? _movementBehaviour = movement;

    public override void Draggable_onPointerDrag(DragInputData inputData)
    {
        base.Draggable_onPointerDrag(inputData);
        _movementBehaviour?.CheckPositionAndFlip();
    }
}

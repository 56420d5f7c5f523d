namespace Framework.Extensions.Pets;

/// <summary>
/// Answers a finger that touches a pet. A press makes the pet wake up and stand still, a tap makes it do the next thing of its sequence,
/// and while it is carried, it dangles.
/// </summary>
public class PetDraggableBehaviour : PetBehaviour, IPetDraggableBehaviour, IDisposable
{
    protected readonly Draggable draggable;
    protected Contact2D? currentCollision; // where the pet landed last; null if it was put down and didn't fall

    private bool _isFalling; // until the pet has landed or was put down; meanwhile, it answers neither presses nor taps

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

    /// <summary>The surface on which the pet is. This is always its parent, also after a load.</summary>
    public virtual PlacementCollider? CurrentPlacement => pet.Transform.Parent?.GetComponent<PlacementCollider>();

    /// <summary>Where the pet landed last, or null if it isn't there any more.</summary>
    public virtual Contact2D? CurrentCollision
    {
        get
        {
            Collider2D? ground = currentCollision?.Collider;
            bool isStillThere = ground != null && pet.Transform.Parent == ground.Transform;
            return isStillThere ? currentCollision : null;
        }
    }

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

    /// <summary>Makes the pet wake up and stand still.</summary>
    public virtual void Draggable_onPointerDown(DownInputData inputData)
    {
        if (_isFalling || IsInSocket()) return;
        PetAnimator? animator = pet.GetComponent<PetAnimator>();
        bool isJumping = animator is { IsJumpAnimationPlaying: true };
        if (isJumping) animator!.SetToIdle();

        bool standsStill = pet.CurrentState == StateType.Standing && pet.CurrentMovementMode == MovementMode.None && !isJumping;
        if (!standsStill) pet.ChangeState(StateType.Standing);
    }

    /// <summary>Nothing calls this, as no pet does anything when the finger leaves it.</summary>
    public virtual void Draggable_onPointerUp(UpInputData inputData) { }

    /// <summary>Makes the pet do the next thing of its sequence.</summary>
    public virtual void Draggable_onPointerTap(UpInputData inputData)
    {
        if (!_isFalling && !IsInSocket()) pet.PlayNextTapSequence();
    }

    public virtual void Draggable_OnPlacedOnGround(PlacementCollider placement) => StandOn(null);

    public virtual void Draggable_OnFellDown(Contact2D collision, DraggableBase draggableBase) => StandOn(collision);

    /// <summary>Makes the pet dangle from the finger.</summary>
    public virtual void Draggable_onPointerDrag(DragInputData inputData)
    {
        if (pet.CurrentState != StateType.Dragged) pet.ChangeState(StateType.Dragged);
    }

    private void Draggable_OnDroppedInAir(DraggableBase dropped) => _isFalling = true;

    private bool IsInSocket() => pet.Transform.Parent?.GetComponent<Socket>() is not null;

    /// <param name="landing">Where the pet has landed, or null if it was put down.</param>
    private void StandOn(Contact2D? landing)
    {
        currentCollision = landing;
        _isFalling = false;
        pet.ChangeState(StateType.Standing);
    }
}

/// <summary>Answers a finger as every pet does, and turns the pet to where it is carried.</summary>
public class PetFlipInAirDraggableBehaviour(PetBase pet, Draggable draggable, PetLeftRightMovementBehaviour? movement)
    : PetDraggableBehaviour(pet, draggable)
{
    public override void Draggable_onPointerDrag(DragInputData inputData)
    {
        base.Draggable_onPointerDrag(inputData);
        movement?.CheckPositionAndFlip();
    }
}

namespace Framework.Extensions.Pets;

/// <summary>A pet with all that a pet can do: it walks or runs, hops, calls, blinks, gets dirty and follows a finger.</summary>
[Saved]
public class DefaultPet : Pet
{
    // Units a frame.
    public float walkingSpeed = 0.02f;
    public float runningSpeed = 0.04f;

    protected IPetAnimationBehaviour? petTailWiggleAnimationBehaviour; // for a pet whose tail has pictures of its own
    protected PetJumpTrick jumpTrick = null!;
    protected IPetAnimationBehaviour[] allAnimationReferences = []; // what it does by itself
    protected PetAnimator? petAnimator;

    protected override void WhenCreated()
    {
        petAnimator = GetComponent<PetAnimator>();
        base.WhenCreated();
        WhenGone(() => petTailWiggleAnimationBehaviour?.Stop());
    }

    /// <summary>It walks or runs, as it likes; on nothing that it could walk on, it stays.</summary>
    public override void StartMovement()
    {
        PlacementCollider? placement = petDraggableBehaviour?.CurrentPlacement;
        Contact2D? collision = petDraggableBehaviour?.CurrentCollision;
        if (petMovementBehaviour is not PetLeftRightMovementBehaviour walk || (placement is null && collision is null))
        {
            Debug.LogWarning($"{GetType()} no polygon or edge collider to move on!", this);
            return;
        }

        bool walks = Chance.Range(0, 2) == 1;
        (walk.MoveSpeedValue, currentMovementMode) =
            walks ? (walkingSpeed, MovementMode.Walking) : (runningSpeed, MovementMode.Running);
        if (walks) PlayWalkSound();
        else PlayRunSound();
        if (placement is not null) walk.Move(placement);
        else walk.Move(collision!.Value);
    }

    public override void StartMovementAnimation()
    {
        if (currentMovementMode != MovementMode.None) base.StartMovementAnimation();
    }

    public override void PlayRandomAnimation()
    {
        if (allAnimationReferences.Length == 0) return;
        switch (allAnimationReferences[Chance.Range(0, allAnimationReferences.Length)])
        {
            case PetSittingStateAnimationBehaviour: SetToSittingState(); break;
            case PetSleepingStateAnimationBehaviour: SetToSleepingState(); break;
            case var other: other.Start(); break;
        }
    }

    public void PlayJumpTrick()
    {
        if (currentState == StateType.Standing)
        {
            PlayTrick(PetTrickType.Jump);
            PlayJumpSound();
        }
        petTailWiggleAnimationBehaviour?.Start();
    }

    protected override IPetMovementBehaviour GetMovementBehaviour()
    {
        petMovementBehaviour?.Stop();
        petMovementAnimationBehaviour?.Stop();
        petMovementAnimationBehaviour = null;
        return new PetLeftRightMovementBehaviour(this, currentMovementMode switch
        {
            MovementMode.Running => runningSpeed,
            MovementMode.Walking => walkingSpeed,
            _ => 0,
        });
    }

    protected override IPetAnimationBehaviour GetMovementAnimationBehaviour() =>
        new PetFourLegsMovementAnimationBehaviour(this, petAnimator);

    protected override IPetStateBehaviour GetStateBehaviour()
    {
        var sleeping = new PetSleepingStateAnimationBehaviour(petAnimator);
        var sitting = new PetSittingStateAnimationBehaviour(petAnimator);
        allAnimationReferences = [.. allAnimationReferences, sleeping, sitting];
        return new PetStateBehaviour(this,
        [
            new PetStandingStateAnimationBehaviour(petAnimator), sleeping, sitting,
            new PetDraggedStateAnimationBehaviour(petAnimator),
        ]);
    }

    protected override IPetDirtBehaviour GetDirtBehaviour() => new PetDirtBehaviour(this);

    protected override IPetBlinkBehaviour GetBlinkBehaviour() => new PetBlinkBehaviour(this);

    protected override IPetAnimationBehaviour GetMouthAnimationBehaviour() => new PetMouthAnimationBehaviour(this, mouth);

    protected override IPetTricksBehaviour GetTricksBehaviour()
    {
        petTrickBehaviour?.Stop();
        jumpTrick = new PetJumpTrick(petAnimator);
        allAnimationReferences = [.. allAnimationReferences, jumpTrick];
        return new PetSimpleTricksBehaviour(this, [jumpTrick]);
    }

    protected override IPetSocketBehaviour GetSocketBehaviour() => new PetSocketBehaviour(this, socketHandler);

    protected override IPetDraggableBehaviour GetDraggableBehaviour() => new PetFlipInAirDraggableBehaviour(
        this, socketHandler.draggable, petMovementBehaviour as PetLeftRightMovementBehaviour);

    protected override void CreateSpecificBehaviours()
    {
        if (HasAnimator()) CreatePlaySoundBehaviour();
    }

    /// <summary>It also calls by itself.</summary>
    protected void CreatePlaySoundBehaviour() =>
        allAnimationReferences = [.. allAnimationReferences, new PetPlayTapSoundBehaviour(this)];

    protected bool HasAnimator()
    {
        if (petAnimator is not null) return true;
        Debug.LogError($"{GetType()} Requires a pet animator controller component on it!", this);
        return false;
    }
}

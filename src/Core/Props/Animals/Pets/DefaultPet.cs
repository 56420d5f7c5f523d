namespace Framework.Extensions.Pets;

/// <summary>
/// A pet with all that a pet can do: it walks or runs, jumps, calls, blinks, gets dirty, sits and sleeps. This class makes a behaviour for
/// each of these abilities.
/// </summary>
[Saved]
public class DefaultPet : Pet
{
    public float walkingSpeed = 0.02f; // units a frame, of which there are 30 a second
    public float runningSpeed = 0.04f; // units a frame

    protected IPetAnimationBehaviour? petTailWiggleAnimationBehaviour; // for a species whose tail has pictures of its own; none has yet
    protected PetJumpTrick jumpTrick = null!;

    // What the pet does now and then by itself. Some of the methods that make behaviours add to this list. Each is called once.
    protected IPetAnimationBehaviour[] allAnimationReferences = [];

    protected PetAnimator? petAnimator;

    protected override void WhenCreated()
    {
        petAnimator = GetComponent<PetAnimator>();
        base.WhenCreated();
        WhenGone(() => petTailWiggleAnimationBehaviour?.Stop());
    }

    /// <summary>Makes the pet walk or run, at random. It stays if it is on nothing that it could walk on.</summary>
    public override void StartMovement()
    {
        PlacementCollider? surface = petDraggableBehaviour?.CurrentPlacement;
        Contact2D? landing = petDraggableBehaviour?.CurrentCollision;
        bool hasGround = surface is not null || landing is not null;
        if (!hasGround || petMovementBehaviour is not PetLeftRightMovementBehaviour legs)
        {
            Debug.LogWarning($"{GetType()} no polygon or edge collider to move on!", this);
            return;
        }

        bool walks = Chance.Range(0, 2) == 1;
        if (walks)
        {
            currentMovementMode = MovementMode.Walking;
            legs.MoveSpeedValue = walkingSpeed;
            PlayWalkSound();
        }
        else
        {
            currentMovementMode = MovementMode.Running;
            legs.MoveSpeedValue = runningSpeed;
            PlayRunSound();
        }

        if (surface is not null) legs.Move(surface);
        else legs.Move(landing!.Value);
    }

    public override void StartMovementAnimation()
    {
        bool hasSetOff = currentMovementMode != MovementMode.None;
        if (hasSetOff) base.StartMovementAnimation();
    }

    /// <summary>Makes the pet sit down, fall asleep, jump or call, at random.</summary>
    public override void PlayRandomAnimation()
    {
        if (allAnimationReferences.Length == 0) return;
        IPetAnimationBehaviour chosen = allAnimationReferences[Chance.Range(0, allAnimationReferences.Length)];

        // A new pose is also a new state of the pet.
        if (chosen is PetSittingStateAnimationBehaviour) SetToSittingState();
        else if (chosen is PetSleepingStateAnimationBehaviour) SetToSleepingState();
        else chosen.Start();
    }

    /// <summary>Makes the pet jump for joy if it stands, and wag its tail.</summary>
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
        float speed = currentMovementMode switch
        {
            MovementMode.Running => runningSpeed,
            MovementMode.Walking => walkingSpeed,
            _ => 0,
        };
        return new PetLeftRightMovementBehaviour(this, speed);
    }

    protected override IPetAnimationBehaviour GetMovementAnimationBehaviour() =>
        new PetFourLegsMovementAnimationBehaviour(this, petAnimator);

    protected override IPetStateBehaviour GetStateBehaviour()
    {
        var standing = new PetStandingStateAnimationBehaviour(petAnimator);
        var sitting = new PetSittingStateAnimationBehaviour(petAnimator);
        var sleeping = new PetSleepingStateAnimationBehaviour(petAnimator);
        var dragged = new PetDraggedStateAnimationBehaviour(petAnimator);
        allAnimationReferences = [.. allAnimationReferences, sleeping, sitting];
        return new PetStateBehaviour(this, [standing, sleeping, sitting, dragged]);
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

    /// <summary>Lets the pet call now and then by itself.</summary>
    protected void CreatePlaySoundBehaviour() =>
        allAnimationReferences = [.. allAnimationReferences, new PetPlayTapSoundBehaviour(this)];

    /// <summary>Returns whether the pet has an animator, and logs an error if not.</summary>
    protected bool HasAnimator()
    {
        if (petAnimator is not null) return true;
        Debug.LogError($"{GetType()} Requires a pet animator controller component on it!", this);
        return false;
    }
}

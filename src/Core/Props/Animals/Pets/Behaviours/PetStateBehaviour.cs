namespace Framework.Extensions.Pets;

/// <summary>Takes the pose of the state that a pet is in.</summary>
public class PetStateBehaviour(PetBase pet, PetBaseStateAnimationBehaviour[] animations) : PetBehaviour(pet), IPetStateBehaviour
{
    public void Update()
    {
        foreach (PetBaseStateAnimationBehaviour animation in animations)
        {
            if (animation.State != pet.CurrentState) continue;
            animation.Start();
            return;
        }
    }
}

/// <summary>The pose of one state.</summary>
public abstract class PetBaseStateAnimationBehaviour(StateType state, PetAnimator? poses) : IPetAnimationBehaviour
{
    public readonly StateType State = state;

    protected readonly PetAnimator? animator = poses;

    public virtual bool IsExecuting => false;

    public virtual void Start() { }

    public virtual void Stop() { }
}

public class PetStandingStateAnimationBehaviour(PetAnimator? poses) : PetBaseStateAnimationBehaviour(StateType.Standing, poses)
{
    public override void Start() => animator.OrNone()?.SetToIdle();
}

public class PetSittingStateAnimationBehaviour(PetAnimator? poses) : PetBaseStateAnimationBehaviour(StateType.Sitting, poses)
{
    public override void Start() => animator.OrNone()?.StartSitAnimation();

    public override void Stop() => animator.OrNone()?.SetToIdle();
}

public class PetSleepingStateAnimationBehaviour(PetAnimator? poses) : PetBaseStateAnimationBehaviour(StateType.Sleeping, poses)
{
    public override void Start() => animator.OrNone()?.StartSleepAnimation();

    public override void Stop() => animator.OrNone()?.SetToIdle();
}

public class PetDraggedStateAnimationBehaviour(PetAnimator? poses) : PetBaseStateAnimationBehaviour(StateType.Dragged, poses)
{
    public override void Start() => animator.OrNone()?.StartDragAnimation();

    public override void Stop() => animator.OrNone()?.SetToIdle();
}

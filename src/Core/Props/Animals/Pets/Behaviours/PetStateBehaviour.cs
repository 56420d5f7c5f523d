namespace Framework.Extensions.Pets;

/// <summary>Makes a pet take the pose of its present state.</summary>
public class PetStateBehaviour(PetBase pet, PetBaseStateAnimationBehaviour[] poses) : PetBehaviour(pet), IPetStateBehaviour
{
    /// <summary>Called at each change of the state.</summary>
    public void Update()
    {
        foreach (PetBaseStateAnimationBehaviour pose in poses)
        {
            if (pose.State == pet.CurrentState) pose.Start();
        }
    }
}

/// <summary>The pose that a pet takes in one state. When the pose stops, the pet stands again.</summary>
public abstract class PetBaseStateAnimationBehaviour(StateType state, PetAnimator? animator) : IPetAnimationBehaviour
{
    public readonly StateType State = state;

    protected readonly PetAnimator? animator = animator;

    /// <summary>Always false, as the pet takes the pose at once.</summary>
    public virtual bool IsExecuting => false;

    public virtual void Start() { }

    public virtual void Stop() { }
}

public class PetStandingStateAnimationBehaviour(PetAnimator? petAnimator) : PetBaseStateAnimationBehaviour(StateType.Standing, petAnimator)
{
    public override void Start() => animator.OrNone()?.SetToIdle();
}

public class PetSittingStateAnimationBehaviour(PetAnimator? petAnimator) : PetBaseStateAnimationBehaviour(StateType.Sitting, petAnimator)
{
    public override void Start() => animator.OrNone()?.StartSitAnimation();

    public override void Stop() => animator.OrNone()?.SetToIdle();
}

public class PetSleepingStateAnimationBehaviour(PetAnimator? petAnimator) : PetBaseStateAnimationBehaviour(StateType.Sleeping, petAnimator)
{
    public override void Start() => animator.OrNone()?.StartSleepAnimation();

    public override void Stop() => animator.OrNone()?.SetToIdle();
}

public class PetDraggedStateAnimationBehaviour(PetAnimator? petAnimator) : PetBaseStateAnimationBehaviour(StateType.Dragged, petAnimator)
{
    public override void Start() => animator.OrNone()?.StartDragAnimation();

    public override void Stop() => animator.OrNone()?.SetToIdle();
}

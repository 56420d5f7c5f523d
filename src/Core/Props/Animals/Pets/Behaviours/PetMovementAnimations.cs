namespace Framework.Extensions.Pets;

/// <summary>Moves the legs of a pet while it walks or runs.</summary>
public class PetFourLegsMovementAnimationBehaviour(PetBase pet, PetAnimator? animator) : PetBehaviour(pet), IPetAnimationBehaviour
{
    public bool IsExecuting { get; private set; }

    public void Start()
    {
        IsExecuting = true;
        if (pet.CurrentMovementMode == MovementMode.Walking) animator.OrNone()?.StartWalkAnimation();
        else animator.OrNone()?.StartRunAnimation();
    }

    public void Stop()
    {
        IsExecuting = false;
        animator.OrNone()?.SetToIdle();
    }
}

namespace Framework.Extensions.Pets;

/// <summary>Makes a pet do the tricks that it knows.</summary>
public class PetSimpleTricksBehaviour(PetBase pet, IPetTrick[] tricks) : PetBehaviour(pet), IPetTricksBehaviour
{
    private IPetTrick? _lastTrick;

    public PetTrickType CurrentTrick => _lastTrick?.TrickType ?? PetTrickType.None;

    /// <summary>Starts a trick, if the pet knows it.</summary>
    public void Start(PetTrickType type)
    {
        foreach (IPetTrick trick in tricks)
        {
            if (trick.TrickType != type) continue;
            _lastTrick = trick;
            trick.Start();
            return;
        }
    }

    public void Stop()
    {
        foreach (IPetTrick trick in tricks) trick.Stop();
    }
}

/// <summary>Makes a pet jump on the spot.</summary>
public class PetJumpTrick(PetAnimator? animator) : IPetTrick, IPetAnimationBehaviour
{
    public PetTrickType TrickType => PetTrickType.Jump;

    public bool IsExecuting => animator.OrNone() is { IsJumpAnimationPlaying: true };

    public void Start()
    {
        if (animator == null) return;
        animator.StartJumpAnimation();
        animator.GetComponent<PetBase>()?.PlayJumpSound();
    }

    public void Stop() => animator.OrNone()?.StopJumpAnimation();
}

namespace Framework.Extensions.Pets;

/// <summary>Does whichever of a pet's tricks is asked for.</summary>
public class PetSimpleTricksBehaviour(PetBase pet, IPetTrick[] tricks) : PetBehaviour(pet), IPetTricksBehaviour
{
    private readonly IPetTrick[] _petTricks = tricks;
    private IPetTrick? _currentTrick;

    public PetTrickType CurrentTrick => _currentTrick?.TrickType ?? PetTrickType.None;

    public void Start(PetTrickType type)
    {
        foreach (IPetTrick trick in _petTricks)
        {
            if (trick.TrickType != type) continue;
            _currentTrick = trick;
            trick.Start();
            return;
        }
    }

    public void Stop()
    {
        foreach (IPetTrick trick in _petTricks) trick.Stop();
    }
}

/// <summary>A leap on the spot.</summary>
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

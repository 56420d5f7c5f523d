using Framework.Actions;

namespace Framework.Extensions.Pets;

/// <summary>Wags a tail that has pictures of its own, now and then.</summary>
public class PetTailWiggleAnimationBehaviour(PetBase pet, ActionBaseAnimator? animator) : PetBehaviour(pet), IPetAnimationBehaviour
{
    public const float MIN_TAIL_ANIMATION_INTERVAL = 5; // seconds
    public const float MAX_TAIL_ANIMATION_INTERVAL = 10; // seconds
    public const float MIN_TAIL_TAIL_ANIMATION_DURATION = 3; // seconds
    public const float MAX_TAIL_TAIL_ANIMATION_DURATION = 6; // seconds

    private readonly VaryingWait _wait = new();
    private bool _shouldTryToRandomStart = true;
    private Routine? _wiggling;

    public bool ShouldTryToRandomStart { get => _shouldTryToRandomStart; set => _shouldTryToRandomStart = value; }

    public bool IsExecuting => _animator is { isOn: true };

    private ActionBaseAnimator? _animator => animator.OrNone();

    public void Start()
    {
        _animator?.Execute();
        if (_shouldTryToRandomStart && _wiggling is not { IsRunning: true })
            _wiggling = managerRunner?.StartRoutine(IE_Wiggle());
    }

    public void Stop()
    {
        HoldStill();
        _shouldTryToRandomStart = false;
        managerRunner?.StopRoutine(_wiggling);
    }

    private IEnumerator IE_Wiggle()
    {
        while (_shouldTryToRandomStart)
        {
            yield return _wait.Seconds(Chance.Range(MIN_TAIL_ANIMATION_INTERVAL, MAX_TAIL_ANIMATION_INTERVAL));
            _animator?.Execute();
            yield return _wait.Seconds(Chance.Range(MIN_TAIL_TAIL_ANIMATION_DURATION, MAX_TAIL_TAIL_ANIMATION_DURATION));
            HoldStill();
        }
    }

    private void HoldStill()
    {
        _animator?.Pause();
        _animator?.Display(0, 1);
    }
}

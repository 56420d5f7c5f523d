using Framework.Actions;

namespace Framework.Extensions.Pets;

/// <summary>Makes a pet wag its tail now and then. This is for a tail that has pictures of its own.</summary>
/// <param name="tail">Shows the pictures of the tail one after another.</param>
public class PetTailWiggleAnimationBehaviour(PetBase pet, ActionBaseAnimator? tail) : PetBehaviour(pet), IPetAnimationBehaviour
{
    // Seconds. The pause and the wagging after it are of another length each time, by chance.
    public const float MIN_TAIL_ANIMATION_INTERVAL = 5;
    public const float MAX_TAIL_ANIMATION_INTERVAL = 10;
    public const float MIN_TAIL_TAIL_ANIMATION_DURATION = 3;
    public const float MAX_TAIL_TAIL_ANIMATION_DURATION = 6;

    private readonly VaryingWait _wait = new();
    private Routine? _wagging;

    /// <summary>Whether the pet also wags its tail by itself, again and again, once it has been started.</summary>
    public bool ShouldTryToRandomStart { get; set; } = true;

    public bool IsExecuting => tail.OrNone() is { isOn: true };

    public void Start()
    {
        tail.OrNone()?.Execute();
        if (ShouldTryToRandomStart && _wagging is not { IsRunning: true })
            _wagging = managerRunner?.StartRoutine(IE_Wag());
    }

    public void Stop()
    {
        HoldStill();
        ShouldTryToRandomStart = false;
        managerRunner?.StopRoutine(_wagging);
    }

    private IEnumerator IE_Wag()
    {
        while (ShouldTryToRandomStart)
        {
            yield return _wait.Seconds(Chance.Range(MIN_TAIL_ANIMATION_INTERVAL, MAX_TAIL_ANIMATION_INTERVAL));
            tail.OrNone()?.Execute();
            yield return _wait.Seconds(Chance.Range(MIN_TAIL_TAIL_ANIMATION_DURATION, MAX_TAIL_TAIL_ANIMATION_DURATION));
            HoldStill();
        }
    }

    private void HoldStill()
    {
        tail.OrNone()?.Pause();
        tail.OrNone()?.Display(0, 1);
    }
}

using Framework.Actions;

namespace Framework.Extensions.Pets;

/// <summary>
/// Makes a pet wag its tail now and then. This is for a tail that has pictures of its own. The present species have none, so nothing
/// creates this class yet.
/// </summary>
/// <param name="tail">Shows the pictures of the tail one after another.</param>
public class PetTailWiggleAnimationBehaviour(PetBase pet, ActionBaseAnimator? tail) : PetBehaviour(pet), IPetAnimationBehaviour
{
    // Seconds. Each wagging and the pause after it have a random length.
    public const float MIN_TAIL_ANIMATION_INTERVAL = 5;
    public const float MAX_TAIL_ANIMATION_INTERVAL = 10;
    public const float MIN_TAIL_TAIL_ANIMATION_DURATION = 3;
    public const float MAX_TAIL_TAIL_ANIMATION_DURATION = 6;

    private readonly VaryingWait _wait = new();
    private Routine? _wagging;

    /// <summary>Whether the pet wags its tail again and again once it has begun, and not only once.</summary>
    public bool ShouldTryToRandomStart { get; set; } = true;

    public bool IsExecuting => tail.OrNone() is { isOn: true };

    /// <summary>Wags the tail at once.</summary>
    public void Start() => managerRunner?.Restart(ref _wagging, IE_Wag());

    public void Stop()
    {
        managerRunner?.StopRoutine(_wagging);
        HoldStill();
    }

    private IEnumerator IE_Wag()
    {
        do
        {
            tail.OrNone()?.Execute();
            yield return _wait.Seconds(Chance.Range(MIN_TAIL_TAIL_ANIMATION_DURATION, MAX_TAIL_TAIL_ANIMATION_DURATION));
            HoldStill();
            yield return _wait.Seconds(Chance.Range(MIN_TAIL_ANIMATION_INTERVAL, MAX_TAIL_ANIMATION_INTERVAL));
        }
        while (ShouldTryToRandomStart);
    }

    private void HoldStill()
    {
        tail.OrNone()?.Pause();
        tail.OrNone()?.Display(newIndex: 0, newDirection: 1);
    }
}

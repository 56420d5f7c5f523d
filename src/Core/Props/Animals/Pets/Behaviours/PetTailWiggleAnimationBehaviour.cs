using Framework.Actions;

namespace Framework.Extensions.Pets;

/// <summary>
/// Makes a pet wag its tail now and then. This is for a tail that has pictures of its own. The present species have none, so nothing
/// creates this class yet.
/// </summary>
/// <param name="tail">Shows the pictures of the tail one after another.</param>
public class PetTailWiggleAnimationBehaviour(PetBase pet, ActionBaseAnimator? tail) : PetBehaviour(pet), IPetAnimationBehaviour
{
    // Seconds. The pause and the wagging after it have a random length each time.
    public const float MIN_TAIL_ANIMATION_INTERVAL = 5;
    public const float MAX_TAIL_ANIMATION_INTERVAL = 10;
    public const float MIN_TAIL_TAIL_ANIMATION_DURATION = 3;
    public const float MAX_TAIL_TAIL_ANIMATION_DURATION = 6;

    private readonly VaryingWait _wait = new();
    private Routine? _wagging;

    /// <summary>
    /// Whether the pet also wags its tail by itself, again and again, once it has been started. <see cref="Stop"/> sets this to false.
    /// </summary>
    public bool ShouldTryToRandomStart { get; set; } = true;

    public bool IsExecuting => tail.OrNone() is { isOn: true };

    /// <summary>Wags the tail at once. The first wagging goes on through the first pause, until the end of the next wagging.</summary>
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
        tail.OrNone()?.Display(newIndex: 0, newDirection: 1);
    }
}

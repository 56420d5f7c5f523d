namespace Framework.Extensions.Pets;

/// <summary>Makes a pet blink now and then.</summary>
public class PetBlinkBehaviour(PetBase pet) : PetBehaviour(pet), IPetBlinkBehaviour
{
    // Seconds. A blink and the pause before it are of another length each time, by chance.
    public const float BLINK_TIME_MIN = 0.1f;
    public const float BLINK_TIME_MAX = 0.3f;
    public const float BLINK_PAUSE_MIN = 2;
    public const float BLINK_PAUSE_MAX = 6;

    private readonly VaryingWait _wait = new();
    private Routine? _blinking;

    public bool IsExecuting { get; private set; }

    public void StartBlinking()
    {
        pet.OpenEyes();
        IsExecuting = true;
        _blinking ??= managerRunner?.StartRoutine(IE_Blink());
    }

    /// <summary>Stops the blinking. The eyes stay open or closed, as they are.</summary>
    public void StopBlinking() => IsExecuting = false;

    // This routine also runs on while the pet doesn't blink. A new one whenever the pet wakes up by itself would allocate memory.
    private IEnumerator IE_Blink()
    {
        while (true)
        {
            yield return _wait.Seconds(Chance.Range(BLINK_PAUSE_MIN, BLINK_PAUSE_MAX));
            if (pet == null) yield break;
            if (!IsExecuting) continue;

            pet.CloseEyes();
            yield return _wait.Seconds(Chance.Range(BLINK_TIME_MIN, BLINK_TIME_MAX));
            if (pet == null) yield break;
            if (IsExecuting) pet.OpenEyes();
        }
    }
}

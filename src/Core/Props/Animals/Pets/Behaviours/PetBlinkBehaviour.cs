namespace Framework.Extensions.Pets;

/// <summary>Shuts a pet's eyes for a moment now and then.</summary>
public class PetBlinkBehaviour(PetBase pet) : PetBehaviour(pet), IPetBlinkBehaviour
{
    public const float BLINK_TIME_MIN = 0.1f; // seconds
    public const float BLINK_TIME_MAX = 0.3f; // seconds
    public const float BLINK_PAUSE_MIN = 2; // seconds
    public const float BLINK_PAUSE_MAX = 6; // seconds

    private readonly VaryingWait _wait = new();
    private float _blinkInterval;
    private bool _shouldBlink;
    private Routine? _blinking;

    public bool IsExecuting { get; private set; }

    public void StartBlinking()
    {
        StopBlinking();
        pet.OpenEyes();
        IsExecuting = _shouldBlink = true;
        _blinking ??= managerRunner?.StartRoutine(IE_Blink());
    }

    /// <summary>Its eyes stay as they are.</summary>
    public void StopBlinking() => IsExecuting = _shouldBlink = false;

    // It goes on while the pet sleeps, for a pet that wakes by itself should leave no garbage.
    private IEnumerator IE_Blink()
    {
        while (true)
        {
            _blinkInterval = Chance.Range(BLINK_PAUSE_MIN, BLINK_PAUSE_MAX);
            yield return _wait.Seconds(_blinkInterval);
            if (pet == null) yield break;
            if (!_shouldBlink) continue;

            pet.CloseEyes();
            yield return _wait.Seconds(Chance.Range(BLINK_TIME_MIN, BLINK_TIME_MAX));
            if (pet == null) yield break;
            if (_shouldBlink) pet.OpenEyes();
        }
    }
}

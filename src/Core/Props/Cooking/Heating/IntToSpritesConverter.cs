namespace Framework.Extensions;

/// <summary>Shows a number on a row of digits, and can count it down by the second.</summary>
[Saved]
public class IntToSpritesConverter
{
    public int currentShowingNumber;
    public Sprite[] digitalNumberSprites = []; // by the digit that they show
    public SpriteRenderer[] digitalNumberSpriteRenderers = []; // from the units upwards
    public Behaviour? monoBehaviour; // hosts the countdown

    private Routine? _countDown;

    /// <summary>For the loader.</summary>
    public IntToSpritesConverter() { }

    public IntToSpritesConverter(Sprite[] sprites, SpriteRenderer[] renderers, Behaviour host)
    {
        digitalNumberSprites = sprites;
        digitalNumberSpriteRenderers = renderers;
        monoBehaviour = host;
    }

    /// <summary>The 0, too, has been shown for a second.</summary>
    public event Action? CountDownFinished;

    /// <summary>With zeros in front; of a number that is too long, only its end.</summary>
    public void ShowNumber(int number)
    {
        currentShowingNumber = number;
        int rest = Math.Max(number, 0);
        foreach (SpriteRenderer place in digitalNumberSpriteRenderers)
        {
            place.OrNone()?.Sprite = PictureOf(rest % 10) ?? PictureOf(0);
            rest /= 10;
        }
    }

    public void StartCountDown(int seconds)
    {
        monoBehaviour?.StopRoutine(_countDown);
        _countDown = monoBehaviour?.StartRoutine(IE_CountDown(seconds));
    }

    /// <returns>The number that stays.</returns>
    public int PauseCountDown()
    {
        monoBehaviour?.StopRoutine(_countDown);
        return currentShowingNumber;
    }

    /// <summary>The number that is there begins its second anew.</summary>
    public void ResumeCountDown() => StartCountDown(currentShowingNumber);

    public void ResetCountDown()
    {
        monoBehaviour?.StopRoutine(_countDown);
        ShowNumber(0);
    }

    private IEnumerator IE_CountDown(int seconds)
    {
        for (int left = seconds; left >= 0; left--)
        {
            ShowNumber(left);
            yield return Wait.Seconds(1);
        }
        CountDownFinished?.Invoke();
    }

    private Sprite? PictureOf(int digit) => digit < digitalNumberSprites.Length ? digitalNumberSprites[digit] : null;
}

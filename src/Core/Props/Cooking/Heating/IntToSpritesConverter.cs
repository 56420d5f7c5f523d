namespace Framework.Extensions;

/// <summary>A display of digits, as on a kitchen timer. It shows a number, and can count down, one number a second.</summary>
[Saved]
public class IntToSpritesConverter
{
    public int currentShowingNumber;
    public Sprite[] digitalNumberSprites = []; // the pictures of the digits from 0 to 9
    public SpriteRenderer[] digitalNumberSpriteRenderers = []; // the places of the digits, from right to left
    public Behaviour? monoBehaviour; // the component that runs the countdown

    private Routine? _countDown;

    /// <summary>Creates an empty display, for a save to fill.</summary>
    public IntToSpritesConverter() { }

    public IntToSpritesConverter(Sprite[] sprites, SpriteRenderer[] renderers, Behaviour host)
    {
        digitalNumberSprites = sprites;
        digitalNumberSpriteRenderers = renderers;
        monoBehaviour = host;
    }

    /// <summary>A countdown has ended, after a second at 0.</summary>
    public event Action? CountDownFinished;

    /// <summary>Shows a number with leading zeros. If it has too many digits, only the last ones are seen.</summary>
    public void ShowNumber(int number)
    {
        currentShowingNumber = number;
        int rest = Math.Max(number, 0);
        foreach (SpriteRenderer place in digitalNumberSpriteRenderers)
        {
            place.OrNone()?.Sprite = PictureOf(rest % 10);
            rest /= 10;
        }
    }

    public void StartCountDown(int seconds)
    {
        monoBehaviour?.StopRoutine(_countDown);
        _countDown = monoBehaviour?.StartRoutine(IE_CountDown(seconds));
    }

    /// <returns>The number at which the countdown has stopped.</returns>
    public int PauseCountDown()
    {
        monoBehaviour?.StopRoutine(_countDown);
        return currentShowingNumber;
    }

    /// <summary>Counts down from the number that is shown, which stays for another whole second.</summary>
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

    /// <summary>Returns the picture of a digit, or that of 0 if the digit has none. Without any pictures, returns null.</summary>
    private Sprite? PictureOf(int digit) =>
        digitalNumberSprites.ElementAtOrDefault(digit) ?? digitalNumberSprites.FirstOrDefault();
}

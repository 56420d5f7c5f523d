namespace Framework.Core;

/// <summary>
/// A sum of two small numbers, such as 3 + 4, with buttons for the digits from 1 to 9. It keeps small children from leaving the game: only
/// a right answer leads out of it. The first digit that is tapped is the answer.
/// </summary>
public class ParentalGate : Behaviour
{
    private const string TAPPED_TRIGGER = "Tapped"; // of a button's animator
    private const int LARGEST_SUM = 9;
    private const float FLASH_SECONDS = 0.5f; // in which a button with a wrong digit fades from red to white
    private const float DOUBLE_CLICK_SECONDS = 0.5f;

    [Saved] private Button[] _buttons = []; // for 1 to 9
    [Saved] private Text[] _numberTexts = []; // the two numbers to add
    [Saved] private Button _closeButton = null!;
    public int allowedMistakes; // how many wrong digits are forgiven. They flash red and don't count as the answer

    private Animator?[] _buttonAnimators = [];
    private Routine?[] _flashes = []; // of each button
    private int _sum;
    private int? _answer; // the digit that counts
    private bool _isReady; // stays false if a gate from the web host is broken and its start fails. Then the gate goes away
    private bool _isClosed; // the gate was closed without an answer
    private float _openedAt; // seconds

    /// <summary>The gate that is on the screen, or null.</summary>
    public static ParentalGate? Shown { get => field.OrNone(); private set; }

    public void SetParts(Button[] digits, Text[] numbers, Button close)
    {
        _buttons = digits;
        _numberTexts = numbers;
        _closeButton = close;
    }

    protected override void WhenCreated()
    {
        Shown = this;
        OpenViews.Add(this, CloseClicked);
        _buttonAnimators = Array.ConvertAll(_buttons, button => button.GetComponent<Animator>());
        _flashes = new Routine?[_buttons.Length];
        foreach ((int index, Button button) in _buttons.Index()) WhenTapped(button, () => AnswerWith(index));
        WhenTapped(_closeButton, CloseClicked);
        _openedAt = Time.UnscaledNow;
        _sum = ShowRandomSum();
        _isReady = true;
    }

    /// <summary>Waits until somebody answers or closes the gate, and then destroys it.</summary>
    /// <returns>Whether the answer was right.</returns>
    public async Task<bool> ShowAsync(CancellationToken cancellation)
    {
        try
        {
            await MainThread.Until(() => !_isReady || _isClosed || _answer is not null, cancellation);
            return _isReady && !_isClosed && _answer == _sum;
        }
        finally
        {
            if (this != null) Destroy(GameObject);
        }
    }

    /// <summary>Closes the gate without an answer.</summary>
    public void CloseClicked() => _isClosed = true;

    /// <summary>
    /// Calls an action at each tap on a button. A tap right after the gate has opened is ignored: it is the second half of the double click
    /// that has opened it.
    /// </summary>
    private void WhenTapped(Button button, Action action) => button.Clicked.AddListener(() =>
    {
        if (Time.UnscaledNow - _openedAt >= DOUBLE_CLICK_SECONDS) action();
    });

    /// <summary>Chooses two numbers by chance, and shows them.</summary>
    /// <returns>The sum of the two numbers.</returns>
    private int ShowRandomSum()
    {
        // Chance never gives the second of its two limits. So the first number is at most 8, and leaves at least 1 for the second.
        int firstNumber = Chance.Range(1, LARGEST_SUM);
        int secondNumber = Chance.Range(1, LARGEST_SUM - firstNumber + 1);
        _numberTexts[0].Value = $"{firstNumber}";
        _numberTexts[1].Value = $"{secondNumber}";
        return firstNumber + secondNumber;
    }

    private void AnswerWith(int buttonIndex)
    {
        _buttonAnimators[buttonIndex]?.SetTrigger(TAPPED_TRIGGER);
        if (_answer is not null) return;
        int digit = buttonIndex + 1;
        if (digit != _sum && allowedMistakes > 0)
        {
            allowedMistakes--;
            FlashRed(buttonIndex);
        }
        else _answer = digit;
    }

    private void FlashRed(int buttonIndex)
    {
        StopRoutine(_flashes[buttonIndex]);
        _flashes[buttonIndex] = StartRoutine(IE_FadeFromRed(_buttons[buttonIndex].GetRequiredComponent<Image>()));
    }

    private static IEnumerator IE_FadeFromRed(Image button)
    {
        float progress = 0; // from 0 to 1
        while (progress < 1)
        {
            progress += Time.Delta / FLASH_SECONDS;
            button.Color = Color.Lerp(Color.Red, Color.White, progress);
            yield return null;
        }
    }
}

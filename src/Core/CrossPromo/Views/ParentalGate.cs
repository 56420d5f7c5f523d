namespace Framework.Core;

/// <summary>Asks for a sum of two small numbers. The first digit that is tapped counts.</summary>
public class ParentalGate : Behaviour
{
    private const int LARGEST_SUM = 9;
    private const float FLASHES_A_SECOND = 2; // seconds
    private const float DOUBLE_CLICK = 0.5f; // seconds

    [Saved] private Button[] _buttons = []; // for 1 to 9
    [Saved] private Text[] _numberTexts = []; // the two numbers
    [Saved] private Button _closeButton = null!;
    public int allowedMistakes; // each shows red, and is forgotten

    private readonly List<int> _numbers = [];
    private Animator?[] _buttonAnimators = [];
    private Routine?[] _flashes = [];
    private int _buttonIterator; // the button last tapped
    private int sum;
    private bool _isClosed = true; // until it has asked: one from the host that cannot would never let a child go
    private float _openedAt;

    /// <summary>The one on the screen.</summary>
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
        foreach ((int index, Button button) in _buttons.Index()) WhenTapped(button, () => ClickedNumber(index));
        WhenTapped(_closeButton, CloseClicked);
        _openedAt = Time.UnscaledNow;
        sum = GenerateMathOperation();
        _isClosed = false;
    }

    /// <summary>Waits for the answer, says whether it was right, and goes.</summary>
    public async Task<bool> ShowAsync(CancellationToken cancellation)
    {
        try
        {
            await MainThread.Until(() => _isClosed || _numbers.Count > 0, cancellation);
            return !_isClosed && _numbers[0] == sum;
        }
        finally
        {
            if (this != null) Destroy(GameObject);
        }
    }

    /// <summary>Never an answer.</summary>
    public void CloseClicked() => _isClosed = true;

    // The second half of a double click, the first of which led here, is not meant for the gate.
    private void WhenTapped(Button button, Action action) => button.Clicked.AddListener(() =>
    {
        if (Time.UnscaledNow - _openedAt >= DOUBLE_CLICK) action();
    });

    private int GenerateMathOperation()
    {
        int a = Chance.Range(1, LARGEST_SUM);
        int b = Chance.Range(1, LARGEST_SUM - a + 1);
        _numberTexts[0].Value = $"{a}";
        _numberTexts[1].Value = $"{b}";
        return a + b;
    }

    private void ClickedNumber(int index)
    {
        _buttonAnimators[index]?.SetTrigger("Tapped");
        _buttonIterator = index;
        _numbers.Add(index + 1);
        if (_numbers[0] == sum || allowedMistakes <= 0) return;
        _numbers.Remove(index + 1);
        SubstractTry();
    }

    private void SubstractTry()
    {
        StopRoutine(_flashes[_buttonIterator]);
        _flashes[_buttonIterator] = StartRoutine(WrongButtonColorLerp(_buttons[_buttonIterator].GetRequiredComponent<Image>()));
        allowedMistakes--;
    }

    private static IEnumerator WrongButtonColorLerp(Image button)
    {
        for (float t = 0; t < 1;)
        {
            t += Time.Delta * FLASHES_A_SECOND;
            button.Color = Color.Lerp(Color.Red, Color.White, t);
            yield return null;
        }
    }
}

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A door with a wheel for each digit of its code, which stands on a sign. It is open for as long as the wheels show that code.
/// </summary>
[Saved]
public class DoorWithDigitsPin : Prop
{
    private const int FIGURES = 10;

    public List<Digit> digits = []; // from left to right
    public int currentDigitPin;
    public TextMesh digitPinText = null!; // on the sign, with the sign's picture below it
    public bool randomNumber = true; // each visit to the shut door has another code
    public FrameworkEvent PinMatched = new();
    public FrameworkEvent PinRuined = new();
    public FrameworkEvent RandomNumberGenerated = new();

    private DataHolderBool? dataHolderBool; // whether it is open

    private bool IsOpen => dataHolderBool is not null && dataHolderBool.GetValue(0);

    private int EnteredPin => digits.Aggregate(0, (entered, digit) => entered * FIGURES + digit.DigitNumber);

    protected override void Start()
    {
        if (digits.Count == 0) return;
        foreach (Digit digit in digits) WhenTapped(digit.clickbale, () => IncrementAndCheck(digit));
        dataHolderBool = GetComponent<DataHolderBool>();
        if (dataHolderBool is null) Debug.LogError($"Please Put a DahatHolderBool on this GameObject{Name}", this);

        bool drawsCode = randomNumber && !IsOpen;
        if (drawsCode) currentDigitPin = DrawPin();
        TurnWheelsTo(IsOpen ? currentDigitPin : 0);
        digitPinText.Text = AddSpacingToString($"{currentDigitPin}");
        if (drawsCode) RandomNumberGenerated.Invoke();
    }

    public void IncrementAndCheck(Digit digit)
    {
        digit.DigitNumber = (digit.DigitNumber + 1) % FIGURES;
        CheckPin();
    }

    public void CheckPin()
    {
        if (EnteredPin == currentDigitPin)
        {
            dataHolderBool?.SetValue(true, 0, add: true);
            PinMatched.Invoke();
        }
        else if (IsOpen)
        {
            dataHolderBool!.SetValue(false, 0, add: false);
            PinRuined.Invoke();
        }
    }

    public string AddSpacingToString(string text) => string.Join(' ', text.AsEnumerable());

    public void HideDigits() => ShowSign(false);

    public void ShowDigits() => ShowSign(true);

    public void EnableClickableColliders() => SetTouchable(true);

    public void DisableCLickableColliders() => SetTouchable(false);

    private int DrawPin()
    {
        int lowest = (int)Math.Pow(FIGURES, digits.Count - 1);
        return Chance.Range(lowest, lowest * FIGURES);
    }

    private void TurnWheelsTo(int pin)
    {
        foreach (Digit digit in digits.AsEnumerable().Reverse())
        {
            digit.DigitNumber = pin % FIGURES;
            pin /= FIGURES;
        }
    }

    private void ShowSign(bool isShown)
    {
        digitPinText.GetRequiredComponent<MeshRenderer>().IsEnabled = isShown;
        if (digits.Count == 0) digitPinText.Transform.GetChild(0).GameObject.IsActiveSelf = isShown;
        else digitPinText.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.IsEnabled = isShown;
    }

    private void SetTouchable(bool isTouchable)
    {
        foreach (Digit digit in digits) digit.clickbale.clickableCollider.IsEnabled = isTouchable;
    }

    /// <summary>One of its wheels.</summary>
    [Saved]
    public class Digit
    {
        public TextMesh digitText = null!;
        public Clickable clickbale = null!;
        [NotSaved] public int digitNumber;

        public int DigitNumber
        {
            get => digitNumber;
            set
            {
                digitNumber = value;
                digitText.Text = $"{value}";
            }
        }
    }
}

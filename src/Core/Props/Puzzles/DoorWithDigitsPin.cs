using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A door with a combination lock: a row of wheels, each of which shows its next digit when it is tapped. A sign elsewhere shows the code.
/// The door is open while the wheels show the code.
/// </summary>
/// <remarks>The component may also be used without wheels. Then it only shows and hides a sign.</remarks>
[Saved]
public class DoorWithDigitsPin : Prop
{
    private const int DIGITS_OF_A_WHEEL = 10; // 0 to 9

    public List<Digit> digits = []; // the wheels, from left to right
    public int currentDigitPin; // the code
    public TextMesh digitPinText = null!; // the code on the sign; the picture of the sign is a child of the text
    public bool randomNumber = true; // whether the code is a new one at each visit, as long as the door is shut
    public FrameworkEvent PinMatched = new(); // the door opens
    public FrameworkEvent PinRuined = new(); // the door shuts
    public FrameworkEvent RandomNumberGenerated = new();

    private DataHolderBool? _openState; // its only value saves whether the door is open

    private bool IsOpen => _openState is not null && _openState.GetValue(0);

    private int EnteredPin
    {
        get
        {
            int entered = 0;
            foreach (Digit digit in digits) entered = entered * DIGITS_OF_A_WHEEL + digit.DigitNumber;
            return entered;
        }
    }

    protected override void Start()
    {
        if (digits.Count == 0) return;
        foreach (Digit digit in digits) WhenTapped(digit.clickbale, () => IncrementAndCheck(digit));
        _openState = GetComponent<DataHolderBool>();
        if (_openState is null) Debug.LogError($"Please Put a DahatHolderBool on this GameObject{Name}", this);

        bool needsNewCode = randomNumber && !IsOpen;
        if (needsNewCode) currentDigitPin = DrawPin();
        TurnWheelsTo(IsOpen ? currentDigitPin : 0); // what the wheels show isn't saved
        digitPinText.Text = AddSpacingToString($"{currentDigitPin}");
        if (needsNewCode) RandomNumberGenerated.Invoke();
    }

    /// <summary>Turns a wheel to its next digit, and opens or shuts the door if that changes whether the code is right.</summary>
    public void IncrementAndCheck(Digit digit)
    {
        digit.DigitNumber = (digit.DigitNumber + 1) % DIGITS_OF_A_WHEEL;
        CheckPin();
    }

    /// <summary>Opens the door if the wheels show the code, and shuts an open door if they don't.</summary>
    public void CheckPin()
    {
        if (EnteredPin == currentDigitPin)
        {
            _openState?.SetValue(true, 0, add: true);
            PinMatched.Invoke();
        }
        else if (IsOpen)
        {
            _openState!.SetValue(false, 0, add: false);
            PinRuined.Invoke();
        }
    }

    /// <summary>Puts a space between every two characters.</summary>
    public string AddSpacingToString(string text) => string.Join(' ', text.AsEnumerable());

    /// <summary>Hides the sign with the code.</summary>
    public void HideDigits() => ShowSign(false);

    /// <summary>Shows the sign with the code.</summary>
    public void ShowDigits() => ShowSign(true);

    public void EnableClickableColliders() => SetWheelsTouchable(true);

    public void DisableCLickableColliders() => SetWheelsTouchable(false);

    /// <summary>
    /// Draws a number with as many digits as there are wheels. The first one is never 0, because the sign would leave it out.
    /// </summary>
    private int DrawPin()
    {
        int lowest = (int)Math.Pow(DIGITS_OF_A_WHEEL, digits.Count - 1);
        return Chance.Range(lowest, lowest * DIGITS_OF_A_WHEEL);
    }

    private void TurnWheelsTo(int pin)
    {
        for (int i = digits.Count - 1; i >= 0; i--)
        {
            digits[i].DigitNumber = pin % DIGITS_OF_A_WHEEL;
            pin /= DIGITS_OF_A_WHEEL;
        }
    }

    private void ShowSign(bool isShown)
    {
        digitPinText.GetRequiredComponent<MeshRenderer>().IsEnabled = isShown;

        // The picture of the sign. Without wheels, its whole object is switched on and off, and not only the renderer.
        bool hasWheels = digits.Count > 0;
        if (hasWheels) digitPinText.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.IsEnabled = isShown;
        else digitPinText.Transform.GetChild(0).GameObject.IsActiveSelf = isShown;
    }

    private void SetWheelsTouchable(bool areTouchable)
    {
        foreach (Digit digit in digits) digit.clickbale.clickableCollider.IsEnabled = areTouchable;
    }

    /// <summary>A wheel of the lock.</summary>
    [Saved]
    public class Digit
    {
        public TextMesh digitText = null!;
        public Clickable clickbale = null!; // the misspelt name is saved
        [NotSaved] public int digitNumber; // what the wheel shows; set DigitNumber instead, which also changes the text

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

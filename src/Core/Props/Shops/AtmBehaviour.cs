using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A cash machine. The first tap on its screen wakes it, and each of the next four types a digit of the secret number: any number will do.
/// Then it prints a receipt, hands out one to three banknotes, and goes back to sleep.
/// </summary>
/// <remarks>
/// These methods follow each other, most of them after a delay: <see cref="WakeUp"/>, <see cref="HideTurnOnScreenAndEnablePin"/>,
/// <see cref="TypeDigit"/> at each tap, <see cref="HidePinScreenAndSpawnItems"/>, <see cref="SpawnMoney"/> for each banknote,
/// <see cref="TurnOff"/> and <see cref="FallAsleep"/>.
/// </remarks>
[Saved]
public class AtmBehaviour : Prop
{
    private const int DIGIT_COUNT = 4;
    private const int MAX_NOTES = 3;
    private const float WAKING_SECONDS = 1.5f;
    private const float CHECKING_SECONDS = 1.5f; // from the last digit to the receipt
    private const float COUNTING_SECONDS = 2; // from the receipt to the first banknote
    private const float SECONDS_BETWEEN_NOTES = 1;
    private const float DOZING_SECONDS = 0.5f; // from when the screen has gone out until the machine sleeps
    private const int FORWARDS = 1; // the direction in which the pictures of the screen run

    // Each of these animates a picture of the screen. Only one of the pictures is visible at a time.
    public ActionSpriteAnimator turnOnAnimator = null!;
    public ActionSpriteAnimator turnOffAnimator = null!;
    public ActionSpriteAnimator sleepAnimator = null!;
    public SpriteRenderer pinSr = null!; // the picture of the screen that asks for the number

    public CrossSceneReference textGuid = null!; // the text that shows a star for each digit
    public SimpleSpawner receiptSpawner = null!;
    public SimpleSpawner moneySpawner = null!; // has an ActionTransform, which slides each banknote out

    private Clickable _screen = null!;
    private Collider2D _touchArea = null!;
    private SpriteRenderer _turnOnPicture = null!;
    private SpriteRenderer _turnOffPicture = null!;
    private SpriteRenderer _sleepPicture = null!;
    private TextMesh? _stars;
    private Action? _stopWaitingForNote; // null while no banknote is sliding out
    private bool _isAwake; // from the first tap until the last banknote is out
    private int _digitsTyped;
    private int _notesToGive;
    private int _notesGiven;

    protected override void Start()
    {
        _screen = GetRequiredComponent<Clickable>();
        _touchArea = _screen.clickableCollider;
        _turnOnPicture = PictureOf(turnOnAnimator);
        _turnOffPicture = PictureOf(turnOffAnimator);
        _sleepPicture = PictureOf(sleepAnimator);
        _stars = textGuid.GameObject?.GetComponent<TextMesh>();

        WhenTapped(_screen, PointerTap);
        turnOffAnimator.OnAnimationEnd += TurnOffAnimator_OnAnimationEnd;
        WhenGone(() => turnOffAnimator.OnAnimationEnd -= TurnOffAnimator_OnAnimationEnd);
        WhenGone(() => _stopWaitingForNote?.Invoke());
        ResetOnStart();
    }

    /// <summary>Asks for the secret number, now that the machine is awake.</summary>
    public void HideTurnOnScreenAndEnablePin()
    {
        turnOnAnimator.rewindOnStart = true; // for the next time that the machine wakes up
        _turnOnPicture.IsEnabled = false;
        pinSr.IsEnabled = true;
        _touchArea.IsEnabled = true;
    }

    /// <summary>Prints the receipt, and begins to hand out money.</summary>
    public void HidePinScreenAndSpawnItems()
    {
        pinSr.IsEnabled = false;
        _turnOffPicture.IsEnabled = true;
        ShowStars("");
        SpawnReceipt();
        CallLater(nameof(SpawnMoney), COUNTING_SECONDS);
    }

    public void SpawnReceipt() => receiptSpawner.SpawnItem();

    /// <summary>Hands out one banknote. The next one follows once it is out.</summary>
    public void SpawnMoney()
    {
        if (_notesGiven == 0) _notesToGive = Chance.Range(1, MAX_NOTES + 1); // the upper end is excluded
        WaitForNote(); // before the banknote is there, because it begins to slide out at once
        bool isSlotFull = !moneySpawner.TryToSpawn(out _);
        if (isSlotFull) GoOnAfterNote(); // as if the banknote had come out, or the machine would wait for ever
    }

    /// <summary>Shows the sleeping screen in place of the dark one.</summary>
    public void FallAsleep()
    {
        turnOffAnimator.Display(0, FORWARDS);
        _turnOffPicture.IsEnabled = false;
        Sleep();
    }

    private void PointerTap()
    {
        if (!_isAwake) WakeUp();
        else if (_digitsTyped < DIGIT_COUNT) TypeDigit();
    }

    private void WakeUp()
    {
        _isAwake = true;
        CancelCalls(nameof(FallAsleep)); // the machine may just be dozing off
        turnOffAnimator.Pause();
        sleepAnimator.Pause();
        _turnOffPicture.IsEnabled = false;
        _sleepPicture.IsEnabled = false;
        _touchArea.IsEnabled = false;
        _turnOnPicture.IsEnabled = true;
        turnOnAnimator.Execute();
        CallLater(nameof(HideTurnOnScreenAndEnablePin), WAKING_SECONDS);
    }

    private void TypeDigit()
    {
        _digitsTyped++;
        ShowStars(_stars?.Text + "*");
        if (_digitsTyped < DIGIT_COUNT) return;
        _touchArea.IsEnabled = false;
        CallLater(nameof(HidePinScreenAndSpawnItems), CHECKING_SECONDS);
    }

    /// <summary>
    /// Goes on once the banknote has slid out. That can end early, when a finger pulls the banknote out or the room is saved.
    /// </summary>
    private void WaitForNote()
    {
        ActionModule sliding = moneySpawner.GetRequiredComponent<ActionTransform>().m_transform;
        sliding.OnExecuteEnd += GoOnAfterNote;
        sliding.OnHalted += GoOnAfterNote;
        _stopWaitingForNote = () =>
        {
            sliding.OnExecuteEnd -= GoOnAfterNote;
            sliding.OnHalted -= GoOnAfterNote;
            _stopWaitingForNote = null;
        };
    }

    private void GoOnAfterNote()
    {
        _stopWaitingForNote?.Invoke();
        _notesGiven++;
        if (_notesGiven < _notesToGive) CallLater(nameof(SpawnMoney), SECONDS_BETWEEN_NOTES);
        else TurnOff();
    }

    /// <summary>Lets the screen go out. A tap can wake the machine from now on, even before it sleeps.</summary>
    private void TurnOff()
    {
        turnOffAnimator.Execute();
        ForgetCustomer();
        _touchArea.IsEnabled = true;
    }

    private void TurnOffAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        if (!_isAwake && _turnOffPicture.IsEnabled) CallLater(nameof(FallAsleep), DOZING_SECONDS);
    }

    /// <summary>Lets the machine sleep at the beginning of a visit, whatever it was doing when the child left.</summary>
    private void ResetOnStart()
    {
        foreach (SpriteRenderer picture in GetComponentsBelow<SpriteRenderer>(includeInactive: true))
        {
            bool isPartOfNote = picture.GetComponentAbove<Draggable>() is not null; // a banknote that nobody has taken yet
            if (isPartOfNote) continue;
            picture.IsEnabled = false;
            if (picture.GetComponent<ActionSpriteAnimator>() is not { } animator) continue;
            animator.Pause();
            animator.Display(0, FORWARDS);
        }
        ShowStars("");
        CancelCalls();
        _touchArea.IsEnabled = true;
        ForgetCustomer();
        Sleep();
    }

    private void ForgetCustomer()
    {
        _isAwake = false;
        _digitsTyped = 0;
        _notesToGive = 0;
        _notesGiven = 0;
    }

    private void Sleep()
    {
        _sleepPicture.IsEnabled = true;
        sleepAnimator.Execute();
    }

    private void ShowStars(string text) => _stars?.Text = text;

    private static SpriteRenderer PictureOf(ActionSpriteAnimator animator) => animator.GetRequiredComponent<SpriteRenderer>();
}

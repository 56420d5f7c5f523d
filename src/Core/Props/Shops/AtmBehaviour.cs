using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A cash machine. The first tap on its screen wakes it, and each of the next four types a digit of the secret number: any number will do.
/// Then it prints a receipt, hands out one to three banknotes, and goes back to sleep.
/// </summary>
[Saved]
public class AtmBehaviour : Prop
{
    private const int DIGIT_COUNT = 4;
    private const int MAX_NOTES = 3;
    private const float WAKING_SECONDS = 1.5f;
    private const float CHECKING_SECONDS = 1.5f; // from the last digit to the receipt
    private const float COUNTING_SECONDS = 2; // from the receipt to the first banknote
    private const float SECONDS_BETWEEN_NOTES = 1;
    private const float DOZING_SECONDS = 0.5f; // after the screen has gone out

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
    private int _tapCount; // since the machine slept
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

    /// <summary>Asks for the secret number.</summary>
    public void HideTurnOnScreenAndEnablePin()
    {
        turnOnAnimator.rewindOnStart = true;
        _turnOnPicture.IsEnabled = false;
        pinSr.IsEnabled = true;
        _touchArea.IsEnabled = true;
    }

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
        if (_notesGiven == 0) _notesToGive = Chance.Range(1, MAX_NOTES + 1);
        WaitForNote();
        bool isSlotFull = !moneySpawner.TryToSpawn(out _);
        if (isSlotFull) GoOnAfterNote();
    }

    public void FallAsleep()
    {
        turnOffAnimator.Display(0, 1);
        _turnOffPicture.IsEnabled = false;
        Sleep();
    }

    private void PointerTap()
    {
        bool isNumberComplete = _tapCount > DIGIT_COUNT;
        if (isNumberComplete) return;
        _tapCount++;
        if (_tapCount == 1) WakeUp();
        else TypeDigit();
    }

    private void WakeUp()
    {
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
        ShowStars(_stars?.Text + "*");
        if (_tapCount <= DIGIT_COUNT) return;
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

    private void TurnOff()
    {
        turnOffAnimator.Execute();
        ResetCounts();
        _touchArea.IsEnabled = true;
    }

    private void TurnOffAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        if (_tapCount == 0 && _turnOffPicture.IsEnabled) CallLater(nameof(FallAsleep), DOZING_SECONDS);
    }

    // The machine sleeps again at each visit, whatever it was doing when the child left.
    private void ResetOnStart()
    {
        foreach (SpriteRenderer picture in GetComponentsBelow<SpriteRenderer>(includeInactive: true))
        {
            bool isPartOfNote = picture.GetComponentAbove<Draggable>() is not null; // a banknote that nobody has taken yet
            if (isPartOfNote) continue;
            picture.IsEnabled = false;
            if (picture.GetComponent<ActionSpriteAnimator>() is not { } animator) continue;
            animator.Pause();
            animator.Display(0, 1);
        }
        ShowStars("");
        CancelCalls();
        _touchArea.IsEnabled = true;
        ResetCounts();
        Sleep();
    }

    private void ResetCounts()
    {
        _tapCount = 0;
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

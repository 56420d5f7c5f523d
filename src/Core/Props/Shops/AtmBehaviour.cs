using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A cash machine: a tap wakes it, four more are its secret number, and then it hands out a few banknotes.</summary>
[Saved]
public class AtmBehaviour : Prop
{
    private const int DIGITS = 4;
    private const int MOST_NOTES = 3;
    private const float WAKES_IN = 1.5f; // seconds
    private const float THINKS_FOR = 1.5f; // seconds
    private const float COUNTS_FOR = 2; // seconds
    private const float NEXT_NOTE_AFTER = 1; // seconds
    private const float DOZES_OFF_AFTER = 0.5f; // seconds

    public ActionSpriteAnimator turnOnAnimator = null!;
    public ActionSpriteAnimator turnOffAnimator = null!;
    public ActionSpriteAnimator sleepAnimator = null!;
    public SpriteRenderer pinSr = null!;
    public CrossSceneReference textGuid = null!;
    // The second one's action slides each note out.
    public SimpleSpawner receiptSpawner = null!;
    public SimpleSpawner moneySpawner = null!;

    private Clickable _clickable = null!;
    private Collider2D _clickableBoxCollider = null!;
    private SpriteRenderer _turnOnSr = null!;
    private SpriteRenderer _turnOffSr = null!;
    private SpriteRenderer _sleepSr = null!;
    private TextMesh? _textMesh;
    private Action? _forgetNote;
    private int _tapCount;
    private int _moneySpawnValue;
    private int _moneyCount;

    protected override void Start()
    {
        _clickable = GetRequiredComponent<Clickable>();
        _clickableBoxCollider = _clickable.clickableCollider;
        _turnOnSr = FaceOf(turnOnAnimator);
        _turnOffSr = FaceOf(turnOffAnimator);
        _sleepSr = FaceOf(sleepAnimator);
        _textMesh = textGuid.GameObject?.GetComponent<TextMesh>();

        WhenTapped(_clickable, PointerTap);
        turnOffAnimator.OnAnimationEnd += TurnOffAnimator_OnAnimationEnd;
        WhenGone(() => turnOffAnimator.OnAnimationEnd -= TurnOffAnimator_OnAnimationEnd);
        WhenGone(() => _forgetNote?.Invoke());
        ResetOnStart();
    }

    public void HideTurnOnScreenAndEnablePin()
    {
        turnOnAnimator.rewindOnStart = true;
        _turnOnSr.IsEnabled = false;
        pinSr.IsEnabled = true;
        _clickableBoxCollider.IsEnabled = true;
    }

    public void HidePinScreenAndSpawnItems()
    {
        pinSr.IsEnabled = false;
        _turnOffSr.IsEnabled = true;
        ShowText("");
        SpawnReceipt();
        CallLater(nameof(SpawnMoney), COUNTS_FOR);
    }

    public void SpawnReceipt() => receiptSpawner.SpawnItem();

    public void SpawnMoney()
    {
        if (_moneyCount == 0) _moneySpawnValue = Chance.Range(1, MOST_NOTES + 1);
        AwaitNote();
        if (!moneySpawner.TryToSpawn(out _)) NoteIsOut(); // the slot is still full of earlier ones
    }

    public void FallAsleep()
    {
        turnOffAnimator.Display(0, 1);
        _turnOffSr.IsEnabled = false;
        Sleep();
    }

    private void PointerTap()
    {
        if (_tapCount > DIGITS) return;
        if (_tapCount++ == 0) TurnOn();
        else AddPasswordOnScreen();
    }

    private void TurnOn()
    {
        CancelCalls(nameof(FallAsleep)); // it may just be dozing off
        turnOffAnimator.Pause();
        sleepAnimator.Pause();
        _turnOffSr.IsEnabled = _sleepSr.IsEnabled = false;
        _clickableBoxCollider.IsEnabled = false;
        _turnOnSr.IsEnabled = true;
        turnOnAnimator.Execute();
        CallLater(nameof(HideTurnOnScreenAndEnablePin), WAKES_IN);
    }

    private void AddPasswordOnScreen()
    {
        ShowText(_textMesh?.Text + "*");
        if (_tapCount <= DIGITS) return;
        _clickableBoxCollider.IsEnabled = false;
        CallLater(nameof(HidePinScreenAndSpawnItems), THINKS_FOR);
    }

    // What halts it is a finger that pulls it out, or the room being saved.
    private void AwaitNote()
    {
        ActionModule sliding = moneySpawner.GetRequiredComponent<ActionTransform>().m_transform;
        sliding.OnExecuteEnd += NoteIsOut;
        sliding.OnHalted += NoteIsOut;
        _forgetNote = () =>
        {
            sliding.OnExecuteEnd -= NoteIsOut;
            sliding.OnHalted -= NoteIsOut;
            _forgetNote = null;
        };
    }

    private void NoteIsOut()
    {
        _forgetNote?.Invoke();
        if (++_moneyCount < _moneySpawnValue) CallLater(nameof(SpawnMoney), NEXT_NOTE_AFTER);
        else TurnOff();
    }

    private void TurnOff()
    {
        turnOffAnimator.Execute();
        _tapCount = _moneySpawnValue = _moneyCount = 0;
        _clickableBoxCollider.IsEnabled = true;
    }

    private void TurnOffAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        if (_tapCount == 0 && _turnOffSr.IsEnabled) CallLater(nameof(FallAsleep), DOZES_OFF_AFTER);
    }

    // Whatever it was doing when the child left, it sleeps again.
    private void ResetOnStart()
    {
        foreach (SpriteRenderer face in GetComponentsBelow<SpriteRenderer>(includeInactive: true))
        {
            if (face.GetComponentAbove<Draggable>() is not null) continue; // a banknote that nobody has taken yet
            face.IsEnabled = false;
            if (face.GetComponent<ActionSpriteAnimator>() is not { } animator) continue;
            animator.Pause();
            animator.Display(0, 1);
        }
        ShowText("");
        CancelCalls();
        _clickableBoxCollider.IsEnabled = true;
        _tapCount = _moneySpawnValue = _moneyCount = 0;
        Sleep();
    }

    private void Sleep()
    {
        _sleepSr.IsEnabled = true;
        sleepAnimator.Execute();
    }

    private void ShowText(string text) => _textMesh?.Text = text;

    private static SpriteRenderer FaceOf(ActionSpriteAnimator animator) => animator.GetRequiredComponent<SpriteRenderer>();
}

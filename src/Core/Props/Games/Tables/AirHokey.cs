namespace Framework.Custom;

/// <summary>
/// An air hockey table, on which children push a puck into one of two goals. A match begins and ends with a button. Meanwhile the goals are
/// counted, and the view stays at the table.
/// </summary>
/// <remarks>The colliders of this component's own object are the goals.</remarks>
[Saved]
public class AirHokey : Prop
{
    private const float SECONDS_FROM_GOAL_TO_SERVE = 0.1f;
    private const float SOFTEST_SERVE = 0.5f; // as a share of the hardest one
    private const float CAMERA_SECONDS = 2; // for the view to come to the table
    private const float CAMERA_Y = 0.15f; // units
    private const float SECONDS_UNTIL_GIVEN_UP = 15;

    private static readonly Vector3 _serve = new(0, 0.225f, 0); // units from the pivot: the middle of the field

    public Transform puck = null!;
    public Clickable TurnOn = null!;
    public Clickable TurnOff = null!;
    public TextMesh leftScoreDisplay = null!;
    public TextMesh rightScoreDisplay = null!;
    public AudioClip? scoreSound;

    [NotSaved] public int leftScore;
    [NotSaved] public int rightScore;

    private Rigidbody2D _puckBody = null!;
    private AudioSource? _speaker;
    private InputManager? _fingers;
    private RoomManager? _rooms;
    private bool _isOn;
    private float _secondsUntouched; // since a finger last held anything
    private Room? _lockedRoom; // the room that doesn't slide during the match
    private bool _wasSlideDisabled; // before the match

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _fingers = ManagerRunner.Find<InputManager>();
        _puckBody = puck.GetRequiredComponent<Rigidbody2D>();
        _speaker = GetComponent<AudioSource>();
        WhenPressed(TurnOn, TurnMachineOn);
        WhenPressed(TurnOff, TurnMachineOff);
        BeforeSave(TurnMachineOff);
        WhenGone(SetCameraUnlocked); // a visit can end without a save, and the Room is used again at the next one
    }

    /// <summary>
    /// Ends a match that nobody plays any more. A small child could not know that the room slides again only after a touch of the red
    /// button.
    /// </summary>
    protected override void Update(float seconds)
    {
        if (!_isOn) return;
        _secondsUntouched = IsAnythingHeld() ? 0 : _secondsUntouched + seconds;
        if (_secondsUntouched > SECONDS_UNTIL_GIVEN_UP) TurnMachineOff();
    }

    protected override void WhenTouched(Contact2D contact)
    {
        bool isPuck = contact.Body == _puckBody;
        bool isCountedAlready = IsCallPending(nameof(ResetPuck));
        if (!_isOn || !isPuck || isCountedAlready) return;

        if (puck.X > Transform.X) IncrementScoreForRight();
        else IncrementScoreForLeft();
        leftScoreDisplay.Text = $"{leftScore:00}";
        rightScoreDisplay.Text = $"{rightScore:00}";
        PlayScoreHitSound();
        CallLater(nameof(ResetPuck), SECONDS_FROM_GOAL_TO_SERVE);
    }

    public void TurnMachineOn()
    {
        _isOn = true;
        _secondsUntouched = 0;
        TurnOnScore();
        ResetScore();
        ResetPuck();
        SetCameraLocked();
    }

    public void TurnMachineOff()
    {
        _isOn = false;
        TurnOffScore();
        ResetPuck();
        _puckBody.Velocity = Vector2.Zero;
        SetCameraUnlocked();
    }

    public void TurnOnScore() => ShowScore(true);

    public void TurnOffScore() => ShowScore(false);

    public void ResetScore()
    {
        leftScore = 0;
        rightScore = 0;
        leftScoreDisplay.Text = "00";
        rightScoreDisplay.Text = "00";
    }

    public void IncrementScoreForLeft() => leftScore++;

    public void IncrementScoreForRight() => rightScore++;

    public void PlayScoreHitSound()
    {
        _speaker?.Clip = scoreSound;
        _speaker?.Play();
    }

    /// <summary>Serves the puck from the middle of the field, to the left or right by chance.</summary>
    public void ResetPuck()
    {
        CancelCalls(nameof(ResetPuck));
        puck.LocalPosition = _serve;
        _puckBody.Velocity = Vector2.Zero;
        float strength = Chance.Range(SOFTEST_SERVE, 1f);
        int direction = Chance.Value < 0.5f ? -1 : 1;
        _puckBody.AddForce(new Vector2(strength * direction, 0), ForceMode2D.Impulse);
    }

    /// <summary>Moves the view to the table, and keeps fingers from sliding the room.</summary>
    public void SetCameraLocked()
    {
        if (_rooms?.CurrentRoom is not { } room) return;
        _rooms.GameCameraController.TweenCamera(Transform.X, CAMERA_Y, sendEvents: true, CAMERA_SECONDS);
        if (_lockedRoom is not null) return;
        _lockedRoom = room;
        _wasSlideDisabled = room.disableSlide;
        room.disableSlide = true;
    }

    public void SetCameraUnlocked()
    {
        if (_lockedRoom is not { } room) return;
        _rooms!.GameCameraController.StopTweenCamera();
        room.disableSlide = _wasSlideDisabled;
        _lockedRoom = null;
    }

    private bool IsAnythingHeld()
    {
        if (_fingers is null) return false;
        foreach ((_, IInput? touched) in _fingers.InputData)
        {
            if (touched is Draggable) return true;
        }
        return false;
    }

    private void ShowScore(bool isShown)
    {
        rightScoreDisplay.GameObject.IsActiveSelf = isShown;
        leftScoreDisplay.GameObject.IsActiveSelf = isShown;
    }
}

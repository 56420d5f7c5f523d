namespace Framework.Custom;

/// <summary>
/// An air hockey table, on which children push a puck into one of two goals. A match begins and ends with a button. Meanwhile the goals are
/// counted, and the view stays at the table.
/// </summary>
/// <remarks>The colliders of this component's own object are the goals. The saved name of this type is misspelt.</remarks>
[Saved]
public class AirHokey : Prop
{
    private const float SECONDS_FROM_GOAL_TO_SERVE = 0.1f;
    private const float SOFTEST_SERVE = 0.5f; // as a share of the hardest one
    private const float CAMERA_SECONDS = 2; // for the view to come to the table
    private const float CAMERA_Y = 0.15f; // units: the height of the view during a match
    private const float SECONDS_UNTIL_GIVEN_UP = 15;

    private static readonly Vector3 _middleOfField = new(0, 0.225f, 0); // units from the pivot

    public Transform puck = null!;
    public Clickable TurnOn = null!; // the button that begins a match
    public Clickable TurnOff = null!; // the button that ends a match
    public TextMesh leftScoreDisplay = null!; // shows leftScore
    public TextMesh rightScoreDisplay = null!; // shows rightScore
    public AudioClip? scoreSound;

    [NotSaved] public int leftScore; // goals at the left end: the points of the player at the right end
    [NotSaved] public int rightScore; // goals at the right end: the points of the player at the left end

    private Rigidbody2D _puckBody = null!;
    private AudioSource? _speaker;
    private InputManager? _fingers;
    private RoomManager? _rooms;
    private bool _isOn;
    private float _secondsUntouched; // since a finger last held anything
    private LockedRoom? _lockedRoom; // the room that doesn't slide during the match

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _fingers = ManagerRunner.Find<InputManager>();
        _puckBody = puck.GetRequiredComponent<Rigidbody2D>();
        _speaker = GetComponent<AudioSource>();
        WhenPressed(TurnOn, TurnMachineOn);
        WhenPressed(TurnOff, TurnMachineOff);
        BeforeSave(TurnMachineOff); // so a pause ends the match, too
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
        bool isCountedAlready = IsCallPending(nameof(ResetPuck)); // the next serve is on its way
        if (!_isOn || !isPuck || isCountedAlready) return;

        if (puck.X > Transform.X) IncrementScoreForRight();
        else IncrementScoreForLeft();
        ShowScores();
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
        _puckBody.Velocity = Vector2.Zero; // takes back the serve of ResetPuck: the puck stays in the middle
        SetCameraUnlocked();
    }

    public void TurnOnScore() => SwitchDisplays(areOn: true);

    public void TurnOffScore() => SwitchDisplays(areOn: false);

    public void ResetScore()
    {
        leftScore = 0;
        rightScore = 0;
        ShowScores();
    }

    public void IncrementScoreForLeft() => leftScore++;

    public void IncrementScoreForRight() => rightScore++;

    public void PlayScoreHitSound()
    {
        _speaker?.Clip = scoreSound;
        _speaker?.Play();
    }

    /// <summary>Serves the puck from the middle of the field, to a random side.</summary>
    public void ResetPuck()
    {
        CancelCalls(nameof(ResetPuck));
        puck.LocalPosition = _middleOfField;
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
        _lockedRoom = new LockedRoom(room, room.disableSlide);
        room.disableSlide = true;
    }

    /// <summary>Lets the room slide again, unless it didn't before the match either.</summary>
    public void SetCameraUnlocked()
    {
        if (_lockedRoom is not { } locked) return;
        _rooms!.GameCameraController.StopTweenCamera();
        locked.Room.disableSlide = locked.WasSlideDisabled;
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

    private void ShowScores()
    {
        leftScoreDisplay.Text = $"{leftScore:00}";
        rightScoreDisplay.Text = $"{rightScore:00}";
    }

    private void SwitchDisplays(bool areOn)
    {
        rightScoreDisplay.GameObject.IsActiveSelf = areOn;
        leftScoreDisplay.GameObject.IsActiveSelf = areOn;
    }

    /// <param name="WasSlideDisabled">Whether the room didn't slide before the match either.</param>
    private sealed record LockedRoom(Room Room, bool WasSlideDisabled);
}

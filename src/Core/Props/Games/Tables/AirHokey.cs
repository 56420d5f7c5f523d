namespace Framework.Custom;

/// <summary>
/// An air hockey table. While a match is on, the view stays with it, and the puck scores where it touches this object's own
/// colliders, the goals.
/// </summary>
[Saved]
public class AirHokey : Prop
{
    private const float puckResetDelay = 0.1f; // seconds
    private const float puckResetLocalXposition = 0;
    private const float puckResetLocalYposition = 0.225f;
    private const float CAMERA_GLIDES_FOR = 2; // seconds
    private const float CAMERA_Y = 0.15f; // units
    private const float SOFTEST_SERVE = 0.5f; // of the hardest
    private const float ENDS_AFTER = 15; // seconds in which no finger holds a thing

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
    private float _leftAloneFor;
    private RoomManager? _rooms;
    private Room? _heldRoom; // whose sliding is switched off just now
    private bool _hadSlideOff;
    private bool _isOn;

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _fingers = ManagerRunner.Find<InputManager>();
        _puckBody = puck.GetRequiredComponent<Rigidbody2D>();
        _speaker = GetComponent<AudioSource>();
        WhenPressed(TurnOn, TurnMachineOn);
        WhenPressed(TurnOff, TurnMachineOff);
        BeforeSave(TurnMachineOff);
        WhenGone(SetCameraUnlocked); // a room outlives its visit, also one that ends without a save
    }

    // A small child who has had enough could not know that only the red button lets the room slide again.
    protected override void Update(float seconds)
    {
        if (!_isOn) return;
        _leftAloneFor = IsSomethingHeld() ? 0 : _leftAloneFor + seconds;
        if (_leftAloneFor > ENDS_AFTER) TurnMachineOff();
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (!_isOn || contact.Body != _puckBody || IsCallPending(nameof(ResetPuck))) return;
        if (puck.X > Transform.X) IncrementScoreForRight();
        else IncrementScoreForLeft();
        leftScoreDisplay.Text = $"{leftScore:00}";
        rightScoreDisplay.Text = $"{rightScore:00}";
        PlayScoreHitSound();
        CallLater(nameof(ResetPuck), puckResetDelay);
    }

    public void TurnMachineOn()
    {
        _isOn = true;
        _leftAloneFor = 0;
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
        leftScore = rightScore = 0;
        leftScoreDisplay.Text = rightScoreDisplay.Text = "00";
    }

    public void IncrementScoreForLeft() => leftScore++;

    public void IncrementScoreForRight() => rightScore++;

    public void PlayScoreHitSound()
    {
        _speaker?.Clip = scoreSound;
        _speaker?.Play();
    }

    /// <summary>Serves it from the middle, to the left or to the right.</summary>
    public void ResetPuck()
    {
        CancelCalls(nameof(ResetPuck));
        puck.LocalPosition = new Vector3(puckResetLocalXposition, puckResetLocalYposition, 0);
        _puckBody.Velocity = Vector2.Zero;
        float speed = Chance.Range(SOFTEST_SERVE, 1f) * (Chance.Value < 0.5f ? -1 : 1);
        _puckBody.AddForce(new Vector2(speed, 0), ForceMode2D.Impulse);
    }

    public void SetCameraLocked()
    {
        if (_rooms?.CurrentRoom is not { } room) return;
        _rooms.GameCameraController.TweenCamera(Transform.X, CAMERA_Y, sendEvents: true, CAMERA_GLIDES_FOR);
        if (_heldRoom is not null) return;
        _heldRoom = room;
        _hadSlideOff = room.disableSlide;
        room.disableSlide = true;
    }

    public void SetCameraUnlocked()
    {
        if (_heldRoom is not { } room) return;
        _rooms!.GameCameraController.StopTweenCamera();
        room.disableSlide = _hadSlideOff;
        _heldRoom = null;
    }

    private bool IsSomethingHeld()
    {
        if (_fingers is null) return false;
        foreach ((_, IInput? touched) in _fingers.InputData)
        {
            if (touched is Draggable) return true;
        }
        return false;
    }

    private void ShowScore(bool isShown) =>
        leftScoreDisplay.GameObject.IsActiveSelf = rightScoreDisplay.GameObject.IsActiveSelf = isShown;
}

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The fishing game: whoever sits down in the basket is pulled up to a lake in the clouds, is handed the rod, and fishes for
/// a minute, as often as they like.
/// </summary>
public partial class CorvelleMiniGameManager : MiniGameBase
{
    private const string HIGHSCORE = "HIGHSCORE";
    private const int KINDS_ON_THE_LIST = 5;
    private const int TICKS_FOR = 10; // seconds, at the end of a round
    private const float BONUS_DRAINS = 0.4f; // of the bar, in a second
    private const float LANDS_IN = 1;
    private const float LANDS_AT_SCALE = 0.3f;

    public int gameTimer = 60; // seconds
    public Socket socket = null!; // the seat
    public Vector2 basketYPosLimits = new(5.2f, 15.5f); // at rest, and raised
    public Vector2 cameraYPosLimits = new(3.84f, 18.46f);
    public Transform basket = null!;
    public float liftAnimationDuration = 3; // seconds
    public Transform hook = null!;
    public Draggable fishingRod = null!; // its first child tilts
    public Socket dummyFishingRodSocket = null!; // where the rod is between two games
    public Transform hookPosition = null!; // where the hook rests; its first child is the line
    public Transform fishContainer = null!; // where in the basket a catch lands
    public AnimationCurve curve = AnimationCurve.EaseInOut(); // of its way down
    public AudioClip? timerSound;
    public AudioClip? winningSound;
    public AudioClip? movingSound;
    public AudioClip? throwInBasketSound;

    private readonly List<Tween> fishScalers = [];
    private int score;
    private int highScore;
    private CharacterController? character;
    private CorvelleMGCanvasManager _overlay = null!;
    private readonly Outing _outing;
    private bool _isLeaving;
    private AudioController? _timer;
    private AudioController? _motor;
    private AudioController? _splash;
    private Routine? _bonus;

    public CorvelleMiniGameManager() => _outing = new(this, Leave);

    /// <summary>From when somebody sat down until the basket is back on the deck.</summary>
    public bool IsAway => _outing.IsOn;

    protected override void Start()
    {
        _timer = this.AllocateLoop(timerSound);
        _motor = this.AllocateLoop(movingSound);
        _timer?.is3D = false;
        _motor?.is3D = false;
        _splash = fishContainer.AllocateHere(throwInBasketSound);
        _overlay = Scenes.FindComponent<CorvelleMGCanvasManager>(includeInactive: true)!;
        FindSurroundings();
        socket.onReceivedHandlerBase += Socket_OnReceived;
        socket.onRemovedHandlerBase += Socket_OnRemoved;
        _overlay.exitButton.Clicked.AddListener(Leave);
        _overlay.playAgainPanelTrans.GetComponentBelow<Button>(includeInactive: true)!.Clicked.AddListener(StartGame);
        highScore = Preferences.GetInt(HIGHSCORE);
        _overlay.SetHighScore(highScore);
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        socket?.onReceivedHandlerBase -= Socket_OnReceived;
        socket?.onRemovedHandlerBase -= Socket_OnRemoved;
        if (IsAway) GiveBackTheRoom(); // it was taken away without a save
    }

    /// <summary>Begins a round.</summary>
    public override void StartGame()
    {
        base.StartGame();
        _overlay.SetScore(score = 0);
        _overlay.TimeLeft = 1;
        _overlay.HidePanel();
        _overlay.ResetFishBar(KINDS_ON_THE_LIST);
        if (_timer is not null) CallLater(nameof(FasterTimerSound), gameTimer - TICKS_FOR);
        _overlay.StartTimer(gameTimer);
        CallLater(nameof(TimeExpired), gameTimer);
    }

    /// <summary>Leaves the game, in a round or after it: the basket goes down.</summary>
    public override void StopGame(int score, int highScore)
    {
        _isLeaving = true;
        StopRound();
        StopAllRoutines();
        if (IsPlaying) base.StopGame(score, highScore);
        _fingers?.ToggleInputs(active: true, drop: true); // on the way up they were off
        _canvas.IsEnabled = false;
        PutRodBack();
        StartRoutine(IE_MoveBasket(up: false));
        StartRoutine(IE_MoveCamera(up: false));
        _hookManager.ResetHook();
        menuCharacter.OrNone()?.GameObject.IsActiveSelf = true;
    }

    /// <summary>The hook is back with something: it counts if a round is on, and flies into the basket.</summary>
    public void ManageCaughtItem(Transform item)
    {
        var caught = item.GetRequiredComponent<CorvelleMGWaterItem>();
        caught.Caught();
        if (IsPlaying) Count(caught);

        item.SetParent(fishContainer);
        Vector3 place = fishContainer.Position;
        item.TweenX(place.X, LANDS_IN);
        item.TweenY(place.Y, LANDS_IN).Eased(curve);
        var small = new Vector3(item.LocalScale.X * LANDS_AT_SCALE, LANDS_AT_SCALE, 1);
        Tween scaler = item.TweenScale(small, LANDS_IN);
        fishScalers.Add(scaler);
        scaler.WhenComplete(() =>
        {
            fishScalers.Remove(scaler);
            _splash?.Play();
            caught.ResetFish();
        });
    }

    private void Count(CorvelleMGWaterItem caught)
    {
        _overlay.SetScore(score += _overlay.CalculateScore(caught));
        if (_bonus is { IsRunning: true } || !_overlay.IsEverythingChecked()) return;
        _overlay.StopTimer();
        _bonus = StartRoutine(IE_TurnTimeIntoPoints());
        SoundManager.GetSoundManager()?.Play(winningSound);
    }

    // A point for each whole second. What is caught meanwhile counts as well.
    private IEnumerator IE_TurnTimeIntoPoints()
    {
        float whole = _overlay.TimeLeft;
        int seconds = (int)(whole * gameTimer);
        int given = 0;
        while (_overlay.TimeLeft > 0)
        {
            _overlay.TimeLeft -= BONUS_DRAINS * Time.Delta;
            int due = (int)MathF.Round(seconds * (1 - _overlay.TimeLeft / whole));
            _overlay.SetScore(score += due - given);
            given = due;
            yield return null;
        }
        TimeExpired();
    }

    private void FasterTimerSound()
    {
        _timer?.Play();
        CallLater(nameof(StopTimerSound), TICKS_FOR);
    }

    private void StopTimerSound() => _timer?.Stop();

    private void TimeExpired()
    {
        StopRound();
        if (score > highScore)
        {
            highScore = score;
            _overlay.SetHighScore(highScore);
            Preferences.SetInt(HIGHSCORE, highScore);
        }
        base.StopGame(score, highScore);
        _overlay.TimeLeft = 1;
        _overlay.ShowPanel(score);
    }

    private void StopRound()
    {
        _motor?.Stop();
        CancelCalls();
        StopTimerSound();
        _overlay.StopTimer();
    }

    private void Leave()
    {
        if (!_isLeaving) StopGame(score, highScore);
    }
}

namespace Framework.Custom;

/// <summary>
/// The fishing game. Whoever sits down in the basket on the ship is pulled up to a lake in the clouds, gets a rod and fishes for a minute,
/// as often as the child likes.
/// </summary>
/// <remarks>
/// This file has the rounds of the game. <c>CorvelleMiniGameManager.Lift</c> has the ride to the lake and back, and <c>Rod</c> the fishing
/// rod.
/// </remarks>
public partial class CorvelleMiniGameManager : MiniGameBase
{
    private const string HIGHSCORE = "HIGHSCORE"; // the name under which the best result is kept
    private const int LISTED_KINDS = 5; // kinds of fish that count twice in a round
    private const int TICKING_SECONDS = 10; // at the end of a round, a clock ticks
    private const float TIME_BONUS_SPEED = 0.4f; // the part of the time bar that turns into points in a second
    private const float DROP_SECONDS = 1; // for a catch to fall into the basket
    private const float CATCH_SCALE_IN_BASKET = 0.3f;

    public int gameTimer = 60; // seconds in a round
    public Socket socket = null!; // the seat in the basket

    // Heights in units: X down on the ship, and Y up at the lake.
    public Vector2 basketYPosLimits = new(5.2f, 15.5f);
    public Vector2 cameraYPosLimits = new(3.84f, 18.46f);

    public Transform basket = null!;
    public float liftAnimationDuration = 3; // seconds for the ride up or down
    public Transform hook = null!;
    public Draggable fishingRod = null!; // its first child swings when the rod is thrown
    public Socket dummyFishingRodSocket = null!; // holds the rod between two games
    public Transform hookPosition = null!; // the rod's tip, where the hook hangs; its first child is the line
    public Transform fishContainer = null!; // where in the basket a catch lands
    public AnimationCurve curve = AnimationCurve.EaseInOut(); // how a catch falls into the basket
    public AudioClip? timerSound;
    public AudioClip? winningSound;
    public AudioClip? movingSound; // of the basket
    public AudioClip? throwInBasketSound;

    private readonly List<Tween> _fallingCatches = []; // the shrinking of each catch that is falling into the basket
    private int _score;
    private int _highScore;
    private CorvelleMGCanvasManager _overlay = null!; // what is shown over the game, such as the points
    private Canvas _canvas = null!; // of the overlay
    private AudioController? _clockSound;
    private AudioController? _basketSound; // of the ride up and down
    private AudioController? _catchSound;
    private Routine? _timeBonus;

    protected override void Start()
    {
        _clockSound = this.AllocateLoop(timerSound);
        _basketSound = this.AllocateLoop(movingSound);
        _clockSound?.is3D = false;
        _basketSound?.is3D = false;
        _catchSound = fishContainer.AllocateHere(throwInBasketSound);
        _overlay = Scenes.FindComponent<CorvelleMGCanvasManager>(includeInactive: true)!;
        _canvas = _overlay.GetRequiredComponent<Canvas>();
        FindSurroundings();
        socket.onReceivedHandlerBase += Seat_OnReceived;
        socket.onRemovedHandlerBase += Seat_OnRemoved;
        _overlay.exitButton.Clicked.AddListener(Leave);
        _overlay.playAgainPanelTrans.GetComponentBelow<Button>(includeInactive: true)!.Clicked.AddListener(StartGame);
        _highScore = Preferences.GetInt(HIGHSCORE);
        _overlay.SetHighScore(_highScore);
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= EndOutingBeforeSave;
        socket?.onReceivedHandlerBase -= Seat_OnReceived;
        socket?.onRemovedHandlerBase -= Seat_OnRemoved;
        if (IsAway) GiveBackTheRoom(); // the room was closed without a save
    }

    /// <summary>Begins a round.</summary>
    public override void StartGame()
    {
        base.StartGame();
        _score = 0;
        _overlay.SetScore(_score);
        _overlay.TimeLeftShare = 1;
        _overlay.HidePanel();
        _overlay.ResetFishBar(LISTED_KINDS);
        if (_clockSound is not null) CallLater(nameof(StartClockSound), gameTimer - TICKING_SECONDS);
        _overlay.StartTimer(gameTimer);
        CallLater(nameof(EndRound), gameTimer);
    }

    /// <summary>
    /// Takes a fish or a piece of rubbish off the hook, and lets it fall into the basket. It counts if a round is on. After that it is back
    /// in the water.
    /// </summary>
    public void ManageCaughtItem(Transform item)
    {
        var caught = item.GetRequiredComponent<CorvelleMGWaterItem>();
        caught.Caught();
        if (IsPlaying) Count(caught);

        item.SetParent(fishContainer);
        Vector3 destination = fishContainer.Position;
        item.TweenX(destination.X, DROP_SECONDS);
        item.TweenY(destination.Y, DROP_SECONDS).Eased(curve);
        float side = item.LocalScale.X; // 1, or -1 for an item that is mirrored
        var smallScale = new Vector3(side * CATCH_SCALE_IN_BASKET, CATCH_SCALE_IN_BASKET, 1);
        Tween shrinking = item.TweenScale(smallScale, DROP_SECONDS);
        _fallingCatches.Add(shrinking);
        shrinking.WhenComplete(() =>
        {
            _fallingCatches.Remove(shrinking);
            _catchSound?.Play();
            caught.ResetFish();
        });
    }

    /// <summary>Adds the points for a catch. The last fish of the list begins the end of the round.</summary>
    private void Count(CorvelleMGWaterItem caught)
    {
        AddPoints(_overlay.CalculateScore(caught));
        bool isBonusRunning = _timeBonus is { IsRunning: true };
        if (isBonusRunning || !_overlay.IsEverythingChecked()) return;
        _overlay.StopTimer();
        CancelCalls(nameof(EndRound)); // the bonus ends the round, which must not end twice
        _timeBonus = StartRoutine(IE_TurnTimeIntoPoints());
        SoundManager.GetSoundManager()?.Play(winningSound);
    }

    private void AddPoints(int points)
    {
        _score += points;
        _overlay.SetScore(_score);
    }

    /// <summary>
    /// Ends a round in which every fish on the list was caught. The time bar runs down quickly, and each second that was left becomes a
    /// point. The child can still catch fish meanwhile.
    /// </summary>
    private IEnumerator IE_TurnTimeIntoPoints()
    {
        float shareAtBegin = _overlay.TimeLeftShare;
        int secondsLeft = (int)(shareAtBegin * gameTimer);
        int pointsGiven = 0;
        while (_overlay.TimeLeftShare > 0)
        {
            _overlay.TimeLeftShare -= TIME_BONUS_SPEED * Time.Delta;
            int pointsDue = (int)MathF.Round(secondsLeft * (1 - _overlay.TimeLeftShare / shareAtBegin));
            AddPoints(pointsDue - pointsGiven);
            pointsGiven = pointsDue;
            yield return null;
        }
        EndRound();
    }

    private void StartClockSound()
    {
        _clockSound?.Play();
        CallLater(nameof(StopClockSound), TICKING_SECONDS);
    }

    private void StopClockSound() => _clockSound?.Stop();

    /// <summary>Ends a round whose time is over, and offers another one.</summary>
    private void EndRound()
    {
        StopRound();
        if (_score > _highScore)
        {
            _highScore = _score;
            _overlay.SetHighScore(_highScore);
            Preferences.SetInt(HIGHSCORE, _highScore);
        }
        base.StopGame(_score, _highScore); // StopGame of this class would leave the lake
        _overlay.TimeLeftShare = 1;
        _overlay.ShowPanel(_score);
    }

    /// <summary>Ends the round, if one is on. The child stays at the lake, which <see cref="StopGame"/> would leave.</summary>
    private void EndGame(int score, int highScore)
    {
        if (IsPlaying) base.StopGame(score, highScore);
    }

    /// <summary>Stops the clock of a round, and its sound.</summary>
    private void StopRound()
    {
        CancelCalls(); // only a round plans any
        StopClockSound();
        _overlay.StopTimer();
    }
}

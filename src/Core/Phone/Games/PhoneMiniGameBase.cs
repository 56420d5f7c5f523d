namespace Framework.Extensions;

/// <summary>
/// A small game on the toy phone. When the child starts it, the phone grows until it fills the screen (<see
/// cref="PhoneMiniGameAnimation"/>). After each round, the child sees the points and the best result so far, and plays again or goes back
/// to the phone.
/// </summary>
/// <remarks>
/// The order of calls: <see cref="Execute"/>, <see cref="ShowMiniGame"/>, then <see cref="StartGame"/> and <see cref="StopGame"/> for each
/// round, and <see cref="HideMiniGame"/>, which destroys the game. In names, "mini game" stands for the whole game, and "game" for a round.
/// </remarks>
public abstract partial class PhoneMiniGameBase : Behaviour, IShareableTask
{
    public int gamePlayDuration = 60; // seconds of a round; 0 for rounds without a time limit
    public GameObject? minigameGameObject; // the playfield, hidden until the phone fills the screen
    public Transform? gameTransform; // the parent of whatever the game creates during a round
    public bool gameIsRunning; // true during a round
    public AudioClip? miniGameOpenedSound;
    public AudioClip? miniGameClosedSound;
    public AudioClip? startGameSound;
    public AudioClip? gameOverSound;
    public AudioClip? backGroundLoopingSound;
    public AudioClip? highScoreDefeatedSound;

    // This game's pictures for the shared buttons and signs (PhoneMiniGameUI), and where some of them are, in pixels.
    public Sprite? progressBarBg;
    public Sprite? progressBarFill;
    public Sprite? timerIcon;
    public Sprite? scoreBg;
    public Sprite? scoreIcon;
    public Sprite? playButton;
    public Sprite? playAgainPanel;
    public Sprite? playAgainButton;
    public Vector2 playAgainButtonPosition = new(-6, -149);
    public Sprite? exitButton;
    public Vector2 playAgainPanelImageDimensions = new(380, 380);
    public Vector2 playAgainScorePositon = new(-2, -28.1f);
    public Vector2 highscorePosition = new(-2, -73.7f);

    protected float timeLeft = 60; // seconds until the round ends; this never changes in a round without a time limit
    protected PhoneMiniGameAnimation? phoneMiniGameAnimation;

    private int _score;
    private int _newHighscore; // the points of this round, if they are more than the saved best result
    private bool _highScoreDefeated; // in this round
    private Routine? _round;
    private PhoneSystemManager? _phoneSystemManager;
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private PhoneMiniGameUI? _screen;
    private AudioController? _openedSound;
    private AudioController? _startSound;
    private AudioController? _gameOverSound;
    private AudioController? _music;
    private AudioController? _highscoreSound;

    /// <summary>Raised in every frame of a round.</summary>
    public event Action? OnPlayingGame;

    public event Action? OnGameStarted;
    public event Action? OnGameStopped;
    public event Action? OnMiniGameShowed;
    public event Action? OnMiniGameHid;

    public virtual ShareableTag? TaskId => GetComponent<Shareable>()?.shareableTag;

    public bool ShouldNavigateToOtherApps => false;

    public int Score
    {
        get => _score;
        set
        {
            _score = value;
            if (value > Highscore) NoteRecord(value);
            _screen.OrNone()?.SetScoreText(value);
        }
    }

    /// <summary>
    /// The best result that is saved. A new one is shown at once, but saved only at the end of the round, and is not returned before.
    /// </summary>
    public int Highscore
    {
        get => _saveManager?.GetMiniGameHighScore(TaskName) ?? 0;
        set => NoteRecord(value);
    }

    private string TaskName => TaskId.OrNone()?.Name ?? "";

    private bool HasTimeLimit => gamePlayDuration > 0;

    protected override void WhenCreated()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.FillManager(ref _phoneSystemManager);
        runner?.FillManager(ref _roomManager);
        runner?.FillManager(ref _saveManager);
        phoneMiniGameAnimation = Scenes.FindComponent<PhoneMiniGameAnimation>();
        if (phoneMiniGameAnimation == null)
        {
            Log.Warning("Could not find PhoneMiniGameAnimation in scene", this);
            return;
        }
        _roomManager?.OnRoomBeforeSave += CloseAtOnce;
        _roomManager?.OnBeforeRoomLoaded += CloseAtOnce;
        MoveToStage(phoneMiniGameAnimation.Transform);
        TakeOverScreen(phoneMiniGameAnimation.phoneMiniGameUI.OrNone());
    }

    protected override void Start()
    {
        _music = AllocateAudioController(backGroundLoopingSound, loop: true);
        _openedSound = AllocateAudioController(miniGameOpenedSound, loop: false);
        _startSound = AllocateAudioController(startGameSound, loop: false);
        _gameOverSound = AllocateAudioController(gameOverSound, loop: false);
        _highscoreSound = AllocateAudioController(highScoreDefeatedSound, loop: false);
        phoneMiniGameAnimation.OrNone()?.OnOpeningAnimationEnded += ShowMiniGame;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= CloseAtOnce;
        _roomManager?.OnBeforeRoomLoaded -= CloseAtOnce;
        phoneMiniGameAnimation?.OnOpeningAnimationEnded -= ShowMiniGame;
    }

    /// <summary>Opens the game: the phone starts to grow.</summary>
    /// <param name="gameId">Not used: a game on the phone leads to no other program.</param>
    public virtual void Execute(int gameId)
    {
        OpenViews.Add(this, HideMiniGame); // the back key leaves the game
        PreparePictures(GameObject); // they are loaded while the phone grows
        phoneMiniGameAnimation.OrNone()?.StartOpening();
    }

    // A game on the phone can only be left, so all these ways to end a task are the same.

    public virtual void Revert() => HideMiniGame();

    public virtual void Stop(bool playSound) => HideMiniGame();

    public virtual void End() => HideMiniGame();

    public void Cancel() => End();

    /// <summary>Shows the playfield, once the phone fills the screen. A round starts when the child taps the play button.</summary>
    public virtual void ShowMiniGame()
    {
        phoneMiniGameAnimation.OrNone()?.OnOpeningAnimationEnded -= ShowMiniGame;
        _phoneSystemManager?.PhoneUI.OrNone()?.EnableButton(TaskName); // the tap that has started the game has disabled it
        minigameGameObject.OrNone()?.IsActiveSelf = true;
        PictureLoader.CompleteNextFrame(); // waits for all pictures, so that the playfield doesn't appear piece by piece
        PlayAudioController(_openedSound);
        PlayAudioController(_music);
        OnMiniGameShowed?.Invoke();
    }

    /// <summary>Leaves the game. The phone shrinks again, and can start another task.</summary>
    public virtual void HideMiniGame()
    {
        if (this == null) return;
        OnMiniGameHid?.Invoke();
        phoneMiniGameAnimation.OrNone()?.StartClosing();
        _screen.OrNone()?.ResetToFirstStart();
        StopAudioController(_music);
        SoundManager.GetSoundManager()?.Play(miniGameClosedSound); // not by a reserved controller, which would end with the game
        _phoneSystemManager?.EndJsonTask(TaskName, bundleId: "");
        _phoneSystemManager?.EndActiveTask();
        _phoneSystemManager?.EnablePhoneButton();
        Destroy(GameObject);
    }

    /// <summary>Starts a round.</summary>
    public virtual void StartGame()
    {
        _highScoreDefeated = false;
        OnGameStarted?.Invoke();
        _screen.OrNone()?.CleanScreenForGamePlay();
        Score = 0;
        if (HasTimeLimit) timeLeft = gamePlayDuration;
        gameIsRunning = true;
        Restart(ref _round, PlayRound());
        PlayAudioController(_startSound);
    }

    /// <summary>Ends a round, and saves its points if they are the best so far.</summary>
    public virtual void StopGame()
    {
        OnGameStopped?.Invoke();
        _screen.OrNone()?.ShowRetrySreen();
        _screen.OrNone()?.ShowCheers(_highScoreDefeated);
        StopRoutine(_round);
        _round = null;
        gameIsRunning = false;
        PlayAudioController(_gameOverSound);
        if (!_highScoreDefeated) return;
        _saveManager?.SetMiniGameHighScore(TaskName, _newHighscore);
        PlayAudioController(_highscoreSound);
    }

    /// <summary>Reserves a controller for a sound of this game. Returns null if there is no clip.</summary>
    public AudioController? AllocateAudioController(AudioClip? clip, bool loop)
    {
        if (clip == null) return null;
        AudioController? controller =
            SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: false, target: Transform);
        controller?.Loop = loop;
        return controller;
    }

    public void PlayAudioController(AudioController? controller) => controller.OrNone()?.Play();

    public void StopAudioController(AudioController? controller) => controller.OrNone()?.Stop();

    /// <summary>Shows a new best result, which is saved at the end of the round.</summary>
    private void NoteRecord(int points)
    {
        _highScoreDefeated = true;
        _newHighscore = points;
        _screen.OrNone()?.SetHighscoreText(points);
    }

    private IEnumerator PlayRound()
    {
        while (!HasTimeLimit || timeLeft > 0)
        {
            OnPlayingGame?.Invoke(); // may add to the time that is left
            if (HasTimeLimit)
            {
                timeLeft -= Time.Delta;
                _screen.OrNone()?.UpdateTimeLeft(timeLeft);
            }
            yield return null;
        }
        StopGame();
    }

    /// <summary>
    /// Removes the game at once, because the room is being saved or left. Unlike <see cref="HideMiniGame"/>, this can't wait for the phone
    /// to shrink: the room is saved without the game, and the program may be closed after a save without another frame.
    /// </summary>
    private void CloseAtOnce(Room? room)
    {
        OnMiniGameHid?.Invoke();
        phoneMiniGameAnimation.OrNone()?.ForceCloseMiniGame(TaskName);
        _screen.OrNone()?.ResetToFirstStart();
        _phoneSystemManager?.EnablePhoneButton();
        DestroyNow(GameObject); // with the game's sounds, which would otherwise play on during a pause
    }
}

namespace Framework.Extensions;

/// <summary>
/// A game on the phone. The phone grows until it fills the screen, the child plays for a minute, sees its points and its best
/// ones, plays again or leaves.
/// </summary>
public abstract partial class PhoneMiniGameBase : Behaviour, IShareableTask
{
    public int gamePlayDuration = 60; // seconds; below 1, no game ends by time
    public GameObject? minigameGameObject; // the playfield
    public Transform? gameTransform; // below it lies what a game makes while it runs
    public bool gameIsRunning;
    public AudioClip? miniGameOpenedSound;
    public AudioClip? miniGameClosedSound;
    public AudioClip? startGameSound;
    public AudioClip? gameOverSound;
    public AudioClip? backGroundLoopingSound;
    public AudioClip? highScoreDefeatedSound;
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

    protected float timeLeft = 60; // seconds
    protected PhoneMiniGameAnimation? phoneMiniGameAnimation;

    private int _score;
    private int _highscore;
    private bool _highScoreDefeated; // in the present game
    private Routine? _game;
    private PhoneSystemManager? _phoneSystemManager;
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private PhoneMiniGameUI? _screen;
    private AudioController? _opened;
    private AudioController? _started;
    private AudioController? _gameOver;
    private AudioController? _music;
    private AudioController? _defeated;

    /// <summary>Raised in every frame of a game.</summary>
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
            if (value > Highscore) Highscore = value;
            _screen.OrNone()?.SetScoreText(value);
        }
    }

    /// <summary>Read, it is the one that is kept; written, it is only shown until the game ends.</summary>
    public int Highscore
    {
        get => _highscore = _saveManager?.GetMiniGameHighScore(TaskName) ?? 0;
        set
        {
            _highScoreDefeated = true;
            _highscore = value;
            _screen.OrNone()?.SetHighscoreText(value);
        }
    }

    private string TaskName => TaskId.OrNone()?.Name ?? "";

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
        StandOnStage(phoneMiniGameAnimation.Transform);
        TakeScreen(phoneMiniGameAnimation.phoneMiniGameUI.OrNone());
    }

    protected override void Start()
    {
        _music = AllocateAudioController(backGroundLoopingSound, loop: true);
        _opened = AllocateAudioController(miniGameOpenedSound, loop: false);
        _started = AllocateAudioController(startGameSound, loop: false);
        _gameOver = AllocateAudioController(gameOverSound, loop: false);
        _defeated = AllocateAudioController(highScoreDefeatedSound, loop: false);
        phoneMiniGameAnimation.OrNone()?.OnOpeningAnimationEnded += ShowMiniGame;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= CloseAtOnce;
        _roomManager?.OnBeforeRoomLoaded -= CloseAtOnce;
        phoneMiniGameAnimation?.OnOpeningAnimationEnded -= ShowMiniGame;
    }

    public virtual void Execute(int gameId)
    {
        OpenViews.Add(this, HideMiniGame);
        PreparePictures(GameObject); // while the phone grows
        phoneMiniGameAnimation.OrNone()?.StartOpening();
    }

    public virtual void Revert() => HideMiniGame();

    public virtual void Stop(bool playSound) => HideMiniGame();

    public virtual void End()
    {
        HideMiniGame();
        if (this != null) Destroy(GameObject);
    }

    public void Cancel() => End();

    /// <summary>The phone fills the screen: the playfield appears, and the button that begins a game.</summary>
    public virtual void ShowMiniGame()
    {
        phoneMiniGameAnimation.OrNone()?.OnOpeningAnimationEnded -= ShowMiniGame;
        _phoneSystemManager?.PhoneUI.OrNone()?.EnableButton(TaskName);
        minigameGameObject.OrNone()?.IsActiveSelf = true;
        PictureLoader.MakeNextFrameWhole();
        PlayAudioController(_opened);
        PlayAudioController(_music);
        OnMiniGameShowed?.Invoke();
    }

    /// <summary>Leaves the game; the phone shrinks and is there again for the next call.</summary>
    public virtual void HideMiniGame()
    {
        if (this == null) return;
        OnMiniGameHid?.Invoke();
        phoneMiniGameAnimation.OrNone()?.StartClosing();
        _screen.OrNone()?.ResetToFirstStart();
        StopAudioController(_music);
        SoundManager.GetSoundManager()?.Play(miniGameClosedSound); // one of its own would go with the game
        _phoneSystemManager?.EndJsonTask(TaskName, "");
        _phoneSystemManager?.EndActiveTask();
        _phoneSystemManager?.EnablePhoneButton();
        Destroy(GameObject);
    }

    public virtual void StartGame()
    {
        _highScoreDefeated = false;
        OnGameStarted?.Invoke();
        _screen.OrNone()?.CleanScreenForGamePlay();
        Score = 0;
        if (gamePlayDuration > 0) timeLeft = gamePlayDuration;
        gameIsRunning = true;
        Restart(ref _game, GamePlay());
        PlayAudioController(_started);
    }

    /// <summary>Ends a game, and keeps its points if they are the best so far.</summary>
    public virtual void StopGame()
    {
        OnGameStopped?.Invoke();
        _screen.OrNone()?.ShowRetrySreen();
        _screen.OrNone()?.ShowCheers(_highScoreDefeated);
        StopRoutine(_game);
        _game = null;
        gameIsRunning = false;
        PlayAudioController(_gameOver);
        if (!_highScoreDefeated) return;
        _saveManager?.SetMiniGameHighScore(TaskName, _highscore);
        PlayAudioController(_defeated);
    }

    /// <summary>None without a clip.</summary>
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

    private IEnumerator GamePlay()
    {
        while (gamePlayDuration < 1 || timeLeft > 0)
        {
            OnPlayingGame?.Invoke();
            if (gamePlayDuration >= 1)
            {
                timeLeft -= Time.Delta; // the frame may have added some
                _screen.OrNone()?.UpdateTimeLeft(timeLeft);
            }
            yield return null;
        }
        StopGame();
    }

    // The room is saved, if only because the app pauses, or left: the room must be as if the phone had never rung.
    private void CloseAtOnce(Room? room)
    {
        OnMiniGameHid?.Invoke();
        phoneMiniGameAnimation.OrNone()?.ForceCloseMiniGame(TaskName);
        _screen.OrNone()?.ResetToFirstStart();
        _phoneSystemManager?.EnablePhoneButton();
        DestroyNow(GameObject); // with its sounds: no frame may follow for hours
    }
}

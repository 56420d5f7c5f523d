namespace Framework.UI;

/// <summary>The button that makes the whole world new, if a finger stays on it until its ring is full.</summary>
[ClosedToData]
public class MenuReset : BaseMenuItem, IPressHandler, IReleaseHandler
{
    public float holdLength; // seconds
    public AudioClip? audioClip;
    public float audioVolume = 1;
    public MenuResetButton? resetButton;

    private Image _resetProgressImage = null!;
    private AudioController? _audioController;
    private List<ParticleSystem> _resetParticleSystem = [];
    private float _currentResetProgress;
    private bool _isPressed;
    private RoomManager? _roomManager;

    public event Action? OnResetBegin;

    /// <summary>The hold is over, also after <see cref="OnResetEnd"/>.</summary>
    public event Action? OnResetInterrupted;

    /// <summary>The ring is full, and the world about to be reset.</summary>
    public event Action? OnResetEnd;

    protected override void WhenCreated()
    {
        _resetProgressImage = GetComponentBelow<Image>()!;
        if (_resetProgressImage == null)
        {
            Debug.LogError("MenuReset needs a UI.Image on one of its children to make the progress bar!", this);
            GameObject.IsActiveSelf = false;
            return;
        }

        _resetParticleSystem = GetComponentsBelow<ParticleSystem>();
        MakeRing(_resetProgressImage);
        resetButton = GetComponentBelow<MenuResetButton>();
        resetButton?.duration = holdLength;
        Release();
    }

    // Hidden or paused it never hears the finger leave, and would finish the hold by itself when it is back.
    protected override void WhenDisabled() => GiveUpHold();

    protected override void WhenPaused(bool isPaused) => GiveUpHold();

    protected override void Update(float seconds)
    {
        if (!_isPressed) return;
        _resetProgressImage.FillAmount = _currentResetProgress;
        _currentResetProgress += seconds / holdLength;
        if (_currentResetProgress >= 1) ResetAllRooms();
    }

    /// <summary>Puts a copy of the template in the place of the panel's arrow button.</summary>
    public void ReplaceButton(MenuResetButton template)
    {
        foreach (MenuResetButton old in GetComponentsBelow<MenuResetButton>()) DestroyNow(old.GameObject);
        resetButton = Clone(template, Transform);
        resetButton.Name = template.Name;
        resetButton.duration = holdLength;
    }

    public void OnPress(PointerEvent pointer)
    {
        resetButton.OrNone()?.BeginPress();
        _isPressed = true;
        _currentResetProgress = 0;
        StopSound();
        _audioController = SoundManager.GetSoundManager()?.Play(audioClip, audioVolume);
        foreach (ParticleSystem particles in _resetParticleSystem) particles.Play();
        OnResetBegin?.Invoke();
    }

    public void OnRelease(PointerEvent pointer) => Release();

    /// <summary>Makes the world new and goes to the main menu, as at the end of a hold.</summary>
    public void ResetAllRooms()
    {
        OnResetEnd?.Invoke();
        Release();
        _roomManager = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        if (_roomManager == null) return;

        // A reset that fails half way has taken the room away already.
        Guarded.Call(_roomManager.ResetAllRooms, this);
        _roomManager.SaveUnloadAndGoToMainMenu();
    }

    private static void MakeRing(Image ring)
    {
        ring.TakesHits = false;
        ring.Type = ImageType.Filled;
        ring.FillMethod = FillMethod.Radial360;
        ring.FillOrigin = FillOrigin.Bottom;
        ring.FillsClockwise = true;
    }

    private void GiveUpHold()
    {
        if (_isPressed) Release();
    }

    private void Release()
    {
        resetButton.OrNone()?.EndPress(_currentResetProgress);
        _isPressed = false;
        _currentResetProgress = 0;
        _resetProgressImage.FillAmount = 0;
        StopSound();
        foreach (ParticleSystem particles in _resetParticleSystem) particles.Stop();
        OnResetInterrupted?.Invoke();
    }

    private void StopSound()
    {
        _audioController.OrNone()?.Stop();
        _audioController = null;
    }
}

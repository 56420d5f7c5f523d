namespace Framework.UI;

/// <summary>
/// The button of the main menu that resets the whole world. A finger must hold the button until its ring is full. Letting go earlier resets
/// nothing.
/// </summary>
[ClosedToData]
public class MenuReset : BaseMenuItem, IPressHandler, IReleaseHandler
{
    public float holdLength; // seconds until the ring is full
    public AudioClip? audioClip; // plays while the button is held
    public float audioVolume = 1;
    public MenuResetButton? resetButton; // the arrow on the button; found below this object

    private Image _ring = null!; // the first picture below this object
    private AudioController? _sound;
    private List<ParticleSystem> _particles = []; // run while the button is held
    private float _progress; // of the ring, from 0 to 1
    private bool _isPressed;

    /// <summary>A finger begins to hold the button.</summary>
    public event Action? OnResetBegin;

    /// <summary>
    /// The button is no longer held. In spite of the name, this is also raised when the ring is full, after <see cref="OnResetEnd"/>.
    /// </summary>
    public event Action? OnResetInterrupted;

    /// <summary>The ring is full, and the world is about to be reset.</summary>
    public event Action? OnResetEnd;

    protected override void WhenCreated()
    {
        _ring = GetComponentBelow<Image>()!;
        if (_ring == null)
        {
            Debug.LogError("MenuReset needs a UI.Image on one of its children to make the progress bar!", this);
            GameObject.IsActiveSelf = false;
            return;
        }

        _particles = GetComponentsBelow<ParticleSystem>();
        LetFillClockwise(_ring);
        resetButton = GetComponentBelow<MenuResetButton>();
        resetButton?.duration = holdLength;
        Release(); // empties the ring
    }

    // A button that is hidden or paused doesn't hear the finger leave. Without this, the ring would go on filling when the button is back.
    protected override void WhenDisabled() => GiveUpHold();

    protected override void WhenPaused(bool isPaused) => GiveUpHold();

    protected override void Update(float seconds)
    {
        if (!_isPressed) return;
        _ring.FillAmount = _progress;
        _progress += seconds / holdLength;
        if (_progress >= 1) ResetAllRooms();
    }

    /// <summary>Replaces the arrow by a copy of a template.</summary>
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
        _progress = 0;
        StopSound();
        _sound = SoundManager.GetSoundManager()?.Play(audioClip, audioVolume);
        foreach (ParticleSystem particles in _particles) particles.Play();
        OnResetBegin?.Invoke();
    }

    public void OnRelease(PointerEvent pointer) => Release();

    /// <summary>Resets the world, and opens the main menu again.</summary>
    public void ResetAllRooms()
    {
        OnResetEnd?.Invoke();
        Release();
        RoomManager? rooms = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        if (rooms == null) return;

        // If the reset fails half way, the current room is gone already. So the main menu must open even then.
        Guarded.Call(rooms.ResetAllRooms, this);
        rooms.SaveUnloadAndGoToMainMenu();
    }

    private static void LetFillClockwise(Image ring)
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

    /// <summary>Stops all that shows a held button, and empties the ring.</summary>
    private void Release()
    {
        resetButton.OrNone()?.EndPress(_progress);
        _isPressed = false;
        _progress = 0;
        _ring.FillAmount = 0;
        StopSound();
        foreach (ParticleSystem particles in _particles) particles.Stop();
        OnResetInterrupted?.Invoke();
    }

    private void StopSound()
    {
        _sound.OrNone()?.Stop();
        _sound = null;
    }
}

namespace Framework.Extensions;

/// <summary>Buttons that spring out of one spot, one after another, and spin back into it.</summary>
[Saved]
public partial class ContextMenu : Behaviour
{
    private const float NO_TIME = 0.001f; // seconds
    private const float DEAF_AFTER_OPENING = 0.2f; // seconds in which a press does not close it again

    public ContextMenuModule[] modules = [];
    public float duration = 0.3f;
    public float spin = 45; // degrees that a closing button turns
    public float distance = 1; // how far back to the centre it flies
    public float sequencing = 0.1f; // seconds from one button to the next
    public bool inverseCloseSequence;
    public float spacialScale = 1; // only the save format asks for it
    public bool interruptable;
    public float autoClose; // seconds; 0 for never
    public AnimationCurve? clickAnimation;
    public Color disabledTint = new(1, 1, 1, 0.5f);
    public FlipMode flipMode;
    public CloseMode closeMode;
    public FrameworkEvent Opened = new();
    public FrameworkEvent Closed = new();
    public FrameworkEvent AnyClicked = new();
    public AudioClip? openClip;
    public AudioClip? closeClip;
    public AudioClip? clickClip;
    public AudioClip? disabledClip; // only the save format asks for it
    public float volume = 1;

    /// <summary>From when the last button is out until closing begins.</summary>
    public bool isOpen;

    private ManagerRunner? _managerRunner;
    private InputManager? _inputManager;
    private float _timer; // when it was last opened
    private bool _isAnimating;

    public event Action? OnMenuOpen;
    public event Action? OnMenuClose;

    /// <summary>When the buttons open mirrored.</summary>
    public enum FlipMode { Never = 0, IfOutsideScreen = 1, IfOnLeftSide = 2, IfOnRightSide = 3 }

    /// <summary>What closes it: any press, a press on a button, opening it again, or only being told to.</summary>
    public enum CloseMode { Always = 0, OnButton = 1, Toggle = 2, Never = 3 }

    private bool IsBusy => _isAnimating && !interruptable;

    protected override void WhenCreated()
    {
        modules ??= [];
        _managerRunner = ManagerRunner.FindManagerRunner();
        _inputManager = _managerRunner?.GetManager<InputManager>();
        _inputManager?.pointerDown += PointerDown;
        WireButtons();
        FillModulesFromChildren(force: false);
        PutAway(0, silent: true); // also if it was saved switched off, as a sleeper's is
    }

    protected override void WhenDestroyed()
    {
        _inputManager?.pointerDown -= PointerDown;
        foreach (ContextMenuModule module in modules) module.interactionBase?.OnTap -= ButtonTapped;
    }

    public void Open() => Open(0, force: false, silent: false);

    /// <param name="speed">The seconds that each button flies; 0 for the menu's own duration.</param>
    public void Open(float speed, bool force, bool silent)
    {
        if (!IsActiveAndEnabled || (IsBusy && !force)) return;
        if (isOpen && closeMode is (CloseMode.OnButton or CloseMode.Toggle))
        {
            Close();
            return;
        }
        if (isOpen && !force) return;

        _timer = Time.Now;
        if (flipMode != FlipMode.Never) Flip(Array.Exists(modules, module => module.ShouldBeFlipped(flipMode)));
        for (int i = 0; i < modules.Length; i++) modules[i].Show(distance, speed < NO_TIME ? duration : speed, sequencing * i);
        if (!silent) PlaySound(openClip);

        AnimateUntil(nameof(OpenFinished), duration);
        ResetAutoClose();
        EventPair.Raise(OnMenuOpen, Opened);
    }

    public void Close() => Close(-1, force: false, silent: false);

    /// <param name="duration">The seconds that each button flies: 0 for at once, below 0 for the menu's own.</param>
    public void Close(float duration, bool force, bool silent)
    {
        if (!IsActiveAndEnabled || (!force && (IsBusy || !isOpen))) return;
        PutAway(duration < 0 ? this.duration : duration, silent);
    }

    /// <summary>Starts the wait for closing by itself anew.</summary>
    public void ResetAutoClose() => ToggleAutoClose(true);

    public void ToggleAutoClose(bool enable)
    {
        CancelCalls(nameof(Close));
        if (enable && autoClose > NO_TIME) CallLater(nameof(Close), autoClose);
    }

    private void PutAway(float duration, bool silent)
    {
        for (int i = 0; i < modules.Length; i++)
        {
            int turn = inverseCloseSequence ? modules.Length - i : i;
            modules[i].Hide(distance, duration, sequencing * turn, spin);
        }
        if (!silent) PlaySound(closeClip);

        isOpen = false;
        ToggleAutoClose(false);
        AnimateUntil(nameof(CloseFinish), duration);
        EventPair.Raise(OnMenuClose, Closed);
    }

    private void AnimateUntil(string finish, float flight)
    {
        _isAnimating = true;
        CancelCalls(nameof(OpenFinished)); // it may be put away before it was open, and the other way round
        CancelCalls(nameof(CloseFinish));
        CallLater(finish, flight + sequencing * modules.Length);
    }

    private void OpenFinished()
    {
        _isAnimating = false;
        isOpen = true;
    }

    private void CloseFinish() => _isAnimating = false;

    private void Flip(bool isFlipped)
    {
        foreach (ContextMenuModule module in modules) module.flippedX = isFlipped;
    }

    private void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        if (closeMode == CloseMode.Always && Time.Now - _timer >= DEAF_AFTER_OPENING) Close();
    }

    private void PlaySound(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip, volume);
}

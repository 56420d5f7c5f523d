namespace Framework.Extensions;

/// <summary>
/// A menu whose buttons fly out of its middle one after another, and back into it. The round menu in the corner of the screen is one, and
/// so are the moods and garments round a person.
/// </summary>
/// <remarks>
/// Two moments have an event for content and one for code: <see cref="Opened"/> and <see cref="OnMenuOpen"/>, <see cref="Closed"/> and
/// <see cref="OnMenuClose"/>.
/// </remarks>
[Saved]
public partial class ContextMenu : Behaviour
{
    private const float SHORTEST_TIME = 0.001f; // seconds: any less counts as none
    private const float SECONDS_BEFORE_PRESS_CLOSES = 0.2f; // after the menu was opened, or the press that opens it would close it too

    public ContextMenuModule[] modules = []; // the buttons, in the order in which they fly out
    public float duration = 0.3f; // seconds that a button flies
    public float spin = 45; // degrees that a button turns as the menu closes
    public float distance = 1; // where closed buttons are: 0 is their place in the open menu, 1 is the menu's middle
    public float sequencing = 0.1f; // seconds from one button to the next
    public bool inverseCloseSequence; // the last button flies back first
    public float spacialScale = 1; // only the save format asks for it
    public bool interruptable; // whether the menu can be opened while its buttons are still flying
    public float autoClose; // seconds after which an unused menu closes by itself; 0 for never
    public AnimationCurve? clickAnimation; // how the size of a tapped button changes
    public Color disabledTint = new(1, 1, 1, 0.5f); // of buttons that are off
    public FlipMode flipMode;
    public CloseMode closeMode;
    public FrameworkEvent Opened = new(); // raised as the menu begins to open
    public FrameworkEvent Closed = new(); // raised as the menu begins to close
    public FrameworkEvent AnyClicked = new();
    public AudioClip? openClip;
    public AudioClip? closeClip;
    public AudioClip? clickClip;
    public AudioClip? disabledClip; // only the save format asks for it
    public float volume = 1;

    /// <summary>
    /// Whether all buttons are out. This is false while the menu opens, and again as soon as it begins to close. So a menu that is opening
    /// can't be closed, except by force.
    /// </summary>
    public bool isOpen;

    private ManagerRunner? _managerRunner;
    private InputManager? _inputManager;
    private float _openedAt; // in the game's time
    private bool _isAnimating; // the buttons are flying

    /// <summary>The menu begins to open.</summary>
    public event Action? OnMenuOpen;

    /// <summary>The menu begins to close.</summary>
    public event Action? OnMenuClose;

    /// <summary>When the buttons fly to the opposite side.</summary>
    public enum FlipMode { Never = 0, IfOutsideScreen = 1, IfOnLeftSide = 2, IfOnRightSide = 3 }

    /// <summary>What closes an open menu, apart from <see cref="Close()"/>.</summary>
    public enum CloseMode
    {
        /// <summary>Any press on the screen.</summary>
        Always = 0,

        /// <summary>A tap on one of its buttons, or another call of <see cref="Open()"/>.</summary>
        OnButton = 1,

        /// <summary>Another call of <see cref="Open()"/>.</summary>
        Toggle = 2,

        /// <summary>Nothing else.</summary>
        Never = 3,
    }

    private bool IsBusy => _isAnimating && !interruptable;

    protected override void WhenCreated()
    {
        modules ??= [];
        _managerRunner = ManagerRunner.FindManagerRunner();
        _inputManager = _managerRunner?.GetManager<InputManager>();
        _inputManager?.pointerDown += PointerDown;
        WireButtons();
        FillModulesFromChildren(force: false); // taps on buttons that are found only now don't close the menu

        // Close() would do nothing in a menu that is switched off. The menu of a person who was saved asleep is.
        StartClosing(flightSeconds: 0, silent: true);
    }

    protected override void WhenDestroyed()
    {
        _inputManager?.pointerDown -= PointerDown;
        foreach (ContextMenuModule module in modules) module.interactionBase?.OnTap -= ButtonTapped;
    }

    /// <summary>Opens the menu. If it is open and its <see cref="closeMode"/> says so, this closes it instead.</summary>
    public void Open() => Open(flightSeconds: 0, force: false, silent: false);

    /// <inheritdoc cref="Open()"/>
    /// <param name="flightSeconds">How long each button flies. 0 stands for <see cref="duration"/>.</param>
    /// <param name="force">Opens the menu even if it is busy or open.</param>
    /// <param name="silent">Plays no sound.</param>
    public void Open(float flightSeconds, bool force, bool silent)
    {
        if (!IsActiveAndEnabled || (IsBusy && !force)) return;
        bool closesWhenOpenedAgain = closeMode is CloseMode.OnButton or CloseMode.Toggle;
        if (isOpen && closesWhenOpenedAgain)
        {
            Close();
            return;
        }
        if (isOpen && !force) return;

        _openedAt = Time.Now;
        if (flipMode != FlipMode.Never) Flip(Array.Exists(modules, module => module.ShouldBeFlipped(flipMode)));
        if (flightSeconds < SHORTEST_TIME) flightSeconds = duration;
        for (int i = 0; i < modules.Length; i++) modules[i].Show(distance, flightSeconds, delay: sequencing * i);
        if (!silent) PlaySound(openClip);

        AnimateUntil(nameof(OpenFinished), duration); // whatever flightSeconds is
        ResetAutoClose();
        EventPair.Raise(OnMenuOpen, Opened);
    }

    /// <summary>Closes the menu, unless it is closed or opening.</summary>
    public void Close() => Close(flightSeconds: -1, force: false, silent: false);

    /// <inheritdoc cref="Close()"/>
    /// <param name="flightSeconds">
    /// How long each button flies. 0 closes the menu at once, and any number below 0 stands for <see cref="duration"/>.
    /// </param>
    /// <param name="force">Closes the menu even if it is opening or closed.</param>
    /// <param name="silent">Plays no sound.</param>
    public void Close(float flightSeconds, bool force, bool silent)
    {
        if (!IsActiveAndEnabled || (!force && (IsBusy || !isOpen))) return;
        StartClosing(flightSeconds < 0 ? duration : flightSeconds, silent);
    }

    /// <summary>Keeps the menu open for another <see cref="autoClose"/> seconds, because somebody has used it.</summary>
    public void ResetAutoClose() => ToggleAutoClose(true);

    /// <summary>Sets whether the menu closes by itself after <see cref="autoClose"/> seconds, which are counted from now.</summary>
    public void ToggleAutoClose(bool enable)
    {
        CancelCalls(nameof(Close));
        if (enable && autoClose > SHORTEST_TIME) CallLater(nameof(Close), autoClose);
    }

    private void StartClosing(float flightSeconds, bool silent)
    {
        for (int i = 0; i < modules.Length; i++)
        {
            int turn = inverseCloseSequence ? modules.Length - i : i; // from 0, but from 1 if the last button is the first to fly
            modules[i].Hide(distance, flightSeconds, delay: sequencing * turn, spin);
        }
        if (!silent) PlaySound(closeClip);

        isOpen = false;
        ToggleAutoClose(false);
        AnimateUntil(nameof(CloseFinish), flightSeconds);
        EventPair.Raise(OnMenuClose, Closed);
    }

    /// <summary>Notes that the buttons are flying, and calls a method when the last one has arrived.</summary>
    /// <param name="finish">The name of the method.</param>
    /// <param name="flightSeconds">How long each button flies.</param>
    private void AnimateUntil(string finish, float flightSeconds)
    {
        _isAnimating = true;

        // The menu may be closed before it has finished opening, and opened before it has finished closing.
        CancelCalls(nameof(OpenFinished));
        CancelCalls(nameof(CloseFinish));
        CallLater(finish, flightSeconds + sequencing * modules.Length);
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
        if (closeMode == CloseMode.Always && Time.Now - _openedAt >= SECONDS_BEFORE_PRESS_CLOSES) Close();
    }

    private void PlaySound(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip, volume);
}

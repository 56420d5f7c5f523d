namespace Framework.Extensions;

/// <summary>
/// A window on the screen for one person's face. The window grows, stays for a few seconds, and shrinks away. There is only one such
/// window: any other destroys itself.
/// </summary>
[Saved]
public class EmotionsUI : Behaviour
{
    private const float INSTANT_SECONDS = 0.1f; // that even an "instant" closing takes

    public Transform? mainPanel; // the part that grows and shrinks: the first child
    public float autoClose = 3; // seconds that the window stays
    public float openTimer = 1; // seconds that the window takes to grow, and again to shrink
    public AnimationCurve? animationCurve; // how the window grows and shrinks
    public CharacterFace? characterFace; // whose window it is
    public bool open; // from when the window begins to grow until it is gone

    private Tween? _tween; // of the size; there is only one at a time

    /// <summary>The window has its full size.</summary>
    public event Action<CharacterFace?>? WindowOpened;

    /// <summary>The window is gone.</summary>
    public event Action<CharacterFace?>? WindowClosed;

    /// <summary>The window, or null if there is none.</summary>
    public static EmotionsUI? Instance { get => field.OrNone(); private set; }

    private Transform Panel => mainPanel ??= Transform.GetChild(0);

    protected override void WhenCreated()
    {
        if (Instance != null)
        {
            Destroy(GameObject);
            return;
        }
        Instance = this;
        mainPanel = Transform.GetChild(0);
        CloseWindow(instant: true); // the window may have been saved while it was open
    }

    /// <summary>Opens the window for a face. A window that is open for another face shrinks first.</summary>
    public void OpenWindow(CharacterFace face)
    {
        bool showsAnother = open && face != characterFace;
        characterFace = face;
        Panel.GameObject.IsActiveSelf = true;
        if (!open) Panel.LocalScale = Vector3.Zero;
        if (showsAnother) ScaleTo(0, openTimer).WhenComplete(Grow);
        else Grow();
    }

    public void CloseWindow(bool instant) =>
        ScaleTo(0, instant ? INSTANT_SECONDS : openTimer).Eased(animationCurve).WhenComplete(FinishClosing);

    private void Grow()
    {
        open = true;
        ScaleTo(1, openTimer).Eased(animationCurve).WhenComplete(FinishOpening);
    }

    private void FinishOpening()
    {
        WindowOpened?.Invoke(characterFace);

        // The window has this size already, so this only waits. Unlike a timer, the wait ends by itself if the window is scaled meanwhile.
        ScaleTo(1, seconds: 0, delay: autoClose).WhenComplete(() => CloseWindow(instant: false));
    }

    private void FinishClosing()
    {
        open = false;
        Panel.GameObject.IsActiveSelf = false;
        WindowClosed?.Invoke(characterFace);
    }

    /// <summary>Changes the size of the window, and stops the change before.</summary>
    private Tween ScaleTo(float scale, float seconds, float delay = 0)
    {
        _tween?.Kill();
        _tween = Panel.TweenScale(scale, seconds, delay);
        return _tween;
    }
}

namespace Framework.Extensions;

/// <summary>
/// A window on the screen for one person's face. It grows, stays for a few seconds, and shrinks away. There is only one: any other destroys
/// itself.
/// </summary>
[Saved]
public class EmotionsUI : Behaviour
{
    private const float INSTANT_SECONDS = 0.1f; // that even an "instant" closing takes

    public Transform? mainPanel; // the part that grows and shrinks: the first child
    public float autoClose = 3; // seconds that the window stays
    public float openTimer = 1; // seconds that it grows, and that it shrinks
    public AnimationCurve? animationCurve; // how it grows and shrinks
    public CharacterFace? characterFace; // whose window it is
    public bool open;

    private Tween? _tween;

    /// <summary>The window has its full size.</summary>
    public event Action<CharacterFace?>? WindowOpened;

    /// <summary>The window is gone.</summary>
    public event Action<CharacterFace?>? WindowClosed;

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
        CloseWindow(instant: true);
    }

    /// <summary>Opens the window for a face. If it is open for another one, it shrinks first.</summary>
    public void OpenWindow(CharacterFace face)
    {
        bool showsAnother = open && face != characterFace;
        characterFace = face;
        Panel.GameObject.IsActiveSelf = true;
        if (!open) Panel.LocalScale = Vector3.Zero;
        if (showsAnother) ScaleTo(0, openTimer).WhenComplete(ScheduledOpen);
        else ScheduledOpen();
    }

    public void CloseWindow(bool instant) =>
        ScaleTo(0, instant ? INSTANT_SECONDS : openTimer).Eased(animationCurve).WhenComplete(ScheduledClose);

    private void ScheduledOpen()
    {
        open = true;
        ScaleTo(1, openTimer).Eased(animationCurve).WhenComplete(SetTimer);
    }

    private void SetTimer()
    {
        WindowOpened?.Invoke(characterFace);

        // Changes nothing but waits, and is stopped by whatever scales the window next.
        ScaleTo(1, seconds: 0, delay: autoClose).WhenComplete(AutoClose);
    }

    private void AutoClose() => CloseWindow(instant: false);

    private void ScheduledClose()
    {
        open = Panel.GameObject.IsActiveSelf = false;
        WindowClosed?.Invoke(characterFace);
    }

    private Tween ScaleTo(float scale, float seconds, float delay = 0)
    {
        _tween?.Kill();
        return _tween = Panel.TweenScale(scale, seconds, delay);
    }
}

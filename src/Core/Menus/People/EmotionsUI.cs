namespace Framework.Extensions;

/// <summary>A window about one face: it grows open, stays a few seconds, and shrinks away.</summary>
[Saved]
public class EmotionsUI : Behaviour
{
    private const float INSTANT = 0.1f; // seconds

    public Transform? mainPanel;
    public float autoClose = 3; // seconds that it stays
    public float openTimer = 1; // seconds that it grows and shrinks
    public AnimationCurve? animationCurve;
    public CharacterFace? characterFace;
    public bool open;

    private Tween? tweener;

    public event Action<CharacterFace?>? WindowOpened;
    public event Action<CharacterFace?>? WindowClosed;

    /// <summary>The only one; any other destroys itself.</summary>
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
        ScaleTo(0, instant ? INSTANT : openTimer).Eased(animationCurve).WhenComplete(ScheduledClose);

    private void ScheduledOpen()
    {
        open = true;
        ScaleTo(1, openTimer).Eased(animationCurve).WhenComplete(SetTimer);
    }

    private void SetTimer()
    {
        WindowOpened?.Invoke(characterFace);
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
        tweener?.Kill();
        return tweener = Panel.TweenScale(scale, seconds, delay);
    }
}

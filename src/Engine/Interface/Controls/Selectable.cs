namespace Engine;

/// <summary>A control that shows when a finger is on it, and when it can't be used.</summary>
public class Selectable : Behaviour, IPressHandler, IReleaseHandler
{
    public Navigation Navigation;
    public SelectableTransition Transition = SelectableTransition.ColorTint;
    public StateColors Colors = StateColors.Default;
    public StateSprites Sprites;
    public StateTriggers Triggers = new();
    public bool IsInteractable = true;
    public Graphic? TargetGraphic;

    private static Selectable? _lastPressed;

    private PointerEvent? _finger;
    private SelectableState _shown;
    private Color _fadeStart;
    private float _fadeSeconds;

    public SelectableState State
    {
        get
        {
            if (!IsInteractable) return SelectableState.Disabled;
            if (_finger is not { IsDown: true }) return _lastPressed == this ? SelectableState.Selected : SelectableState.Normal;
            var isOnIt = _finger.Over != null && _finger.Over.Transform.IsChildOf(Transform);
            return isOnIt ? SelectableState.Pressed : SelectableState.Highlighted;
        }
    }

    public virtual void OnPress(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        _finger = pointer;
        _lastPressed = this;
    }

    public virtual void OnRelease(PointerEvent pointer)
    {
        if (pointer == _finger) _finger = null;
    }

    protected override void SetDefaults()
    {
        if (TargetGraphic == null) TargetGraphic = GetComponent<Graphic>();
    }

    protected override void WhenEnabled()
    {
        _shown = State;
        _fadeSeconds = float.PositiveInfinity;
        Show();
    }

    protected override void WhenDisabled()
    {
        _finger = null;
        if (TargetGraphic != null) TargetGraphic.StateTint = Color.White;
        if (TargetGraphic.OrNone() is Image image) image.StateSprite = null;
    }

    protected override void LateUpdate(float seconds)
    {
        if (State != _shown) Enter(State);
        _fadeSeconds += Time.UnscaledDelta;
        Show();
    }

    private void Enter(SelectableState state)
    {
        _shown = state;
        _fadeStart = TargetGraphic != null ? TargetGraphic.StateTint : Color.White;
        _fadeSeconds = 0;
        if (Transition == SelectableTransition.Animation) GetComponent<Animator>()?.SetTrigger(Triggers.For(state));
    }

    private void Show()
    {
        if (TargetGraphic == null) return;
        if (Transition == SelectableTransition.SpriteSwap && TargetGraphic is Image image)
            image.StateSprite = Sprites.For(_shown);
        if (Transition != SelectableTransition.ColorTint) return;

        var progress = _fadeSeconds < Colors.FadeDuration ? _fadeSeconds / Colors.FadeDuration : 1;
        TargetGraphic.StateTint = Color.Lerp(_fadeStart, Colors.For(_shown), progress);
    }

    [WhenGameEnds]
    private static void Reset() => _lastPressed = null;
}

namespace Engine;

/// <summary>The base of all controls that react to a finger. It shows whether it is pressed, and whether it can be used at all.</summary>
public class Selectable : Behaviour, IPressHandler, IReleaseHandler
{
    public Navigation Navigation;

    /// <summary>How the control shows its state. Only the field with the colours, sprites or triggers for that way counts.</summary>
    public SelectableTransition Transition = SelectableTransition.ColorTint;
    public StateColors Colors = StateColors.Default;
    public StateSprites Sprites;
    public StateTriggers Triggers = new();
    public bool IsInteractable = true;

    /// <summary>The graphic that is tinted, or gets another sprite.</summary>
    public Graphic? TargetGraphic;

    private static Selectable? _lastPressed; // of all controls

    private PointerEvent? _finger; // the one that pressed the control, until it leaves the screen
    private SelectableState _shownState;
    private Color _fadeStart; // the tint before the last change of state
    private float _fadeSeconds; // the time since then

    public SelectableState State
    {
        get
        {
            if (!IsInteractable) return SelectableState.Disabled;
            if (_finger is not { IsDown: true }) return _lastPressed == this ? SelectableState.Selected : SelectableState.Normal;
            bool isOverControl = _finger.Over != null && _finger.Over.Transform.IsChildOf(Transform);
            return isOverControl ? SelectableState.Pressed : SelectableState.Highlighted;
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
        _shownState = State;
        _fadeSeconds = float.PositiveInfinity; // shows the state at once
        UpdateGraphic();
    }

    protected override void WhenDisabled()
    {
        _finger = null;
        if (TargetGraphic != null) TargetGraphic.StateTint = Color.White;
        if (TargetGraphic.OrNone() is Image image) image.StateSprite = null;
    }

    protected override void LateUpdate(float seconds)
    {
        if (State != _shownState) ChangeShownState(State);
        _fadeSeconds += Time.UnscaledDelta;
        UpdateGraphic();
    }

    private void ChangeShownState(SelectableState state)
    {
        _shownState = state;
        _fadeStart = TargetGraphic != null ? TargetGraphic.StateTint : Color.White;
        _fadeSeconds = 0;
        if (Transition == SelectableTransition.Animation) GetComponent<Animator>()?.SetTrigger(Triggers.For(state));
    }

    private void UpdateGraphic()
    {
        if (TargetGraphic == null) return;
        if (Transition == SelectableTransition.SpriteSwap && TargetGraphic is Image image)
            image.StateSprite = Sprites.For(_shownState);
        if (Transition == SelectableTransition.ColorTint)
            TargetGraphic.StateTint = Color.Lerp(_fadeStart, Colors.For(_shownState), FadeProgress());
    }

    private float FadeProgress() => _fadeSeconds < Colors.FadeDuration ? _fadeSeconds / Colors.FadeDuration : 1;

    [WhenGameEnds]
    private static void Reset() => _lastPressed = null;
}

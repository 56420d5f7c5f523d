namespace Framework.UI;

/// <summary>
/// A button in a service popup that raises an event when it is tapped. It is only kept for compatibility: the popups have plain buttons.
/// </summary>
public class UIButton : UIClickable
{
    public Button Button = null!;
    public EngineEvent? Action = new(); // raised after the button has bounced

    /// <summary>Whether the button answers taps.</summary>
    public bool Interactable
    {
        get => Button.IsInteractable;
        set => Button.IsInteractable = value;
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        bool answersTaps = Button == null || Interactable;
        if (answersTaps) OnClick(() => Action?.Invoke());
    }
}

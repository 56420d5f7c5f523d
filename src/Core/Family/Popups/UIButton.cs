namespace Framework.UI;

/// <summary>A button in a service popup that raises an event when it is tapped. Not used: the popups have plain buttons.</summary>
public class UIButton : UIClickable
{
    public Button Button = null!; // if it is switched off, taps do nothing
    public EngineEvent? Action = new(); // raised after the button has bounced

    /// <summary>Whether the button answers taps.</summary>
    public bool Interactable
    {
        get => Button.IsInteractable;
        set => Button.IsInteractable = value;
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        bool isOff = Button != null && !Interactable;
        if (!isOff) OnClick(() => Action?.Invoke());
    }
}

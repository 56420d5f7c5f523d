namespace Framework.UI;

/// <summary>A button in a service popup that raises an event when it is tapped. No popup has one at present.</summary>
public class UIButton : UIClickable
{
    public Button Button = null!; // if it is switched off, taps do nothing
    public EngineEvent? Action = new();

    public bool Interactable
    {
        get => Button.IsInteractable;
        set => Button.IsInteractable = value;
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (Button == null || Interactable) OnClick(() => Action?.Invoke());
    }
}

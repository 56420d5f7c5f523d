namespace Framework.UI;

/// <summary>Raises its action when it is tapped.</summary>
public class UIButton : UIClickable
{
    public Button Button = null!;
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

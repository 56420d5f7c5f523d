namespace Framework.Extensions;

/// <summary>A menu button on the canvas, which answers as soon as it is pressed.</summary>
[Saved]
public class ContextMenuUIButton : ContextMenuBase, IPressHandler
{
    public float coolDown; // deaf for so many seconds after each press

    private Button? button;

    private Button? Button => button = button.OrNone() ?? GetComponent<Button>();

    public void OnPress(PointerEvent pointer)
    {
        if (!IsEnabled || Button is { IsInteractable: false }) return;
        Tap();
        if (coolDown <= 0) return;
        SetActive(false);
        CallLater(nameof(MakeButtonInteractable), coolDown);
    }

    public override void SetActive(bool active) => Button?.IsInteractable = active;

    private void MakeButtonInteractable() => SetActive(true);
}

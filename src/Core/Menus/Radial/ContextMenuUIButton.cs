namespace Framework.Extensions;

/// <summary>A menu button on the screen, which answers as soon as a finger presses it.</summary>
[Saved]
public class ContextMenuUIButton : ContextMenuBase, IPressHandler
{
    public float coolDown; // seconds after each press in which the button answers no other

    private Button? _button;

    // Looked up at the first use, because the menu switches its buttons off before they are created.
    private Button? Button => _button = _button.OrNone() ?? GetComponent<Button>();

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

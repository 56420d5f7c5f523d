namespace Framework.UI;

/// <summary>A panel that can be shown and hidden, and apart from that be made deaf to fingers.</summary>
public interface IMenu
{
    void Show();

    void Hide();

    void Enable();

    void Disable();
}

namespace Framework.UI;

/// <summary>A menu of the screen. While it is disabled, it can still be seen, but not used.</summary>
public interface IMenu
{
    void Show();

    void Hide();

    void Enable();

    void Disable();
}

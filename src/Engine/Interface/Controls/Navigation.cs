namespace Engine;

public enum NavigationMode { None, Horizontal, Vertical, Automatic, Explicit }

/// <summary>
/// The neighbours of a control, for moving among controls with arrow keys. Only kept for the save format: this game is played by touch, and
/// nothing reads them.
/// </summary>
public struct Navigation
{
    public NavigationMode Mode;
    public bool WrapsAround;
    public Selectable? Above;
    public Selectable? Below;
    public Selectable? Left;
    public Selectable? Right;
}

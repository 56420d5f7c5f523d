namespace Engine;

public enum NavigationMode { None, Horizontal, Vertical, Automatic, Explicit }

/// <summary>A control's neighbours. They are kept in saves, but nothing follows them: the game is played by touch.</summary>
public struct Navigation
{
    public NavigationMode Mode;
    public bool WrapsAround;
    public Selectable? Above;
    public Selectable? Below;
    public Selectable? Left;
    public Selectable? Right;
}

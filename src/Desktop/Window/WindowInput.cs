using Raylib_cs;

namespace Desktop;

/// <summary>
/// Passes the mouse and the keyboard of the window on to the game. The mouse is a finger, which touches while any of the buttons is down,
/// because a child may find any of them.
/// </summary>
internal sealed class WindowInput(GameWindow window, InputFeed feed)
{
    private readonly ButtonEventDetector _buttonEvents = new();
    private Stroke? _stroke; // the finger's way over the screen since a button went down; null while none is down

    private static bool IsButtonDown =>
        Raylib.IsMouseButtonDown(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Right)
        || Raylib.IsMouseButtonDown(MouseButton.Middle);

    /// <summary>
    /// Passes on what has happened since the last call. Call it after each reading of the window's events, because Raylib forgets keys at
    /// the next reading.
    /// </summary>
    public void Deliver()
    {
        DeliverMouse();
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            if (key == (int)KeyboardKey.Escape) feed.PressBack();
            if (key == (int)KeyboardKey.F11) window.ToggleFullScreen();
        }
    }

    private void DeliverMouse()
    {
        Vector2 mouse = Raylib.GetMousePosition();
        bool hadButtonEvent = _buttonEvents.HadEventSinceLastCall();
        bool beginsStroke = hadButtonEvent && _stroke is null; // the button may be up again already; then the stroke also ends below
        if (beginsStroke) _stroke = feed.PressMouse(ToGame(mouse - WaySincePress()));
        _stroke?.MoveTo(ToGame(mouse));
        if (IsButtonDown) return;
        _stroke?.Lift();
        _stroke = null;
    }

    /// <summary>
    /// Returns how far the mouse has moved since the button went down, in pixels. After a slow frame that can be a long way, and the child
    /// means the thing at its beginning. So the stroke begins there.
    /// </summary>
    private Vector2 WaySincePress()
    {
        if (!IsButtonDown) return Vector2.Zero; // Raylib measures the way only while a button is down
        Vector2 shareOfWindow = Raylib.GetGestureDragVector();
        return Vector2.Round(shareOfWindow * new Vector2(window.Size.X, window.Size.Y));
    }

    // Raylib counts from the upper edge of the window, and the game from the lower one.
    private Vector2 ToGame(Vector2 point) => point with { Y = window.Size.Y - point.Y };
}

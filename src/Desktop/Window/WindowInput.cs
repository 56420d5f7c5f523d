using Raylib_cs;

namespace Desktop;

/// <summary>Hands the mouse to the game as a finger, whichever button a child finds, and Escape as the back key.</summary>
internal sealed class WindowInput(GameWindow window, InputFeed feed)
{
    private readonly ButtonWitness _witness = new();
    private Stroke? _stroke;

    private static bool IsButtonDown =>
        Raylib.IsMouseButtonDown(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Right)
        || Raylib.IsMouseButtonDown(MouseButton.Middle);

    /// <summary>Call after each reading of the window's events: the next one forgets them.</summary>
    public void Deliver()
    {
        DeliverMouse();
        for (int key; (key = Raylib.GetKeyPressed()) != 0;)
        {
            if (key == (int)KeyboardKey.Escape) feed.PressBack();
            if (key == (int)KeyboardKey.F11) window.ToggleFullScreen();
        }
    }

    private void DeliverMouse()
    {
        Vector2 mouse = Raylib.GetMousePosition();
        if (_witness.SawButtonEvent()) _stroke ??= feed.PressMouse(FromBelow(mouse - WaySincePress()));
        _stroke?.MoveTo(FromBelow(mouse));
        if (IsButtonDown) return;
        _stroke?.Lift();
        _stroke = null;
    }

    // After a slow frame the mouse may be far from where its button went down. The window library measures that way,
    // in parts of the window, for as long as the button is held.
    private Vector2 WaySincePress() =>
        IsButtonDown ? Vector2.Round(Raylib.GetGestureDragVector() * new Vector2(window.Size.X, window.Size.Y)) : default;

    private Vector2 FromBelow(Vector2 point) => point with { Y = window.Size.Y - point.Y };
}

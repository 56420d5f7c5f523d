using Raylib_cs;

namespace Desktop;

/// <summary>The one window of the process.</summary>
public sealed class GameWindow : IDisposable
{
    public static readonly IntVector2 SmallestSize = new(320, 180), LargestSize = new(8192, 8192);

    private static readonly IntVector2 UsualSize = new(1365, 768);

    private const float SHARE_OF_SMALL_SCREEN = 0.9f; // leaves room for the title bar and the task bar

    /// <param name="size">Null for the usual size, or what fits the screen.</param>
    public GameWindow(IntVector2? size)
    {
        WindowLog.Install();
        // Without AlwaysRunWindow a minimised window sleeps until its next event, and would not hear a signal.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow((size ?? UsualSize).X, (size ?? UsualSize).Y, "Talloway");
        Raylib.SetWindowMinSize(SmallestSize.X, SmallestSize.Y);
        Raylib.SetExitKey(KeyboardKey.Null);
        if (size is null) FitScreen();
    }

    public IntVector2 Size => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public bool IsMinimised => Raylib.IsWindowMinimized();

    /// <summary>The player has closed it. Known only until the events are read again.</summary>
    public bool WasClosed => Raylib.WindowShouldClose();

    /// <summary>Tells the game how large and how fine the window is now.</summary>
    public void TellScreen()
    {
        Screen.Resize(Size.X, Size.Y);
        Screen.Dpi = Screen.DEFAULT_DPI * Raylib.GetWindowScaleDPI().X;
    }

    public void ToggleFullScreen() => Raylib.ToggleBorderlessWindowed();

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>The usual size, or on a smaller screen the same shape, smaller.</summary>
    public static IntVector2 SizeFor(IntVector2 screen)
    {
        var room = Math.Min((float)screen.X / UsualSize.X, (float)screen.Y / UsualSize.Y);
        if (room is >= 1 or <= 0) return UsualSize;
        var scale = room * SHARE_OF_SMALL_SCREEN;
        return new IntVector2((int)(UsualSize.X * scale), (int)(UsualSize.Y * scale));
    }

    private static void FitScreen()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var screen = new IntVector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        IntVector2 size = SizeFor(screen);
        if (size == UsualSize) return;

        Vector2 corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(size.X, size.Y);
        Raylib.SetWindowPosition((int)corner.X + (screen.X - size.X) / 2, (int)corner.Y + (screen.Y - size.Y) / 2);
    }
}

using Raylib_cs;

namespace Desktop;

/// <summary>The one window of the process.</summary>
public sealed class GameWindow : IDisposable
{
    public static readonly IntVector2 SmallestSize = new(320, 180);
    public static readonly IntVector2 LargestSize = new(8192, 8192);

    private static readonly IntVector2 _usualSize = new(1365, 768);

    private const float SHARE_OF_SCREEN = 0.88f; // leaves room for the title bar and the task bar

    private bool _isComing; // to the front, with its next picture

    /// <param name="size">Null for the usual size, or what fits the screen.</param>
    /// <param name="isHidden">Until it has a picture.</param>
    public GameWindow(IntVector2? size, bool isHidden = false)
    {
        _isComing = isHidden;
        WindowLog.Install();
        // Without AlwaysRunWindow a minimised window sleeps until its next event, and would not hear a signal.
        ConfigFlags hidden = isHidden ? ConfigFlags.HiddenWindow : 0;
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | hidden);
        Raylib.InitWindow((size ?? _usualSize).X, (size ?? _usualSize).Y, "Talloway");
        Raylib.SetWindowMinSize(SmallestSize.X, SmallestSize.Y);
        Raylib.SetExitKey(KeyboardKey.Null);
        WindowIcon.Set();
        LostScreen.SavesTheGame();
        if (size is null) FitScreen();
    }

    public IntVector2 Size => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public WindowPlace Place
    {
        get
        {
            Vector2 corner = Raylib.GetWindowPosition();
            return new WindowPlace(new((int)corner.X, (int)corner.Y), Size, FillsScreen);
        }
    }

    private static bool FillsScreen => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    /// <summary>The player has closed it. Known only until the events are read again.</summary>
    public bool WasClosed => Raylib.WindowShouldClose();

    /// <summary>Tells the game how large and how fine the window is now.</summary>
    public void TellScreen()
    {
        Screen.Resize(Size.X, Size.Y);
        Screen.Dpi = Screen.DEFAULT_DPI * Raylib.GetWindowScaleDPI().X;
    }

    public void ToggleFullScreen() => Raylib.ToggleBorderlessWindowed();

    public void Hide() => Raylib.SetWindowState(ConfigFlags.HiddenWindow);

    /// <summary>Has it in front of all others with its next picture, whether it was hidden, minimised or behind them.</summary>
    public void Show()
    {
        if (IsMinimised) Raylib.RestoreWindow(); // or there would be none
        _isComing = true;
    }

    /// <summary>Shows what has been drawn.</summary>
    public void ShowPicture()
    {
        if (_isComing)
        {
            if (Raylib.IsWindowHidden()) Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            Raylib.SetWindowFocused();
            _isComing = false;
        }
        Raylib.EndDrawing();
    }

    public void MoveTo(WindowPlace place)
    {
        if (FillsScreen && place.FillsScreen) return;
        if (FillsScreen) ToggleFullScreen();

        // One that fills the screen keeps its size for later.
        if (!place.FillsScreen) Raylib.SetWindowSize(place.Size.X, place.Size.Y);
        Raylib.SetWindowPosition(place.Corner.X, place.Corner.Y);
        if (place.FillsScreen) ToggleFullScreen();
    }

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>The usual size, or on a smaller screen the same shape, smaller.</summary>
    /// <param name="scale">How many of its pixels the system takes for one, as on a fine screen.</param>
    public static IntVector2 SizeFor(IntVector2 screen, float scale = 1)
    {
        var room = Math.Min((float)screen.X / _usualSize.X, (float)screen.Y / _usualSize.Y) * SHARE_OF_SCREEN;
        if (room > 0) scale = Math.Min(scale, room);
        return new IntVector2((int)(_usualSize.X * scale), (int)(_usualSize.Y * scale));
    }

    /// <summary>The nearest size that a window can have.</summary>
    public static IntVector2 Allowed(IntVector2 size) => new(
        Math.Clamp(size.X, SmallestSize.X, LargestSize.X), Math.Clamp(size.Y, SmallestSize.Y, LargestSize.Y));

    private static void FitScreen()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var screen = new IntVector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        // Sizes on macOS are in its own units, however fine the screen is.
        IntVector2 size = SizeFor(screen, OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X);
        if (size == _usualSize) return;

        Vector2 corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(size.X, size.Y);
        Raylib.SetWindowPosition((int)corner.X + (screen.X - size.X) / 2, (int)corner.Y + (screen.Y - size.Y) / 2);
    }
}

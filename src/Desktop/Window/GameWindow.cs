using Raylib_cs;

namespace Desktop;

/// <summary>The window of the game. A process can have only one, because Raylib has only one.</summary>
public sealed class GameWindow : IDisposable
{
    public static readonly IntVector2 SmallestSize = new(320, 180);
    public static readonly IntVector2 LargestSize = new(8192, 8192);

    private const float LARGEST_SHARE_OF_SCREEN = 0.88f; // leaves room for the title bar and the task bar

    private static readonly IntVector2 _usualSize = new(1365, 768);

    private bool _comesToFrontWithNextFrame;

    /// <param name="size">Null for the usual size, or a smaller one if the screen is small.</param>
    /// <param name="isHidden">Whether the window stays invisible until the first frame is drawn.</param>
    public GameWindow(IntVector2? size, bool isHidden = false)
    {
        _comesToFrontWithNextFrame = isHidden;
        WindowLog.Install();

        // Without AlwaysRunWindow, Raylib stops the program while the window is minimised, and the game couldn't react to a signal.
        ConfigFlags flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow;
        if (isHidden) flags |= ConfigFlags.HiddenWindow;
        Raylib.SetConfigFlags(flags);

        IntVector2 firstSize = size ?? _usualSize;
        Raylib.InitWindow(firstSize.X, firstSize.Y, "Talloway");
        Raylib.SetWindowMinSize(SmallestSize.X, SmallestSize.Y);
        Raylib.SetExitKey(KeyboardKey.Null);
        WindowIcon.Set();
        LostScreen.SaveGameWhenLost();
        if (size is null) FitToScreen();
    }

    public IntVector2 Size => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public WindowBounds Bounds
    {
        get
        {
            Vector2 corner = Raylib.GetWindowPosition();
            return new WindowBounds(new((int)corner.X, (int)corner.Y), Size, FillsScreen);
        }
    }

    /// <summary>Whether the player has closed the window. True only until the window's events are read again.</summary>
    public bool WasClosed => Raylib.WindowShouldClose();

    private static bool FillsScreen => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    /// <summary>Tells the game how large the window is now, and how many pixels an inch has.</summary>
    public void UpdateScreenSize()
    {
        Screen.Resize(Size.X, Size.Y);
        Screen.Dpi = Screen.DEFAULT_DPI * Raylib.GetWindowScaleDPI().X;
    }

    public void ToggleFullScreen() => Raylib.ToggleBorderlessWindowed();

    public void Hide() => Raylib.SetWindowState(ConfigFlags.HiddenWindow);

    /// <summary>
    /// Brings the window in front of all others when the next frame is ready, whether it was hidden, minimised or behind them.
    /// </summary>
    public void Show()
    {
        if (IsMinimised) Raylib.RestoreWindow(); // at once, because nothing is drawn while the window is minimised
        _comesToFrontWithNextFrame = true;
    }

    /// <summary>Puts the frame that was drawn onto the screen.</summary>
    public void PresentFrame()
    {
        if (_comesToFrontWithNextFrame)
        {
            if (Raylib.IsWindowHidden()) Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            Raylib.SetWindowFocused();
            _comesToFrontWithNextFrame = false;
        }
        Raylib.EndDrawing();
    }

    public void MoveTo(WindowBounds bounds)
    {
        if (FillsScreen && bounds.FillsScreen) return;
        if (FillsScreen) ToggleFullScreen();

        // A window that is to fill the screen moves too, so that it fills the right one of several. Its size stays as it was, for when the
        // player leaves the full screen.
        if (!bounds.FillsScreen) Raylib.SetWindowSize(bounds.Size.X, bounds.Size.Y);
        Raylib.SetWindowPosition(bounds.Corner.X, bounds.Corner.Y);
        if (bounds.FillsScreen) ToggleFullScreen();
    }

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>Returns the size of a new window on this screen: the usual one, or one of the same shape that fits.</summary>
    /// <param name="scale">By how much the system enlarges everything, because the screen has very small pixels.</param>
    public static IntVector2 UsualSizeOn(IntVector2 screen, float scale = 1)
    {
        float scaleThatFillsScreen = Math.Min((float)screen.X / _usualSize.X, (float)screen.Y / _usualSize.Y);
        float largestScale = scaleThatFillsScreen * LARGEST_SHARE_OF_SCREEN;
        if (largestScale > 0) scale = Math.Min(scale, largestScale); // the size of the screen may be unknown, and 0
        return new IntVector2((int)(_usualSize.X * scale), (int)(_usualSize.Y * scale));
    }

    /// <summary>Returns the nearest size that the window can have.</summary>
    public static IntVector2 ClampSize(IntVector2 size) => new(
        Math.Clamp(size.X, SmallestSize.X, LargestSize.X), Math.Clamp(size.Y, SmallestSize.Y, LargestSize.Y));

    /// <summary>Gives the new window its usual size on this screen, and centres it.</summary>
    private static void FitToScreen()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var screen = new IntVector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float scale = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X; // macOS scales the sizes of windows by itself
        IntVector2 size = UsualSizeOn(screen, scale);
        if (size == _usualSize) return;

        Vector2 corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(size.X, size.Y);
        Raylib.SetWindowPosition((int)corner.X + (screen.X - size.X) / 2, (int)corner.Y + (screen.Y - size.Y) / 2);
    }
}

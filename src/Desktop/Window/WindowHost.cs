using Content;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Runs a game in its window until the game quits. Each tick draws one frame. Between the ticks, the window's events and the requests of
/// the family's other games are handled.
/// </summary>
internal sealed class WindowHost(GameWindow window, Game game, GameFamily family) : ISwitchableGame
{
    private const double SECONDS_BETWEEN_EVENTS = 0.004; // how often the window's events are read
    private const double SECONDS_BETWEEN_EVENTS_WHILE_PAUSED = 0.05;

    private readonly WindowInput _input = new(window, Input.Feed);
    private readonly TickPacer _pacer = new();
    private readonly Housekeeper _housekeeper = new();
    private bool _isNewOnScreen = true; // the next frame is the first after the window was hidden; the replaced games wait for it

    /// <summary>Opens the window and plays in it. Returns when the game has ended.</summary>
    /// <param name="comingSetup">The game, which is still being prepared on other threads.</param>
    /// <param name="size">The size of the window; null for the usual size.</param>
    public static void Play(Task<GameSetup> comingSetup, IntVector2? size, GameFamily family)
    {
        using var window = new GameWindow(size, isHidden: true);
        using var graphics = new RaylibGraphics();
        using var speakers = Speakers.Open();
        GameSetup setup = comingSetup.GetAwaiter().GetResult();
        if (speakers is not null) _ = Task.Run(Sounds.WarmUp);

        // Another game on the screen plays on until this call. It comes late, so that this game has a picture soon after.
        if (family.ReplaceShownGame() is { } bounds) window.MoveTo(bounds);
        else if (family.IsQuitting) return;

        window.UpdateScreenSize();
        using var game = new Game(setup with { Graphics = graphics, ShowFrame = window.PresentFrame, Mixer = speakers?.Mixer });
        PictureLoader.PrepareLoadedScenes();
        new WindowHost(window, game, family).Run();
    }

    public WindowBounds PauseForOtherGame()
    {
        Pause();
        return window.Bounds;
    }

    public void Hide() => window.Hide();

    public void Show(WindowBounds? bounds)
    {
        if (bounds is not null) window.MoveTo(bounds.Value);
        window.Show();
        _isNewOnScreen = true;
    }

    private void Run()
    {
        while (!Platform.Current.IsQuitRequested)
        {
            family.HandleRequests(this);
            if (window.IsMinimised || family.IsReplaced) Pause();
            else game.Resume();

            // Each of the two calls reads the window's events once: Wait by itself, and Tick when the game calls GameWindow.PresentFrame.
            double secondsToWait = SecondsToWait();
            if (secondsToWait > 0) Wait(secondsToWait);
            else Tick();

            _input.Deliver();
            if (window.WasClosed) Platform.Current.Quit();
        }
    }

    /// <summary>Returns for how long there is nothing to do; 0 or less if a tick is due.</summary>
    private double SecondsToWait() => game.IsPaused
        ? SECONDS_BETWEEN_EVENTS_WHILE_PAUSED
        : Math.Min(_pacer.SecondsLeft(Time.RealNow), SECONDS_BETWEEN_EVENTS);

    /// <summary>Pauses the game. In a game that is paused already, this has no effect.</summary>
    private void Pause()
    {
        Input.Feed.CancelAll();
        game.Pause();
    }

    private void Tick()
    {
        _pacer.BeginTick(Time.RealNow, Time.TargetFrameRate);
        window.UpdateScreenSize();
        Raylib.BeginDrawing();
        game.Tick();
        if (Time.Frame == 1) HeadStart.WarmUpCode(); // after the first frame, so that it doesn't delay the splash screen
        _housekeeper.Tick();
        if (_isNewOnScreen) family.AnnounceShown();
        _isNewOnScreen = false;
    }

    private static void Wait(double seconds)
    {
        Thread.Sleep((int)Math.Ceiling(seconds * 1000));
        Raylib.PollInputEvents();
    }
}

using Content;
using Raylib_cs;

namespace Desktop;

/// <summary>Runs a game in the window until it quits: one tick, one picture, at the game's own rate.</summary>
internal sealed class WindowHost(GameWindow window, Game game, GameFamily family) : IShownGame
{
    // Seconds between two looks at the window's events.
    private const double GLANCE = 0.004;
    private const double GLANCE_WHILE_PAUSED = 0.05;

    private readonly WindowInput _input = new(window, Input.Feed);
    private readonly TickPacer _pacer = new();
    private readonly Housekeeper _housekeeper = new();
    private bool _isNewOnScreen = true;

    public static void Play(Task<GameSetup> comingSetup, IntVector2? size, GameFamily family)
    {
        using var window = new GameWindow(size, isHidden: true);
        using var graphics = new RaylibGraphics();
        using var speakers = Speakers.Open();
        GameSetup setup = comingSetup.GetAwaiter().GetResult();
        if (speakers is not null) _ = Task.Run(Sounds.WarmUp);
        if (family.TakeTurn() is { } place) window.MoveTo(place); // so late that the other plays on until there is almost a picture
        else if (family.IsOver) return;
        window.TellScreen();
        using var game = new Game(setup with { Graphics = graphics, ShowFrame = window.ShowPicture, Mixer = speakers?.Mixer });
        PictureLoader.PrepareLoadedScenes();
        new WindowHost(window, game, family).Run();
    }

    public WindowPlace StepBack()
    {
        PutAside();
        return window.Place;
    }

    public void Hide() => window.Hide();

    public void Show(WindowPlace? place)
    {
        if (place is not null) window.MoveTo(place.Value);
        window.Show();
        _isNewOnScreen = true;
    }

    private void Run()
    {
        while (!Platform.Current.IsQuitRequested)
        {
            family.Attend(this);
            if (window.IsMinimised || family.IsAside) PutAside();
            else game.Resume();

            var wait = game.IsPaused ? GLANCE_WHILE_PAUSED : Math.Min(_pacer.SecondsLeft(Time.RealNow), GLANCE);
            // Either way the window's events are read once.
            if (wait > 0) Idle(wait);
            else Tick();

            _input.Deliver();
            if (window.WasClosed) Platform.Current.Quit();
        }
    }

    private void PutAside()
    {
        Input.Feed.CancelAll();
        game.Pause();
    }

    private void Tick()
    {
        _pacer.Ticked(Time.RealNow, Time.TargetFrameRate);
        window.TellScreen();
        Raylib.BeginDrawing();
        game.Tick();
        if (Time.Frame == 1) HeadStart.WarmUpCode(); // not before: the splash would have to share the cores
        _housekeeper.Tick();
        if (_isNewOnScreen) family.TellShown();
        _isNewOnScreen = false;
    }

    private static void Idle(double seconds)
    {
        Thread.Sleep((int)Math.Ceiling(seconds * 1000));
        Raylib.PollInputEvents();
    }
}

namespace HardUse.Tests;

/// <summary>One of the family's games without a window, on real files and in simulated time.</summary>
internal sealed class HeadlessGame : IDisposable
{
    private static readonly string[] _family = [App.HOME, App.SEA];

    private readonly SimulatedClock _clock = new();
    private readonly LocalPlatform _platform;
    private readonly Game _game;

    public HeadlessGame(string saves, string app)
    {
        _platform = new LocalPlatform(new AppFolders(saves))
        {
            AppIdentifier = app,
            InstalledApps = _family,
            AppOpener = OpenLater,
        };
        _game = new Game(GameContent.Setup with { Clock = _clock, Platform = _platform });
        while (!Toddler.IsInARoom) Tick();
    }

    /// <summary>The game that was opened from this one. If it isn't null, this game is to end, and the caller starts the other.</summary>
    public string? Next { get; private set; }

    public bool WantsToQuit => _platform.IsQuitRequested;

    /// <summary>Returns the other game of the family.</summary>
    public static string OtherThan(string app) => _family[app == App.SEA ? 0 : 1];

    public void Tick()
    {
        _clock.Advance(Time.UnscaledDelta);
        _game.Tick();
    }

    /// <summary>Saves and ends the game.</summary>
    public void Dispose() => _game.Dispose();

    /// <returns>True, because the other game can always be opened.</returns>
    private bool OpenLater(string app)
    {
        Next = app;
        return true;
    }
}

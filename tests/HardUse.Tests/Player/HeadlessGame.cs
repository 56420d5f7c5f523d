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
            AppOpener = other => (Next = other) == other,
        };
        _game = new Game(GameContent.Setup with { Clock = _clock, Platform = _platform });
        while (!Toddler.IsInARoom) Tick();
    }

    /// <summary>The game that was opened from this one, which is to end now.</summary>
    public string? Next { get; private set; }

    public bool WantsToQuit => _platform.IsQuitRequested;

    public static string OtherThan(string app) => _family[app == App.SEA ? 0 : 1];

    public void Tick()
    {
        _clock.Advance(Time.UnscaledDelta);
        _game.Tick();
    }

    /// <summary>Saves it first.</summary>
    public void Dispose() => _game.Dispose();
}

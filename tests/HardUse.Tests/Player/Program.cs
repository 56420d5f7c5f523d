using System.Globalization;
using Desktop;

namespace HardUse.Tests;

/// <summary>The game in a process of its own, played by a toddler until something ends it.</summary>
internal static class Program
{
    public const string HEADLESS = "headless", WINDOW = "window", PLAYING = "Playing.";

    /// <param name="arguments">Where to play, the save folder, the seed, and without a window which game of the family.</param>
    private static int Main(string[] arguments)
    {
        var toddler = new Toddler(int.Parse(arguments[2], CultureInfo.InvariantCulture));
        if (arguments[0] == WINDOW) return Launcher.Run(["--saves", arguments[1]], () => Tour.Of(GameContent.Setup, toddler));

        Log.Written += line => { if (line.IsFailure) Console.Error.WriteLine($"{line}\n{toddler.Story}"); };
        var clock = new SimulatedClock();
        var platform = new LocalPlatform(new AppFolders(arguments[1]))
        {
            AppIdentifier = arguments[3],
            InstalledApps = [App.IDENTIFIER, App.SEA],
        };
        using var game = new Game(GameContent.Setup with { Clock = clock, Platform = platform });
        void Tick()
        {
            clock.Advance(Time.UnscaledDelta);
            game.Tick();
        }

        while (!Toddler.IsInARoom) Tick();
        Console.WriteLine(PLAYING);
        while (Platform.Current is { IsQuitRequested: false })
        {
            toddler.Play();
            if (toddler.OneIn(60)) toddler.Wander(); // often, so that most kills strike a save
            Tick();
        }
        return 1;
    }
}

using System.Diagnostics;
using Desktop;
using Desktop.Tests;

namespace Bench;

/// <summary>Times the real program from its start to the splash, and from the splash's end to the menu, by one pixel.</summary>
internal static class StartUp
{
    private const int RUNS = 3;
    private const int PIXEL_X = 683;
    private const int PIXEL_Y = 760;
    private const int PAUSE_MILLISECONDS = 4;
    private const string MEADOW = "#86cc78";
    private const string SKY = "#bfe8f8";

    /// <summary>The first run is on an empty save folder.</summary>
    public static Figures Measure()
    {
        using var saves = new TemporaryFolder();
        var runs = Enumerable.Range(0, RUNS).Select(_ => Run(saves)).ToList();
        return new Figures
        {
            ["StartUp.Splash"] = $"{string.Join(", ", runs.Select(run => run.ToSplash))} ms",
            ["StartUp.Menu"] = $"{string.Join(", ", runs.Select(run => run.ToMenu))} ms",
        };
    }

    private static (long ToSplash, long ToMenu) Run(TemporaryFolder saves)
    {
        using var screen = new VirtualScreen(TimedWindow.Size.X, TimedWindow.Size.Y);
        var watch = Stopwatch.StartNew();
        string[] options = ["--saves", saves.Path, "--size", $"{TimedWindow.Size.X}x{TimedWindow.Size.Y}"];
        using var game = ChildProcess.StartBuilt(screen.Display, typeof(Launcher), options);
        long splash = When(() => Shows(MEADOW));
        long ended = When(() => Shows(SKY));
        long menu = When(() => !Shows(SKY));
        return (splash, menu - ended);

        bool Shows(string color) => screen.PhotographRows(PIXEL_Y, 1).Shows(PIXEL_X, 0, color, tolerance: 0);

        long When(Func<bool> isSeen) => Patience.WaitFor(isSeen, PAUSE_MILLISECONDS)
            ? watch.ElapsedMilliseconds
            : throw new TimeoutException($"The splash or the menu did not come, or has other colours.\n{game.Transcript}");
    }
}

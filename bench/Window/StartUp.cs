using System.Diagnostics;
using Desktop;
using Desktop.Tests;

namespace Bench;

/// <summary>
/// Measures how long the real program takes from its start to the splash screen, and from the end of the splash screen to the main menu. It
/// watches one pixel of a virtual screen, which has a known colour in the splash screen and another one in the picture after that.
/// </summary>
internal static class StartUp
{
    private const int RUNS = 3;

    // The pixel, on a screen of the size of TimedWindow. The two colours have to be those of the pictures there.
    private const int PIXEL_X = 683;
    private const int PIXEL_Y = 760;
    private const string SPLASH_COLOR = "#86cc78";
    private const string COLOR_BEFORE_MENU = "#bfe8f8"; // Palette.Sky, which covers the screen between the two

    private const int MILLISECONDS_BETWEEN_LOOKS = 4;

    /// <summary>Starts the program several times. The first run begins with an empty save folder.</summary>
    public static Figures Measure()
    {
        using var saves = new TemporaryFolder();
        var runs = Enumerable.Range(0, RUNS).Select(_ => MeasureRun(saves)).ToList();
        return new Figures
        {
            ["StartUp.Splash"] = $"{string.Join(", ", runs.Select(run => run.ToSplash))} ms",
            ["StartUp.Menu"] = $"{string.Join(", ", runs.Select(run => run.ToMenu))} ms",
        };
    }

    private static (long ToSplash, long ToMenu) MeasureRun(TemporaryFolder saves)
    {
        using var screen = new VirtualScreen(TimedWindow.Size.X, TimedWindow.Size.Y);
        var watch = Stopwatch.StartNew();
        string[] options = ["--saves", saves.Path, "--size", $"{TimedWindow.Size.X}x{TimedWindow.Size.Y}"];
        using var game = ChildProcess.StartBuilt(screen.Display, typeof(Launcher), options);
        long splashShown = TimeWhen(() => Shows(SPLASH_COLOR));
        long splashGone = TimeWhen(() => Shows(COLOR_BEFORE_MENU));
        long menuShown = TimeWhen(() => !Shows(COLOR_BEFORE_MENU));
        return (splashShown, menuShown - splashGone);

        bool Shows(string color) => screen.PhotographRows(PIXEL_Y, count: 1).Shows(PIXEL_X, 0, color, tolerance: 0);

        // Waits until the condition is true, and returns the milliseconds since the start.
        long TimeWhen(Func<bool> condition) => Patience.WaitFor(condition, MILLISECONDS_BETWEEN_LOOKS)
            ? watch.ElapsedMilliseconds
            : throw new TimeoutException($"The splash or the menu did not come, or has other colours.\n{game.Transcript}");
    }
}

using System.Globalization;
using Desktop;

namespace HardUse.Tests;

/// <summary>
/// Plays the game like a toddler, in a process of its own, until the process is killed or the game wants to quit. Tests and scripts start
/// this program.
/// </summary>
internal static class Program
{
    /// <summary>The first argument for playing both games of the family by turns, without a window.</summary>
    public const string HEADLESS = "headless";

    /// <summary>The first argument for playing in the real window.</summary>
    public const string WINDOW = "window";

    /// <summary>The line that is printed when a game without a window has opened.</summary>
    public const string PLAYING = "Playing.";

    private const string KEEP = "keep"; // the first argument for making a world that later releases are tested with

    /// <param name="arguments">
    /// One of the words above, a folder and the seed. The folder is that of the saves, or with "keep" the one in which the world is kept.
    /// "headless" also needs the game that begins.
    /// </param>
    private static int Main(string[] arguments)
    {
        string mode = arguments[0];
        string folder = arguments[1];
        var toddler = new Toddler(int.Parse(arguments[2], CultureInfo.InvariantCulture));
        if (mode == WINDOW) return Launcher.Run(["--saves", folder], () => Tour.Of(GameContent.Setup, toddler));

        Log.Written += line =>
        {
            if (line.IsFailure) Console.Error.WriteLine($"{line}\n{toddler.Story}");
        };
        if (mode == KEEP) return KeptWorld.Make(folder, toddler);

        string? app = arguments[3];
        while (app is not null) app = PlayUntilAnotherOpens(folder, app, toddler);
        return 1; // no test expects that the game wants to quit
    }

    /// <returns>The game that was opened from this one, or null if this one wants to quit.</returns>
    private static string? PlayUntilAnotherOpens(string saves, string app, Toddler toddler)
    {
        using var game = new HeadlessGame(saves, app);
        Console.WriteLine(PLAYING);
        while (game.Next is null)
        {
            if (game.WantsToQuit) return null;
            toddler.Play();
            if (toddler.OneIn(60)) toddler.Wander(); // often, so that the program is mostly killed while it saves
            else if (toddler.OneIn(30)) toddler.SendOn(HeadlessGame.OtherThan(app));
            game.Tick();
        }

        // This game goes on for a while, because the other one takes its time to open.
        int framesLeft = toddler.OneIn(2) ? 1 : 20;
        for (int frame = 0; frame < framesLeft; frame++) game.Tick();
        toddler.Forget();
        return game.Next;
    }
}

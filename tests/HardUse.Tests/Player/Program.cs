using System.Globalization;
using Desktop;

namespace HardUse.Tests;

/// <summary>The game, or the family's two by turns, in a process of its own, played by a toddler until something ends it.</summary>
internal static class Program
{
    public const string HEADLESS = "headless";
    public const string WINDOW = "window";
    public const string PLAYING = "Playing.";

    private const string KEEP = "keep";

    /// <param name="arguments">
    /// Where to play, the save folder, the seed, and without a window which game of the family. To keep what was played: the
    /// folder for that, and the seed.
    /// </param>
    private static int Main(string[] arguments)
    {
        var toddler = new Toddler(int.Parse(arguments[2], CultureInfo.InvariantCulture));
        if (arguments[0] == WINDOW) return Launcher.Run(["--saves", arguments[1]], () => Tour.Of(GameContent.Setup, toddler));

        Log.Written += line => { if (line.IsFailure) Console.Error.WriteLine($"{line}\n{toddler.Story}"); };
        if (arguments[0] == KEEP) return KeptWorld.Make(arguments[1], toddler);
        for (string? app = arguments[3]; app is not null;) app = PlayUntilAnotherOpens(arguments[1], app, toddler);
        return 1;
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
            if (toddler.OneIn(60)) toddler.Wander(); // often, so that most kills strike a save
            else if (toddler.OneIn(30)) toddler.SendOn(HeadlessGame.OtherThan(app));
            game.Tick();
        }
        for (int frames = toddler.OneIn(2) ? 1 : 20; frames > 0; frames--) game.Tick(); // the other takes its time
        toddler.Forget();
        return game.Next;
    }
}

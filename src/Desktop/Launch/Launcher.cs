namespace Desktop;

/// <summary>Plays any game in the window, from the command line to the exit code.</summary>
public static class Launcher
{
    private const int STACK_BYTES = 32 << 20; // loading a room recurses along its references, thousands of calls deep

    public static int Run(IEnumerable<string> arguments, Func<GameSetup> game)
    {
        try
        {
            var options = Options.Parse(arguments);
            if (options.WantsHelp || options.Plan is not null) Terminal.Join();
            if (options.WantsHelp) Console.WriteLine(Options.HELP);
            else if (options.Plan is { } place) PrintPlan(place, options.App);
            else Play(options, options.Room is null ? game : () => Content.GameContent.GoingOnTo(options.Room));
            return 0;
        }
        catch (LaunchException failure)
        {
            return failure.Report();
        }
    }

    // The street differs from game to game. Nothing is written.
    private static void PrintPlan(Content.PlaceDefinition place, string? app)
    {
        var platform = new LocalPlatform(new AppFolders(Path.GetTempPath())) { AppIdentifier = app ?? LocalPlatform.DEFAULT_APP };
        Console.WriteLine(string.Join(Environment.NewLine, Content.Plan.Of(place, platform)));
    }

    private static void Play(Options options, Func<GameSetup> game)
    {
        OneHeap.Ensure();
        NativeHeap.Arrange();
        var platform = new LocalPlatform(SaveFolder.Prepare(options.Saves))
        {
            AppIdentifier = options.App ?? LocalPlatform.DEFAULT_APP,
            WasOpenedByOtherApp = options.IsCalled,
            InstalledApps = AppList.Installed,
            Host = options.Host,
            Language = options.Language ?? SystemLanguages.OfThisComputer,
            IsDevelopment = options.IsDeveloper,
        };
        platform.Folders.Create(platform.Files);
        Log.Written += Print;
        Task<GameSetup> setup = HeadStart.Begin(() => game() with { Platform = platform });
        using GameFamily? family = GameFamily.Join(
            platform, (app, whenEnded) => AppList.TryStart(app, options.ForApp(app), whenEnded), options.IsCalled);
        if (family is null) return;
        platform.AppOpener = family.Open;
        using var signals = new QuitSignals(platform.Quit);
        OnLargeStack(() => WindowHost.Play(setup, options.Size, family));
        if (platform.Failure is { } reason) throw new LaunchException(reason);
        family.TellOver();
    }

    private static void OnLargeStack(ThreadStart play)
    {
        // macOS opens windows on the first thread only, which has 8 MB there.
        if (OperatingSystem.IsMacOS())
        {
            play();
            return;
        }

        LaunchException? refusal = null;
        var thread = new Thread(PlayOrRefuse, STACK_BYTES) { Name = "Game" };
        thread.Start();
        thread.Join();
        if (refusal is not null) throw refusal;

        // Left to end its thread, it would end the process with a stack trace in place of its one line.
        void PlayOrRefuse()
        {
            try
            {
                play();
            }
            catch (LaunchException failure)
            {
                refusal = failure;
            }
        }
    }

    private static void Print(LogLine line)
    {
        if (line.Kind == LogKind.Plain) Console.WriteLine(line.Message);
        else Console.Error.WriteLine(line);
    }
}

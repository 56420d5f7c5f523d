namespace Desktop;

/// <summary>Runs the program: reads the command line, starts the game in its window, and returns the exit code.</summary>
public static class Launcher
{
    private const int STACK_BYTES = 32 << 20; // a room's objects refer to each other, and loading follows that thousands of calls deep

    /// <param name="game">Makes the game that is played if the command line doesn't name a room.</param>
    /// <returns>The exit code of the program.</returns>
    public static int Run(IEnumerable<string> arguments, Func<GameSetup> game)
    {
        try
        {
            var options = Options.Parse(arguments);
            if (options.WantsHelp || options.Plan is not null) Terminal.Attach();
            if (options.WantsHelp) Console.WriteLine(Options.HELP);
            else if (options.Plan is { } place) PrintPlan(place, options.App);
            else if (options.Room is { } room) Play(options, () => Content.GameContent.GoingOnTo(room));
            else Play(options, game);
            return 0;
        }
        catch (LaunchException failure)
        {
            return failure.Report();
        }
    }

    /// <summary>Prints what stands where in a place.</summary>
    /// <param name="app">
    /// The game of the family that the place is laid out for, because the street differs between them. Null for the usual one.
    /// </param>
    private static void PrintPlan(Content.PlaceDefinition place, string? app)
    {
        var folders = new AppFolders(Path.GetTempPath()); // nothing is written there
        var platform = new LocalPlatform(folders) { AppIdentifier = app ?? LocalPlatform.DEFAULT_APP };
        Console.WriteLine(string.Join(Environment.NewLine, Content.Plan.Of(place, platform)));
    }

    private static void Play(Options options, Func<GameSetup> game)
    {
        // Both calls limit the memory that the process keeps.
        OneHeap.RestartIfNeeded(); // first, because this may start the program anew
        NativeHeap.Configure();

        LocalPlatform platform = NewPlatform(options);
        platform.Folders.Create(platform.Files); // SaveFolder has created only those of the family's main game
        Log.Written += Print;

        // Begins on other threads, while this one looks for the family's other games and opens the window.
        Task<GameSetup> setup = HeadStart.PrepareSplash(() => game() with { Platform = platform });
        using GameFamily? family = GameFamily.Join(
            platform, (app, whenEnded) => AppList.TryStart(app, options.ArgumentsFor(app), whenEnded), options.IsCalled);
        if (family is null) return; // the game runs already

        platform.AppOpener = family.Open;
        using var signals = new QuitSignals(platform.Quit);
        RunOnLargeStack(() => WindowHost.Play(setup, options.Size, family));
        if (platform.Failure is { } reason) throw new LaunchException(reason);
        family.AnnounceClosed(); // not after a failure, which counts as a crash: the other games then come back
    }

    private static LocalPlatform NewPlatform(Options options) => new(SaveFolder.Prepare(options.Saves))
    {
        AppIdentifier = options.App ?? LocalPlatform.DEFAULT_APP,
        WasOpenedByOtherApp = options.IsCalled,
        InstalledApps = AppList.Installed,
        Host = options.Host,
        Language = options.Language ?? SystemLanguages.OfThisComputer,
        IsDevelopment = options.IsDeveloper,
    };

    /// <summary>Runs the game on a thread with a stack of <see cref="STACK_BYTES"/>, and waits until the game has ended.</summary>
    private static void RunOnLargeStack(ThreadStart play)
    {
        // macOS opens windows only on the first thread of a program, whose stack can't be chosen. It has 8 MB there.
        if (OperatingSystem.IsMacOS())
        {
            play();
            return;
        }

        // An exception that left the thread would end the process with a stack trace. So it is passed on to this thread.
        LaunchException? failure = null;
        var thread = new Thread(PlayAndCatch, STACK_BYTES) { Name = "Game" };
        thread.Start();
        thread.Join();
        if (failure is not null) throw failure;

        void PlayAndCatch()
        {
            try
            {
                play();
            }
            catch (LaunchException exception)
            {
                failure = exception;
            }
        }
    }

    private static void Print(LogLine line)
    {
        if (line.Kind == LogKind.Plain) Console.WriteLine(line.Message);
        else Console.Error.WriteLine(line);
    }
}

namespace Desktop.Tests;

/// <summary>A Windows computer for one test, which Wine simulates on this one.</summary>
public sealed class WindowsComputer : IDisposable
{
    /// <summary>
    /// The folder in which <c>scripts/play-windows</c> has put the game and a computer that was never used. Null if that script doesn't run
    /// the tests.
    /// </summary>
    private static readonly string? _prepared = Environment.GetEnvironmentVariable("TALLOWAY_WINDOWS");

    private readonly TemporaryFolder _folder = new();

    // The files of Windows take half a gigabyte. So they are linked instead of copied, which works because nobody changes them in place.
    public WindowsComputer() => Wait("cp", "--archive", "--link", $"{_prepared}/computer/.", _folder.Path);

    public static bool IsThere => _prepared is not null;

    public string DriveC => $"{_folder.Path}/drive_c";

    /// <summary>The folder in which the game saves unless an option says otherwise.</summary>
    public string UsualSaves => $"{DriveC}/users/{Environment.UserName}/AppData/Local/Talloway";

    /// <summary>Opens the game as a double click does.</summary>
    public ChildProcess Start(VirtualScreen screen, params IEnumerable<string> options) =>
        Run(screen.Display, "wine", [$"{_prepared}/game/Talloway.exe", .. options]);

    /// <summary>Opens the game on a screen of its own.</summary>
    public TestWindow Play(params string[] options)
    {
        var screen = new VirtualScreen(1600, 900);
        return new TestWindow(screen, _ => Start(screen, options));
    }

    /// <summary>Ends the session as the start menu does.</summary>
    public void ShutDown(VirtualScreen screen)
    {
        using ChildProcess end = Run(screen.Display, "wineboot", "--end-session");
        end.WaitForExit();
    }

    public void Dispose()
    {
        using (ChildProcess end = Run(null, "wineserver", "--kill")) end.WaitForExit();
        using (ChildProcess rest = Run(null, "wineserver", "--wait")) rest.WaitForExit();
        _folder.Dispose();
    }

    private static void Wait(string program, params string[] arguments)
    {
        using var process = new ChildProcess(null, program, arguments);
        Assert.True(process.WaitForExit() == 0, process.Transcript);
    }

    private ChildProcess Run(string? display, string program, params IEnumerable<string> arguments) =>
        new(display, "env", ["--unset=DOTNET_ROOT", "--unset=DOTNET_HOST_PATH", $"WINEPREFIX={_folder.Path}", program, .. arguments]);
}

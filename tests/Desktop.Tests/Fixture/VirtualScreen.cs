namespace Desktop.Tests;

/// <summary>An X server without a monitor, which keeps its picture in a file.</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly ChildProcess _server;
    private ChildProcess? _windowManager;

    public VirtualScreen(int width, int height, bool hasOpenGL = true)
    {
        // -displayfd 1 makes the server choose a free display and print its number. With -terminate, it ends together with its last client,
        // so that a killed test leaves nothing running.
        _server = new ChildProcess(null, "Xvfb", "-displayfd", "1", "-screen", "0", $"{width}x{height}x24",
            "-fbdir", _folder.Path, "-nocursor", "-nolisten", "tcp", "-terminate",
            hasOpenGL ? "+extension" : "-extension", "GLX");
        Patience.WaitFor(() => _server.Output.Count > 0 || _server.HasEnded);
        Assert.True(_server.Output.Count > 0, $"Xvfb did not start.\n{_server.Transcript}");
        Display = $":{_server.Output.First()}";
        Connection = new XConnection(Display);
    }

    /// <summary>The name of the display, such as ":5", for programs that are to use this screen.</summary>
    public string Display { get; }

    internal XConnection Connection { get; }

    /// <summary>The visible windows of the game, by their X names.</summary>
    public IReadOnlyList<string> GameWindows => [.. Do("search --onlyvisible --name ^Talloway$")];

    private string DumpPath => $"{_folder.Path}/Xvfb_screen0";

    /// <summary>
    /// Starts a window manager, without which no window can be minimised or fill the screen. Windows get a frame from it, and so are no
    /// longer at (0, 0).
    /// </summary>
    public void StartWindowManager()
    {
        _windowManager = new ChildProcess(Display, "openbox", "--sm-disable", "--startup", "echo ready");
        Assert.True(Patience.WaitFor(() => _windowManager.Output.Contains("ready")), _windowManager.Transcript);
    }

    /// <summary>Runs a command of xdotool, which moves the mouse and presses keys, and returns the lines that it has printed.</summary>
    public IReadOnlyCollection<string> Do(string command)
    {
        using var xdotool = new ChildProcess(Display, "xdotool", command.Split(' '));
        xdotool.WaitForExit();
        return xdotool.Output;
    }

    public Screenshot Photograph() => Screenshot.FromDump(DumpPath);

    /// <summary>Photographs only some rows of pixels. This is fast enough to do it many times a second.</summary>
    public Screenshot PhotographRows(int top, int count) => Screenshot.FromDump(DumpPath, top, count);

    public void Dispose()
    {
        _windowManager?.Dispose();
        Connection.Dispose();
        Patience.WaitFor(() => _server.HasEnded); // the server ends by itself, and then deletes its socket
        _server.Dispose();
        _folder.Dispose();
    }
}

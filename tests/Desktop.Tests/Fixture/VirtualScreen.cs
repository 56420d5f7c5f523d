namespace Desktop.Tests;

/// <summary>An X server without a monitor, whose picture lies in a file.</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly ChildProcess _server;
    private ChildProcess? _windowManager;

    public VirtualScreen(int width, int height, bool hasOpenGL = true)
    {
        // With -terminate it goes when its last client does, so that a killed test leaves nothing running.
        _server = new ChildProcess(null, "Xvfb", "-displayfd", "1", "-screen", "0", $"{width}x{height}x24",
            "-fbdir", _folder.Path, "-nocursor", "-nolisten", "tcp", "-terminate",
            hasOpenGL ? "+extension" : "-extension", "GLX");
        Patience.WaitFor(() => _server.Output.Count > 0 || _server.HasEnded);
        Assert.True(_server.Output.Count > 0, $"Xvfb did not start.\n{_server.Transcript}");
        Display = $":{_server.Output.First()}";
        Connection = new XConnection(Display);
    }

    public string Display { get; }

    internal XConnection Connection { get; }

    /// <summary>The visible windows of the game, by their X names.</summary>
    public IReadOnlyList<string> GameWindows => [.. Do("search --onlyvisible --name ^Talloway$")];

    private string DumpPath => $"{_folder.Path}/Xvfb_screen0";

    /// <summary>Minimising and full screen need one. It gives windows a frame, so they no longer lie at 0, 0.</summary>
    public void StartWindowManager()
    {
        _windowManager = new ChildProcess(Display, "openbox", "--sm-disable", "--startup", "echo ready");
        Assert.True(Patience.WaitFor(() => _windowManager.Output.Contains("ready")), _windowManager.Transcript);
    }

    /// <summary>Runs an xdotool command and gives the lines that it printed.</summary>
    public IReadOnlyCollection<string> Do(string command)
    {
        using var xdotool = new ChildProcess(Display, "xdotool", command.Split(' '));
        xdotool.WaitForExit();
        return xdotool.Output;
    }

    public Screenshot Photograph() => Screenshot.FromDump(DumpPath);

    /// <summary>A few rows only: cheap enough to ask many times a second.</summary>
    public Screenshot PhotographRows(int top, int count) => Screenshot.FromDump(DumpPath, top, count);

    public void Dispose()
    {
        _windowManager?.Dispose();
        Connection.Dispose();
        Patience.WaitFor(() => _server.HasEnded); // by itself, so that it clears away its socket
        _server.Dispose();
        _folder.Dispose();
    }
}

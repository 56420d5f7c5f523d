namespace Desktop.Tests;

/// <summary>A sound server as Linux usually has one, but with speakers that nobody hears.</summary>
public sealed class SoundServer : IDisposable
{
    private const string PROGRAM = "/usr/bin/pulseaudio";

    private readonly ChildProcess _process;

    /// <param name="folder">The folder with the server's address. Once a server has ended, another one can use the same address.</param>
    public SoundServer(string folder)
    {
        Address = $"unix:{folder}/sound";
        _process = new ChildProcess(
            null, "env", $"HOME={folder}", $"XDG_RUNTIME_DIR={folder}", PROGRAM, "-n", "--daemonize=no", "--exit-idle-time=-1",
            "--use-pid-file=no", "--load=module-null-sink", $"--load=module-native-protocol-unix auth-anonymous=1 socket={folder}/sound");
    }

    public static bool IsInstalled => File.Exists(PROGRAM);

    public string Address { get; }

    /// <summary>Whether some program plays a sound on this server.</summary>
    public bool IsPlaying
    {
        get
        {
            using var question = new ChildProcess(null, "pactl", $"--server={Address}", "list", "short", "sink-inputs");
            return question.WaitForExit() == 0 && question.Output.Count > 0;
        }
    }

    public void Kill() => _process.Kill();

    public void Dispose() => _process.Dispose();
}

/// <summary>Marks a test that starts a program on a virtual screen and a sound server of its own.</summary>
public sealed class SoundFactAttribute : FactAttribute
{
    public SoundFactAttribute()
    {
        if (!SoundServer.IsInstalled) Skip = "It needs the package 'pulseaudio', which no other test needs.";
    }
}

namespace Desktop.Tests;

/// <summary>Tests that the game gets on without a sound server.</summary>
public class SpeakersTests
{
    /// <summary>An empty scene. The game plays silence all the time, which is enough for the sound server.</summary>
    [GalleryScene]
    private static void Silence() => Stage.AddCamera(Color.Hex(0x00c0c0));

    [SoundFact]
    public void The_game_plays_on_the_next_sound_server_when_one_has_died_and_closes_without_any()
    {
        using var folder = new TemporaryFolder();
        using var first = new SoundServer(folder.Path);
        var screen = new VirtualScreen(400, 300);
        string[] scene = [typeof(Gallery).Assembly.Location, Gallery.NameOf(((Action)Silence).Method), "--size", "400x300"];
        using var window = new TestWindow(screen, saves => new ChildProcess(
            screen.Display, "env", [$"PULSE_SERVER={first.Address}", ChildProcess.Dotnet, .. scene, "--saves", saves]));
        Assert.True(Patience.WaitFor(() => first.IsPlaying), window.Program.Transcript);

        first.Kill();
        using var second = new SoundServer(folder.Path);
        Assert.True(Patience.WaitFor(() => second.IsPlaying), window.Program.Transcript);

        second.Kill();
        window.Close();
        Assert.Equal(0, window.Program.WaitForExit());
    }
}

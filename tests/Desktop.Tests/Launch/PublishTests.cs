namespace Desktop.Tests;

/// <summary>Opens the folder that <c>./test</c> has published, as a family without an SDK would.</summary>
public sealed class PublishTests : IDisposable
{
    private const int WIDTH = 1365;
    private const int HEIGHT = 768;
    private const string WALL = "#cfe9e1"; // of the living room

    private static readonly string? _folder = Environment.GetEnvironmentVariable("TALLOWAY_PUBLISHED");

    private readonly TemporaryFolder _saves = new();

    public void Dispose() => _saves.Dispose();

    /// <summary>Among others, that nothing was left out of the runtime which the game finds only by its name.</summary>
    [PublishedFact]
    public void The_folder_for_a_family_holds_all_that_the_game_needs()
    {
        using var screen = new VirtualScreen(WIDTH, HEIGHT);
        string[] ofThisShell = ["DOTNET_ROOT", "DOTNET_HOST_PATH", "MALLOC_ARENA_MAX"];

        string host = Path.Combine(AppContext.BaseDirectory, "example-host");
        string[] options = ["--saves", _saves.Path, "--size", $"{WIDTH}x{HEIGHT}", "--room", "living-room", "--host", host];
        using var game = new ChildProcess(
            screen.Display, "env", [.. ofThisShell.Select(name => $"--unset={name}"), $"{_folder}/Talloway", .. options]);

        Assert.True(Patience.WaitFor(() => game.HasEnded || screen.Photograph().Shows(560, 250, WALL, tolerance: 0)), game.Transcript);
        Assert.False(game.HasEnded, game.Transcript);
        game.Kill();
        Assert.DoesNotContain("Exception", game.Transcript);
        string events = Assert.Single(Directory.GetFiles(_saves.Path, "analytics.jsonl", SearchOption.AllDirectories));
        Assert.Contains("screen_view", File.ReadAllText(events));
        Assert.Empty(Directory.GetFiles(_folder!, "*.pdb"));
    }

    private sealed class PublishedFactAttribute : FactAttribute
    {
        public PublishedFactAttribute()
        {
            if (_folder is null) Skip = "Only ./test publishes the game.";
        }
    }
}

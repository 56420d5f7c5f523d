namespace Desktop.Tests;

/// <summary>Tests the folder that families get, and which <c>./test</c> has published before: it must run without the .NET SDK.</summary>
public sealed class PublishTests : IDisposable
{
    private const int WIDTH = 1365;
    private const int HEIGHT = 768;
    private const string WALL = "#cfe9e1"; // of the living room

    private static readonly string? _folder = Environment.GetEnvironmentVariable("TALLOWAY_PUBLISHED"); // null if there is none

    private readonly TemporaryFolder _saves = new();

    public void Dispose() => _saves.Dispose();

    /// <summary>
    /// Publishing leaves out all parts of .NET that no code seems to use. This test also finds those that the game needs all the same,
    /// because it looks them up by their names.
    /// </summary>
    [PublishedFact]
    public void The_folder_for_a_family_holds_all_that_the_game_needs()
    {
        using var screen = new VirtualScreen(WIDTH, HEIGHT);
        string[] ofThisShell = ["DOTNET_ROOT", "DOTNET_HOST_PATH", "MALLOC_ARENA_MAX"]; // a family's computer doesn't have these settings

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
        Assert.Empty(Directory.GetFiles(_folder!, "*.pdb")); // symbols for debugging, which no family needs
    }

    /// <summary>Marks a test that needs the published folder.</summary>
    private sealed class PublishedFactAttribute : FactAttribute
    {
        public PublishedFactAttribute()
        {
            if (_folder is null) Skip = "Only ./test publishes the game.";
        }
    }
}

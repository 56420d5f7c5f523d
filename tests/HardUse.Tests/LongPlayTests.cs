using Desktop.Tests;
using Xunit.Abstractions;

namespace HardUse.Tests;

/// <summary>Tests that the game's memory doesn't grow while it is played for a long time in the real window.</summary>
public class LongPlayTests(ITestOutputHelper output)
{
    // The first rounds through all places are compared with the last ones. A single reading depends on the weather and on what was touched
    // last. So the middle one of several counts.
    private const int ROUNDS_COMPARED = 5;

    // How much a reading may grow. When toys have filled a room, the buffers for saving it become twice as large.
    private const int SPARE_THINGS = 2; // textures or listeners
    private const int SPARE_MEGABYTES = 8;

    [LongWindowFact]
    public void Playing_for_long_in_the_window_leaves_nothing_behind()
    {
        using var screen = new VirtualScreen(1365, 768);
        using var saves = new TemporaryFolder();
        using var game = ChildProcess.StartBuilt(screen.Display, typeof(Program), Program.WINDOW, saves.Path, $"{Effort.Seed}");

        SpinWait.SpinUntil(() => game.HasEnded, TimeSpan.FromSeconds(Effort.WindowSeconds));

        List<Footprint> rounds = Footprint.AllIn(game.Output);
        output.WriteLine(string.Join('\n', rounds));
        Assert.False(game.HasEnded, game.Transcript);
        Assert.False(game.Errors.Any(line => line.StartsWith("Error") || line.StartsWith("Exception")), game.Transcript);
        Assert.True(rounds.Count >= 2, "The game was not played in all places twice. Raise TALLOWAY_WINDOW_SECONDS.");
        Assert.Multiple(
            () => AssertLevel(rounds.ConvertAll(round => round.Listeners), SPARE_THINGS),
            () => AssertLevel(rounds.ConvertAll(round => round.Textures), SPARE_THINGS),
            () => AssertLevel(rounds.ConvertAll(round => round.ManagedMegabytes), SPARE_MEGABYTES),
            () => AssertLevel(rounds.ConvertAll(round => round.ProcessMegabytes), SPARE_MEGABYTES));
    }

    /// <summary>Asserts that readings don't grow by more than the spare amount.</summary>
    private static void AssertLevel(List<int> readings, int spare)
    {
        int count = Math.Min(ROUNDS_COMPARED, readings.Count / 2);
        int atFirst = Middle(readings[..count]);
        int atLast = Middle(readings[^count..]);
        Assert.True(atLast <= atFirst + spare, $"It grew from {atFirst} to {atLast}: {string.Join(", ", readings)}");
    }

    private static int Middle(List<int> readings) => readings.Order().ElementAt(readings.Count / 2);

    /// <summary>Marks a test that takes minutes, and only runs if the effort is raised.</summary>
    private sealed class LongWindowFactAttribute : FactAttribute
    {
        public LongWindowFactAttribute() =>
            Skip = Effort.WindowSeconds > 0 ? null : "It takes minutes: scripts/hard-use runs it.";
    }
}

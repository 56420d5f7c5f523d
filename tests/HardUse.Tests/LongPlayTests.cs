using Desktop.Tests;
using Xunit.Abstractions;

namespace HardUse.Tests;

public class LongPlayTests(ITestOutputHelper output)
{
    // One reading goes up and down with the weather and with what was touched last, so the middle one of several counts.
    private const int ROUNDS_COMPARED = 5;

    // The buffers of a save double when a room that fills with toys outgrows them.
    private const int SPARE_THINGS = 2;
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
        Assert.False(
            game.HasEnded || game.Errors.Any(line => line.StartsWith("Error") || line.StartsWith("Exception")), game.Transcript);
        Assert.True(rounds.Count >= 2, "It did not get round all places twice. Give it longer.");
        Assert.Multiple(
            () => AssertLevel(rounds.ConvertAll(round => round.Listeners), SPARE_THINGS),
            () => AssertLevel(rounds.ConvertAll(round => round.Textures), SPARE_THINGS),
            () => AssertLevel(rounds.ConvertAll(round => round.ManagedMegabytes), SPARE_MEGABYTES),
            () => AssertLevel(rounds.ConvertAll(round => round.ProcessMegabytes), SPARE_MEGABYTES));
    }

    private static void AssertLevel(List<int> readings, int spare)
    {
        int count = Math.Min(ROUNDS_COMPARED, readings.Count / 2);
        int atFirst = Middle(readings[..count]);
        int atLast = Middle(readings[^count..]);
        Assert.True(atLast <= atFirst + spare, $"It grew from {atFirst} to {atLast}: {string.Join(", ", readings)}");
    }

    private static int Middle(List<int> readings) => readings.Order().ElementAt(readings.Count / 2);

    private sealed class LongWindowFactAttribute : FactAttribute
    {
        public LongWindowFactAttribute() =>
            Skip = Effort.WindowSeconds > 0 ? null : "It takes minutes: scripts/hard-use runs it.";
    }
}

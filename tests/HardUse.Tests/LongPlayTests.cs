using Desktop.Tests;
using Xunit.Abstractions;

namespace HardUse.Tests;

public class LongPlayTests(ITestOutputHelper output)
{
    // A texture or a few listeners come and go with what was touched last, and the runtime keeps a little as it warms up.
    private const int SPARE_THINGS = 20, SPARE_MEGABYTES = 40;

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
        Assert.True(rounds.Count >= 3, "It did not get round all places three times. Give it longer.");
        (Footprint early, Footprint last) = (rounds[1], rounds[^1]);
        Assert.InRange(last.Listeners, 0, early.Listeners + SPARE_THINGS);
        Assert.InRange(last.Textures, 0, early.Textures + SPARE_THINGS);
        Assert.InRange(last.ManagedMegabytes, 0, early.ManagedMegabytes + SPARE_MEGABYTES);
        Assert.InRange(last.ProcessMegabytes, 0, early.ProcessMegabytes + SPARE_MEGABYTES);
    }

    private sealed class LongWindowFactAttribute : FactAttribute
    {
        public LongWindowFactAttribute() =>
            Skip = Effort.WindowSeconds > 0 ? null : "It takes minutes: scripts/hard-use runs it.";
    }
}

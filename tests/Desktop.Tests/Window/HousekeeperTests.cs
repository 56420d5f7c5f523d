using System.Runtime;

namespace Desktop.Tests;

public class HousekeeperTests : GameTest
{
    [Fact]
    public void Memory_is_fetched_for_the_room_that_comes_but_not_while_the_game_is_put_aside()
    {
        const int CALM_TICKS = 15;
        var housekeeper = new Housekeeper();
        GC.KeepAlive(new byte[32 << 20]); // as a room leaves behind
        for (int i = 0; i < CALM_TICKS; i++) housekeeper.Tick();

        Game.Pause();
        Graphics.IsWindowCovered = true;
        Assert.False(HasFetched(withinSeconds: 0.5));

        Game.Resume();
        housekeeper.Tick();
        Assert.True(HasFetched(withinSeconds: 30));
        GC.Collect(); // ends it
    }

    private static bool HasFetched(double withinSeconds) =>
        SpinWait.SpinUntil(() => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion, TimeSpan.FromSeconds(withinSeconds));
}

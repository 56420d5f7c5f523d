using System.Runtime;

namespace Desktop.Tests;

/// <summary>Tests when the housekeeper gets memory for the next room.</summary>
public class HousekeeperTests : GameTest
{
    [Fact]
    public void Memory_is_fetched_for_the_room_that_comes_but_not_while_the_game_is_put_aside()
    {
        const int CALM_TICKS = 15; // after these, the housekeeper gives back the memory that the last room has left
        var housekeeper = new Housekeeper();
        GC.KeepAlive(new byte[32 << 20]); // 32 MB of waste, as a room leaves behind
        for (int i = 0; i < CALM_TICKS; i++) housekeeper.Tick();

        Game.Pause();
        Graphics.IsWindowCovered = true;
        Assert.False(HasFetched(withinSeconds: 0.5));

        Game.Resume();
        housekeeper.Tick();
        Assert.True(HasFetched(withinSeconds: 30));
        GC.Collect(); // gives the memory back
    }

    /// <summary>Waits until memory was reserved, which the runtime calls a region without garbage collections.</summary>
    private static bool HasFetched(double withinSeconds) =>
        SpinWait.SpinUntil(() => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion, TimeSpan.FromSeconds(withinSeconds));
}

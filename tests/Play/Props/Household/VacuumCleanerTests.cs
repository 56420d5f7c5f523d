using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the vacuum cleaner. A tap turns it on and off. While it is on, it sucks up a piece of rubbish each second, as long as there is any
/// before its trunk.
/// </summary>
public class VacuumCleanerTests() : PropTest(FurnishRoom)
{
    private static bool AreCrumbsThere => IsShown("rubbish-crumbs");

    private static bool IsFluffThere => IsShown("rubbish-fluff");

    private static bool IsPaperThere => IsShown("rubbish-paper");

    private static void FurnishRoom(Stage room)
    {
        room.AddVacuumCleaner(700, 720);
        room.AddRubbish((600, 720), (560, 722), (1000, 720)); // crumbs and fluff before the trunk, and paper behind the cleaner
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 530, 728, height: 60);
    }

    [Fact]
    public void While_it_is_on_it_sucks_up_the_rubbish_before_its_trunk_piece_by_piece()
    {
        WaitSeconds(4);
        Assert.True(AreCrumbsThere && IsFluffThere);

        Tap(Toy("Vacuum cleaner"));
        Find<VacumCleaner>().SetStarted(true); // a second start must not make it faster
        WaitSeconds(1.2f);
        Assert.True(AreCrumbsThere != IsFluffThere, "Not just one piece was sucked up.");
        Restart(); // the cleaner is still on afterwards
        WaitSeconds(2.2f);
        Assert.False(AreCrumbsThere);
        Assert.False(IsFluffThere);
        Assert.True(IsPaperThere);
        Assert.True(IsShown("teddy-bear"));

        Tap(Toy("Vacuum cleaner")); // turns it off
        Carry(Toy("rubbish-paper"), 580, 720);
        WaitSeconds(3);
        Assert.True(IsPaperThere);
    }

    [Fact]
    public void Pushed_to_the_rubbish_it_wakes_and_dozes_off_after_a_while()
    {
        Carry(Toy("Vacuum cleaner"), 720, 720);
        WaitSeconds(2);
        Assert.False(AreCrumbsThere && IsFluffThere, "No piece was sucked up.");
        WaitSeconds(3);
        Assert.False(Find<VacumCleaner>().started);
    }

    [Fact]
    public void Thrown_away_while_it_runs_it_grows_back_asleep()
    {
        Draggable cleaner = Toy("Vacuum cleaner");
        Tap(cleaner);
        cleaner.DestroyMe();
        WaitSeconds(cleaner.respawnInterval + 1);
        Assert.True(IsShown("vacuum-off"));
        Assert.False(Find<VacumCleaner>().started);
        Assert.Equal(0, CountPlaying(Sounds.House.Vacuum));
    }
}

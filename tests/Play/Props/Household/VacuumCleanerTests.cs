using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

public class VacuumCleanerTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddVacuumCleaner(700, 720);
        room.AddRubbish((600, 720), (560, 722), (1000, 720));
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 530, 728, height: 60);
    }

    [Fact]
    public void While_it_is_on_it_sucks_up_the_rubbish_before_its_trunk_piece_by_piece()
    {
        WaitSeconds(4);
        Assert.True(IsShown("rubbish-crumbs") && IsShown("rubbish-fluff"));

        Tap(Toy("Vacuum cleaner"));
        Find<VacumCleaner>().SetStarted(true); // told twice, it is no faster
        WaitSeconds(1.2f);
        Assert.True(IsShown("rubbish-crumbs") != IsShown("rubbish-fluff"));
        Restart();
        WaitSeconds(2.2f);
        Assert.False(IsShown("rubbish-crumbs") || IsShown("rubbish-fluff"));
        Assert.True(IsShown("rubbish-paper") && IsShown("teddy-bear"));

        Tap(Toy("Vacuum cleaner"));
        Carry(Toy("rubbish-paper"), 580, 720);
        WaitSeconds(3);
        Assert.True(IsShown("rubbish-paper"));
    }

    [Fact]
    public void Pushed_to_the_rubbish_it_wakes_and_dozes_off_after_a_while()
    {
        Carry(Toy("Vacuum cleaner"), 720, 720);
        WaitSeconds(2);
        Assert.False(IsShown("rubbish-crumbs") && IsShown("rubbish-fluff"));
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
        Assert.Equal((true, false), (IsShown("vacuum-off"), Find<VacumCleaner>().started));
        Assert.Equal(0, CountPlaying(Sounds.House.Vacuum));
    }
}

using Content;
using Content.Household;
using Framework.Actions;

namespace Play;

public class RegrownToyTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddVacuumCleaner(1000, 720);
        room.AddPerson(Cast.Ollie, 200, 700);
        room.AddToy(Belongings.Umbrella, 400, 720);
        room.AddToy(Pictures.Bathroom.DuckClean, Stuff.Plastic, 600, 720).GetsDirty(Pictures.Bathroom.DuckDirty);
    }

    [Fact]
    public void A_sock_that_grows_back_on_its_foot_twinkles_with_the_other()
    {
        Toy("sock-left").DestroyMe();
        WaitSeconds(Toy("sock-left").respawnInterval + 1);
        Assert.True(IsShown("sock-left/Stream") && IsShown("sock-right/Stream"));
    }

    [Fact]
    public void What_was_thrown_away_while_it_was_on_grows_back_switched_off_also_at_the_next_visit()
    {
        Tap(Toy("Vacuum cleaner"));
        Toy("Vacuum cleaner").DestroyMe();
        LeaveAndComeBack();
        WaitSeconds(Toy("Vacuum cleaner").respawnInterval + 1);
        Assert.Equal((true, 0), (IsShown("vacuum-off"), CountPlaying(Sounds.House.Vacuum)));
    }

    [Fact]
    public void What_was_thrown_away_muddy_grows_back_clean()
    {
        Part<ActionGameObjectActivator>("duck-clean/Skin/Switch").Execute();
        Assert.True(IsShown("duck-dirty"));
        Toy("duck-clean").DestroyMe();
        WaitSeconds(Toy("duck-clean").respawnInterval + 1);
        Assert.False(IsShown("duck-dirty"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_umbrella_that_was_thrown_away_open_grows_back_closed(bool atTheNextVisit)
    {
        Hold(Toy("umbrella"), Here.Place.Point(600, 500));
        Toy("umbrella").DestroyMe();
        if (atTheNextVisit) LeaveAndComeBack();
        WaitSeconds(Toy("umbrella").respawnInterval + 1);
        Assert.True(IsShown("umbrella/Closed"));
    }
}

using Content;
using Content.Cooking;
using Framework.Custom;

namespace Play;

/// <summary>Tests of an oven that roasts what is in it while its fire burns and its door is shut, and serves it on a plate.</summary>
public class ClayOvenTests() : PropTest(FurnishRoom)
{
    private const float ROASTING_SECONDS = 3;

    private static CorvelleSecondOven Oven => All<CorvelleSecondOven>()[0];

    private static void FurnishRoom(Stage room)
    {
        room.AddClayOven(900, 604, plates: (400, 296)).AddToy(ClayOvens.NewRawChicken());
        room.AddToy(ClayOvens.NewRawHam(), 500, 720);
        room.AddToy(Icons.Drum, Stuff.Wood, 300, 720, height: 60);
    }

    [Theory]
    [InlineData("Raw chicken", "Roast chicken", true)]
    [InlineData("Raw ham", "Roast ham", false)]
    public void Behind_the_shut_door_the_fire_makes_a_roast_of_it_whichever_comes_first(string raw, string roast, bool isFireFirst)
    {
        if (raw != "Raw chicken") Carry(Toy(raw), Oven.ovenSocket);
        if (isFireFirst) Tap(Oven.fire);
        else TapDoor();
        AssertStaysSilent(Sounds.Appliance.Oven, 0.5f);

        if (isFireFirst) TapDoor();
        else Tap(Oven.fire);
        WaitSeconds(1);
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Oven));
        WaitSeconds(2);
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Oven));
        Draggable served = Assert.Single(All<Draggable>(), food => food.Name.StartsWith(roast, StringComparison.Ordinal));
        Assert.NotNull(Reach.FindTouchableSpot(served));
        Assert.Empty(Oven.ovenSocket.Elements);
    }

    [Fact]
    public void Without_fire_in_time_it_stays_raw_and_what_is_no_food_stays_what_it_is()
    {
        Tap(Oven.fire);
        TapDoor();
        WaitSeconds(0.5f);
        Tap(Oven.fire);
        WaitSeconds(ROASTING_SECONDS);
        TapDoor();
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Raw chicken")));

        Carry(Toy("drum"), Oven.ovenSocket);
        TapDoor();
        Tap(Oven.fire);
        WaitSeconds(ROASTING_SECONDS);
        TapDoor();
        Assert.NotNull(Reach.FindTouchableSpot(Toy("drum")));
    }

    [Fact]
    public void A_pause_in_the_middle_changes_nothing()
    {
        Tap(Oven.fire);
        TapDoor();
        WaitSeconds(0.5f);
        Game.Pause();
        Game.Resume();
        WaitSeconds(ROASTING_SECONDS - 0.5f);
        Assert.Contains(All<Draggable>(), food => food.Name.StartsWith("Roast chicken", StringComparison.Ordinal));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Oven));
    }

    [Fact]
    public void Left_in_the_middle_the_food_can_be_taken_out_or_roasted()
    {
        Tap(Oven.fire);
        TapDoor();
        WaitSeconds(0.5f);
        LeaveAndComeBack();
        AssertStaysSilent(Sounds.Appliance.Oven, 3);
        TapDoor();
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Raw chicken")));
        TapDoor();
        WaitSeconds(ROASTING_SECONDS);
        Assert.Contains(All<Draggable>(), food => food.Name.StartsWith("Roast chicken", StringComparison.Ordinal));
    }

    private void TapDoor()
    {
        Tap(All<Clickable>().Find(leaf => leaf.Name.StartsWith("oven-door", StringComparison.Ordinal))!);
        WaitSeconds(0.6f);
    }
}

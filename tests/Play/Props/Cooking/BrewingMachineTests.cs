using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of a machine with a tank of potion. Its tap pours the whole tank into a mug. Its valve fills an empty tank, and changes the
/// potion of a full one: the tank runs out and fills again.
/// </summary>
public class BrewingMachineTests() : PropTest(FurnishRoom)
{
    private const string TAP = "Brewing machine/Tap";
    private const float FILL_SECONDS = 3.5f; // after which a tank that was empty is full, or the other way round

    private static CorvelleSecondBrewingMachine Machine => All<CorvelleSecondBrewingMachine>()[0];

    private static LiquidItem Mug => All<LiquidItem>()[0];

    private static float Level => Machine.liquid.Y;

    private static void FurnishRoom(Stage room) => room.AddBrewer(683, 604);

    [Fact]
    public void The_tap_pours_the_tank_out_and_the_valve_fills_it_again()
    {
        Color potion = Machine.currentColor;
        Tap(TAP);
        WaitSeconds(FILL_SECONDS);
        Assert.Equal(1, Mug.Percent);
        Assert.True(Maths.Approximately(potion, Mug.GetColor()));
        Assert.Equal(Machine.minLiquidLevel, Level, 0.01f);
        Assert.Null(Reach.FindTouchableSpot(Part<Clickable>(TAP)));

        Tap(Machine.valve);
        WaitSeconds(FILL_SECONDS);
        Assert.True(Machine.isFull);
        Assert.Equal(Machine.maxLiquidLevel, Level);
        Assert.Equal(potion, Machine.currentColor);

        Tap(TAP); // over a full mug
        WaitSeconds(FILL_SECONDS);
        Assert.Equal(Machine.maxLiquidLevel, Level);
    }

    [Fact]
    public void The_valve_of_a_full_tank_changes_what_cups_are_filled_with()
    {
        Color before = Machine.currentColor;
        Tap(Machine.valve);
        WaitSeconds(2 * FILL_SECONDS);
        Color potion = Machine.currentColor;
        Assert.NotEqual(before, potion);
        Assert.Equal(potion, Machine.liquid.GetRequiredComponent<SpriteRenderer>().GetUnlitColor());

        LeaveAndComeBack();
        Tap(TAP);
        WaitSeconds(FILL_SECONDS);
        Assert.True(Maths.Approximately(potion, Mug.GetColor()));
    }

    [Theory]
    [InlineData(1.5f, false)] // while the tank runs out: the pause fills it again with what was in it
    [InlineData(4.5f, true)] // while the tank fills with another potion: this goes on
    public void After_a_pause_the_tank_is_soon_full(float pausesAfter, bool isOtherColor)
    {
        Color before = Machine.currentColor;
        Press(Machine.valve).Up();
        WaitSeconds(pausesAfter);
        Game.Pause();
        Game.Resume();
        WaitSeconds(FILL_SECONDS);
        Assert.True(Machine.isFull);
        Assert.Equal(Machine.maxLiquidLevel, Level);
        Assert.Equal(isOtherColor, before != Machine.currentColor);
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>(TAP)));
    }

    [Fact]
    public void A_turn_stops_the_stream_and_the_next_one_goes_on()
    {
        Machine.StartEmptyingLiquid();
        WaitSeconds(FILL_SECONDS);
        Tap(Machine.valve);
        WaitSeconds(1);
        Tap(Machine.valve);
        float stoppedLevel = Level;
        WaitSeconds(1);
        Assert.Equal(stoppedLevel, Level);
        Assert.False(Machine.pouringPs.IsPlaying);
        Assert.InRange(stoppedLevel, Machine.minLiquidLevel + 0.1f, Machine.maxLiquidLevel - 0.1f);

        Tap(Machine.valve);
        WaitSeconds(FILL_SECONDS);
        Assert.True(Machine.isFull);
    }

    [Theory]
    [InlineData(0.05f)] // the valve turns
    [InlineData(1.5f)] // the tank runs out
    [InlineData(4.5f)] // the tank fills again
    public void Left_in_the_middle_it_stands_still_and_works_again(float leavesAfter)
    {
        Press(Machine.valve).Up();
        WaitSeconds(leavesAfter);
        LeaveAndComeBack();
        float levelFound = Level;
        WaitSeconds(1);
        Assert.Equal(levelFound, Level);
        Assert.False(Machine.pouringPs.IsPlaying);
        Assert.Equal(0, CountPlaying(Sounds.Brewing.Fill) + CountPlaying(Sounds.Brewing.Drain));

        Tap(Machine.valve);
        WaitSeconds(2 * FILL_SECONDS);
        Assert.True(Machine.isFull);
        Assert.Equal(Machine.maxLiquidLevel, Level);
        Tap(TAP);
        WaitSeconds(1);
        Assert.True(Mug.Percent > 0);
    }
}

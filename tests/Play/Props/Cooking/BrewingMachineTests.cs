using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class BrewingMachineTests() : PropTest(static room => room.AddBrewer(683, 604))
{
    private const float A_LEVEL = 3.5f; // seconds

    private static CorvelleSecondBrewingMachine Machine => All<CorvelleSecondBrewingMachine>()[0];

    private static LiquidItem Mug => All<LiquidItem>()[0];

    private static float Level => Machine.liquid.Y;

    [Fact]
    public void The_tap_pours_the_tank_out_and_the_valve_fills_it_again()
    {
        Color potion = Machine.currentColor;
        Tap("Brewing machine/Tap");
        WaitSeconds(A_LEVEL);
        Assert.Equal(1, Mug.Percent);
        Assert.True(Maths.Approximately(potion, Mug.GetColor()));
        Assert.Equal(Machine.minLiquidLevel, Level, 0.01f);
        Assert.Null(Reach.FindTouchableSpot(Part<Clickable>("Brewing machine/Tap")));

        Tap(Machine.valve);
        WaitSeconds(A_LEVEL);
        Assert.True(Machine.isFull);
        Assert.Equal(Machine.maxLiquidLevel, Level);
        Assert.Equal(potion, Machine.currentColor);

        Tap("Brewing machine/Tap"); // over a full mug
        WaitSeconds(A_LEVEL);
        Assert.Equal(Machine.maxLiquidLevel, Level);
    }

    [Fact]
    public void The_valve_of_a_full_tank_changes_what_cups_are_filled_with()
    {
        Color before = Machine.currentColor;
        Tap(Machine.valve);
        WaitSeconds(2 * A_LEVEL);
        Color potion = Machine.currentColor;
        Assert.NotEqual(before, potion);
        Assert.Equal(potion, Machine.liquid.GetRequiredComponent<SpriteRenderer>().GetUnlitColor());

        LeaveAndComeBack();
        Tap("Brewing machine/Tap");
        WaitSeconds(A_LEVEL);
        Assert.True(Maths.Approximately(potion, Mug.GetColor()));
    }

    [Theory]
    [InlineData(1.5f, false)] // the tank runs out, and is full again at once
    [InlineData(4.5f, true)] // it goes on filling
    public void After_a_pause_the_tank_is_soon_full(float after, bool isOtherColor)
    {
        Color before = Machine.currentColor;
        Press(Machine.valve).Up();
        WaitSeconds(after);
        Engine.Game.Current!.Pause();
        Engine.Game.Current.Resume();
        WaitSeconds(A_LEVEL);
        Assert.True(Machine.isFull);
        Assert.Equal(Machine.maxLiquidLevel, Level);
        Assert.Equal(isOtherColor, before != Machine.currentColor);
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>("Brewing machine/Tap")));
    }

    [Fact]
    public void A_turn_stops_the_stream_and_the_next_one_goes_on()
    {
        Machine.StartEmptyingLiquid();
        WaitSeconds(A_LEVEL);
        Tap(Machine.valve);
        WaitSeconds(1);
        Tap(Machine.valve);
        float stopped = Level;
        WaitSeconds(1);
        Assert.Equal(stopped, Level);
        Assert.False(Machine.pouringPs.IsPlaying);
        Assert.InRange(stopped, Machine.minLiquidLevel + 0.1f, Machine.maxLiquidLevel - 0.1f);

        Tap(Machine.valve);
        WaitSeconds(A_LEVEL);
        Assert.True(Machine.isFull);
    }

    [Theory]
    [InlineData(0.05f)] // the valve turns
    [InlineData(1.5f)] // the tank runs out
    [InlineData(4.5f)] // it fills again
    public void Left_in_the_middle_it_stands_still_and_works_again(float after)
    {
        Press(Machine.valve).Up();
        WaitSeconds(after);
        LeaveAndComeBack();
        float found = Level;
        WaitSeconds(1);
        Assert.Equal(found, Level);
        Assert.False(Machine.pouringPs.IsPlaying);
        Assert.Equal(0, CountPlaying(Sounds.Brewing.Fill) + CountPlaying(Sounds.Brewing.Drain));

        Tap(Machine.valve);
        WaitSeconds(2 * A_LEVEL);
        Assert.True(Machine.isFull);
        Assert.Equal(Machine.maxLiquidLevel, Level);
        Tap("Brewing machine/Tap");
        WaitSeconds(1);
        Assert.True(Mug.Percent > 0);
    }
}

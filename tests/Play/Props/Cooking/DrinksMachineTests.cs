using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class DrinksMachineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Holder[] taps = room.AddFurniture("Machine", 683, 540).AddDrinksMachine();
        taps[0].AddToy(DrinksMachines.Cup);
        taps[2].AddToy(DrinksMachines.Cup);
    }

    private static LiquidPouringMachine.JuiceTap[] Taps => All<LiquidPouringMachine>()[0].juiceTaps;

    private static LiquidItem CupBelow(int tap) => Taps[tap].socket!.GetComponentBelow<LiquidItem>()!;

    private static Clickable ButtonOf(int tap) => Taps[tap].clickable!;

    [Fact]
    public void A_tap_fills_the_cup_below_it_and_stops_when_that_is_full()
    {
        Tap(ButtonOf(0));
        WaitSeconds(0.7f);
        Assert.InRange(CupBelow(0).Percent, 0.2f, 0.8f);
        Assert.Equal(1, CountPlaying(Sounds.Water.Pouring));

        WaitSeconds(2.5f);
        Assert.Equal(1, CupBelow(0).Percent);
        Assert.True(Maths.Approximately(Drinks.OrangeJuice, CupBelow(0).GetColor()));
        Assert.Equal(0, CountPlaying(Sounds.Water.Pouring));
    }

    [Fact]
    public void The_knob_says_what_the_last_tap_pours()
    {
        Tap("Colour knob");
        Tap(ButtonOf(2));
        WaitSeconds(3);
        Color poured = CupBelow(2).GetColor();
        for (int turns = 0; turns < 6; turns++) Tap("Colour knob"); // once round

        Assert.True(poured.B > poured.R, "The knob did not change the colour from green to blue.");
        Assert.True(Maths.Approximately(poured, Taps[2].color));
    }
}

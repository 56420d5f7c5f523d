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

    private static LiquidItem Cup(int tap) => All<LiquidPouringMachine>()[0].juiceTaps[tap].socket!.GetComponentBelow<LiquidItem>()!;

    private static Clickable Button(int tap) => All<LiquidPouringMachine>()[0].juiceTaps[tap].clickable!;

    [Fact]
    public void A_tap_fills_the_cup_below_it_and_stops_when_that_is_full()
    {
        Tap(Button(0));
        WaitSeconds(0.7f);
        Assert.InRange(Cup(0).Percent, 0.2f, 0.8f);
        Assert.Equal(1, CountPlaying(Sounds.Water.Pouring));

        WaitSeconds(2.5f);
        Assert.Equal(1, Cup(0).Percent);
        Assert.True(Maths.Approximately(Drinks.OrangeJuice, Cup(0).GetColor()));
        Assert.Equal(0, CountPlaying(Sounds.Water.Pouring));
    }

    [Fact]
    public void The_knob_says_what_the_last_tap_pours()
    {
        Tap("Colour knob");
        Tap(Button(2));
        WaitSeconds(3);
        Color first = Cup(2).GetColor();
        for (int i = 0; i < 6; i++) Tap("Colour knob");

        Color again = All<LiquidPouringMachine>()[0].juiceTaps[2].color;
        Assert.True(first.B > first.R, "It had been green, and turned blue.");
        Assert.True(Maths.Approximately(first, again));
    }
}

using Content;
using Content.Shops;

namespace Play;

public class BallMachineTests() : PropTest(Bench)
{
    private static string[] Given => [.. All<Draggable>().Select(item => item.Name)];

    private static void Bench(Stage room) => room.AddBallMachine(683, 620);

    [Fact]
    public void It_gives_one_toy_a_day_and_then_sweets()
    {
        string[] toys = ["teddy-bear", "locomotive", "spiral-shell", "gem-stone", "nesting-dolls", "c"];
        for (int day = 1; day <= 3; day++)
        {
            Assert.Equal((true, false), Lamps());
            Tap("Crank");
            Pass(2);
            Tap("Crank");
            Assert.Equal(toys[..day].Order(), Given.Order());
            Assert.Equal((false, true), Lamps());
            if (day == 2) LeaveAndComeBack();
            Assert.Equal((false, true), Lamps());
            Clock.LocalNow = Clock.LocalNow.AddDays(1);
            LeaveAndComeBack();
        }
    }

    [Fact]
    public void A_crash_takes_back_both_the_toy_and_the_day()
    {
        Tap("Crank");
        Assert.Single(Given);
        Saves.saveEnabled = false;
        Restart();
        Assert.Equal((true, false), Lamps());
        Assert.Empty(Given);
    }

    private static (bool Green, bool Red) Lamps() =>
        (Part<SpriteRenderer>("lamp-green-on").IsEnabled, Part<SpriteRenderer>("lamp-red-on").IsEnabled);
}

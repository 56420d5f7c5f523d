using Content;
using Content.Household;

namespace Play;

public class ShowerTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddShower(683, 640);

    [Fact]
    public void It_runs_behind_its_curtain_until_it_is_turned_off()
    {
        Tap("shower-head");
        Tap("shower-curtain-open");
        Restart();
        Assert.True(IsShown("Shower/Water") && IsShown("shower-curtain-closed"));

        Tap("shower-head");

        Assert.False(IsShown("Shower/Water"));
    }
}

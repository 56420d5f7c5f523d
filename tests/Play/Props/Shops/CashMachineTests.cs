using Content.Shops;
using Framework.Custom;

namespace Play;

public class CashMachineTests() : PropTest(room => room.AddCashMachine(600, 620))
{
    private static int Notes => All<Draggable>().Count(thing => thing.Name.StartsWith("banknote"));

    private static string Stars => Part<TextMesh>("Screen/Lettering").Text;

    [Fact]
    public void It_wakes_takes_four_stars_and_pays_again_and_again()
    {
        for (int visit = 1; visit <= 2; visit++)
        {
            int before = Notes;
            TapScreen(1);
            WaitSeconds(1.6f);
            Assert.Equal("", Stars);
            TapScreen(6);
            Assert.Equal("****", Stars);
            WaitSeconds(9);
            Assert.InRange(Notes - before, 1, 3);
            foreach ((int place, Draggable paper) in All<Draggable>().Index()) Carry(paper, 800 + 70 * place, 700);
        }
        Assert.True(Part<SpriteRenderer>("Screen/bank-screen-sleep-1").IsEnabled);
        Assert.False(Part<SpriteRenderer>("Screen/bank-screen-off-1").IsEnabled);
    }

    [Fact]
    public void Left_while_it_pays_it_sleeps_at_the_next_visit_and_what_it_gave_is_still_there()
    {
        TapScreen(1);
        WaitSeconds(1.6f);
        TapScreen(4);
        WaitUntil(() => Notes > 0);
        LeaveAndComeBack();

        Assert.True(Part<SpriteRenderer>("Screen/bank-screen-sleep-1").IsEnabled);
        Assert.Equal(1, Notes);
        Carry(Toy("banknote(Clone)"), 900, 700);
        Assert.InRange(Toy("banknote(Clone)").Transform.X, 8.5f, 9.5f);
        TapScreen(1);
        WaitSeconds(1.6f);
        TapScreen(4);
        Assert.Equal("****", Stars);
    }

    [Fact]
    public void A_slot_full_of_money_does_not_stop_it_for_good()
    {
        for (int visit = 0; visit < 4; visit++)
        {
            TapScreen(1);
            WaitSeconds(1.6f);
            TapScreen(4);
            WaitSeconds(9);
        }
        Assert.Equal(3, Notes);
        Assert.True(Part<SpriteRenderer>("Screen/bank-screen-sleep-1").IsEnabled);
    }

    private void TapScreen(int times)
    {
        for (int i = 0; i < times; i++)
        {
            TapOnScreen(Camera.Main!.WorldToScreen(Part<AtmBehaviour>("Screen").Transform.Position).XY());
            WaitSeconds(0.3f);
        }
    }
}

using Content;
using Content.Shops;

namespace Play;

/// <summary>
/// A machine that gives one prize a day, when its crank is turned. The prize is the toy on show in its globe, or something sweet once all
/// toys are out. A green lamp shows that there is a prize, and a red one that the child has to wait until tomorrow.
/// </summary>
public class BallMachineTests() : PropTest(FurnishRoom)
{
    /// <summary>The names of all things in the room. Those that are still in the machine don't count.</summary>
    private static string[] ThingsOut => [.. All<Draggable>().Select(item => item.Name)];

    private static void FurnishRoom(Stage room) => room.AddBallMachine(683, 620);

    [Fact]
    public void It_gives_one_toy_a_day()
    {
        string[] toys = ["teddy-bear", "locomotive", "spiral-shell"]; // the first of its stock, in their order
        for (int day = 1; day <= 3; day++)
        {
            AssertOffersPrize(true);
            TurnCrank();
            Tap("Crank"); // in vain
            Assert.Equal(toys[..day].Order(), ThingsOut.Order());
            AssertOffersPrize(false);
            LeaveAndComeBack();
            AssertOffersPrize(false);

            // The machine notices a new day both at a new visit and when the game comes back from the background.
            BeginNextDay();
            if (day == 1) LeaveAndComeBack();
            else PauseAndResume();
        }
    }

    [Fact]
    public void A_crash_takes_back_both_the_toy_and_the_day()
    {
        Tap("Crank");
        Assert.Single(ThingsOut);
        Saves.saveEnabled = false; // so the restart is like a crash
        Restart();
        AssertOffersPrize(true);
        Assert.Empty(ThingsOut);
    }

    [Fact]
    public void Without_a_toy_it_gives_something_sweet_also_if_its_last_day_cannot_be_read()
    {
        // The machine stores the day of its last prize under this name. This one is from another calendar and language, and has a 13th
        // month.
        Preferences.SetText("toyspawnertimer", "2569年13月40日");
        Part<Socket>("Stock").TryToRemoveAll(drop: true);
        LeaveAndComeBack();

        int thingsBefore = ThingsOut.Length; // the toys of the stock lie about
        Tap("Crank");
        Assert.Equal(thingsBefore + 1, ThingsOut.Length);
        Assert.Contains(ThingsOut, name => name is "candy(Clone)" or "lollipop(Clone)");
    }

    [Fact]
    public void The_toy_on_show_comes_also_after_another_grew_back()
    {
        // After two days, the first toy is thrown away. It comes back into the machine, and is on show there.
        for (int day = 0; day < 2; day++) TakePrizeOfDay();
        Draggable bear = Toy("teddy-bear");
        bear.respawnInterval = 1;
        bear.DestroyMe();
        WaitSeconds(3);
        Assert.Equal("teddy-bear", SpriteOf("Globe/Toys/teddy-bear"));

        TakePrizeOfDay();

        Assert.True(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
    }

    /// <summary>Checks that the green lamp is lit if there is a prize, and else the red one.</summary>
    private static void AssertOffersPrize(bool hasPrize)
    {
        Assert.Equal(hasPrize, Part<SpriteRenderer>("lamp-green-on").IsEnabled);
        Assert.Equal(!hasPrize, Part<SpriteRenderer>("lamp-red-on").IsEnabled);
    }

    private void BeginNextDay() => Clock.LocalNow = Clock.LocalNow.AddDays(1);

    private void TurnCrank()
    {
        Tap("Crank");
        WaitSeconds(2);
    }

    /// <summary>Takes the prize of this day, and comes back on the next.</summary>
    private void TakePrizeOfDay()
    {
        TurnCrank();
        BeginNextDay();
        LeaveAndComeBack();
    }
}

using Content;
using Content.Shops;

namespace Play;

public class BallMachineTests() : PropTest(FurnishRoom)
{
    private static string[] Given => [.. All<Draggable>().Select(item => item.Name)];

    private static void FurnishRoom(Stage room) => room.AddBallMachine(683, 620);

    [Fact]
    public void It_gives_one_toy_a_day()
    {
        string[] toys = ["teddy-bear", "locomotive", "spiral-shell"];
        for (int day = 1; day <= 3; day++)
        {
            Assert.Equal((true, false), Lamps());
            Tap("Crank");
            WaitSeconds(2);
            Tap("Crank");
            Assert.Equal(toys[..day].Order(), Given.Order());
            Assert.Equal((false, true), Lamps());
            LeaveAndComeBack();
            Assert.Equal((false, true), Lamps());

            Clock.LocalNow = Clock.LocalNow.AddDays(1);
            if (day == 1) LeaveAndComeBack();
            else PauseAndResume();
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

    [Fact]
    public void Without_a_toy_it_gives_something_sweet_also_if_its_last_day_cannot_be_read()
    {
        Preferences.SetText("toyspawnertimer", "2569年13月40日");
        Part<Socket>("Stock").TryToRemoveAll(drop: true);
        LeaveAndComeBack();
        int toys = Given.Length;
        Tap("Crank");
        Assert.Equal((toys + 1, true), (Given.Length, Given.Any(name => name is "candy(Clone)" or "lollipop(Clone)")));
    }

    [Fact]
    public void The_toy_on_show_comes_also_after_another_grew_back()
    {
        TurnOncePerDay(2);
        Draggable bear = Toy("teddy-bear");
        bear.respawnInterval = 1;
        bear.DestroyMe();
        WaitSeconds(3);
        Assert.Equal("teddy-bear", SpriteOf("Globe/Toys/teddy-bear"));

        TurnOncePerDay(1);

        Assert.True(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
    }

    private static (bool Green, bool Red) Lamps() =>
        (Part<SpriteRenderer>("lamp-green-on").IsEnabled, Part<SpriteRenderer>("lamp-red-on").IsEnabled);

    private void TurnOncePerDay(int days)
    {
        for (int day = 0; day < days; day++)
        {
            Tap("Crank");
            WaitSeconds(2);
            Clock.LocalNow = Clock.LocalNow.AddDays(1);
            LeaveAndComeBack();
        }
    }
}

using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// A stall that shows another set of three wares each day. A tap on a ware opens a cheque, and the child buys the ware by signing. All
/// wares belong to the game under the sea, without which they are sold out.
/// </summary>
public class LookShopTests : PlaceTest
{
    public LookShopTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Shop.Definition);
    }

    /// <summary>What the tag of a ware can show, in the order of its faces.</summary>
    private enum TagFace { Price, OnItsWay, SoldOut }

    private static DailySkinChanger Stall => Part<DailySkinChanger>("Look shop");

    private static bool IsChequeOpen => IsShown("Cheque/Cheque to sign");

    /// <summary>The sets that can be seen. There must be only one.</summary>
    private static Transform[] ShownSets => [.. Stall.sets.Where(set => set.GameObject.IsActiveInHierarchy)];

    /// <summary>The wares of the shown set, from the left.</summary>
    private static Clickable[] WaresOfToday =>
        [.. Stall.skins.Select(ware => ware.buybutton!).Where(ware => ware.IsChildOf(ShownSets[0]))];

    private static int PurchaseCount => Saves.BoughtSkins.Length + Saves.DraggableGifts.Count;

    [Fact]
    public void A_signed_cheque_buys_once_what_was_tapped_and_the_tag_shows_that_it_is_on_its_way()
    {
        Clickable ware = WaresOfToday[0];
        Assert.True(ShowsTag(ware, TagFace.Price));
        Tap(ware);
        Assert.True(IsChequeOpen);
        Sign();
        Assert.False(IsChequeOpen);
        Assert.True(ShowsTag(ware, TagFace.OnItsWay));
        Assert.Equal(1, PurchaseCount);

        // Neither another tap nor a late signature buys the ware again.
        Tap(ware);
        Assert.False(IsChequeOpen);
        Stall.SignatureDrawer_OnFinished();
        Assert.Equal(1, PurchaseCount);

        Restart();
        Assert.True(ShowsTag(WaresOfToday[0], TagFace.OnItsWay));
    }

    [Fact]
    public void A_tap_on_what_is_sold_does_not_change_what_an_open_cheque_buys()
    {
        Tap(WaresOfToday[0]);
        Sign();
        Tap(WaresOfToday[1]);
        Stall.BuyItem(WaresOfToday[0].Transform); // as a tap does, which no finger can make through the cheque
        Sign();
        Assert.True(ShowsTag(WaresOfToday[1], TagFace.OnItsWay));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_with_an_open_cheque_or_by_the_back_key_nothing_is_bought(bool byTheBackKey)
    {
        Tap(WaresOfToday[0]);
        if (byTheBackKey) PressBack();
        else LeaveAndComeBack();
        WaitSeconds(11); // more than enough for a purchase
        Assert.False(IsChequeOpen);
        Assert.True(ShowsTag(WaresOfToday[0], TagFace.Price));
    }

    [Fact]
    public void What_was_put_there_does_not_go_away_with_yesterdays_goods()
    {
        RemoveEverybody();
        Transform set = ShownSets.Single();
        string nameOfSet = set.Name;
        Draggable honey = Part<Transform>("Food shelf/Refill").GetComponentBelow<Draggable>()!;
        honey.Name = "Honey"; // by which it is found after each visit
        Vector2 betweenTwoWares = set.Position.XY() + new Vector2(0.95f, 1.2f);
        Carry(honey, betweenTwoWares);
        Assert.True(honey.IsChildOf(set));

        LeaveAndComeBack();
        Assert.True(Toy("Honey").IsChildOf(ShownSets.Single()));

        Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        LeaveAndComeBack();
        WaitSeconds(2);
        Assert.NotEqual(nameOfSet, ShownSets.Single().Name);
        Assert.True(Toy("Honey").IsChildOf(ShownSets.Single()));
        Carry(Toy("Honey"), 3700, 730); // fails if no finger can take it
    }

    [Fact]
    public void Without_the_other_game_all_is_sold_out()
    {
        Device.InstalledApps = [App.HOME];
        LeaveAndComeBack();
        Assert.All(WaresOfToday, ware =>
        {
            Assert.True(ShowsTag(ware, TagFace.SoldOut));
            Assert.False(ShowsTag(ware, TagFace.Price));
        });
    }

    private static bool ShowsTag(Clickable ware, TagFace face) =>
        ware.Transform.FindChild("Tag")!.GetChild((int)face).GameObject.IsActiveSelf;

    /// <summary>Draws a line on the cheque, and waits until it has closed.</summary>
    private void Sign()
    {
        Vector2 middle = Screen.Size / 2;
        FingerDownOnScreen(middle).MoveOnScreenTo(middle + new Vector2(200, 50), frames: 5).Up();
        WaitSeconds(4.3f);
    }
}

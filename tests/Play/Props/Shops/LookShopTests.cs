using Content;
using Framework.Custom;

namespace Play;

public class LookShopTests : PlaceTest
{
    public LookShopTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Shop.Definition);
    }

    private static DailySkinChanger Stall => Part<DailySkinChanger>("Look shop");

    private static bool IsChequeOpen => IsShown("Cheque/Cheque to sign");

    private static Transform[] OnShow => [.. Stall.sets.Where(set => set.GameObject.IsActiveInHierarchy)];

    /// <summary>What stands there today, from the left.</summary>
    private static Clickable[] Today => [.. Stall.skins.Select(ware => ware.buybutton!).Where(ware => ware.IsChildOf(OnShow[0]))];

    [Fact]
    public void A_signed_cheque_buys_once_what_was_tapped_and_the_tag_shows_that_it_is_on_its_way()
    {
        Clickable ware = Today[0];
        Assert.True(Face(ware, 0));
        Tap(ware);
        Assert.True(IsChequeOpen);
        Sign();
        Assert.True(!IsChequeOpen && Face(ware, 1));
        int bought = Saves.BoughtSkins.Length + Saves.DraggableGifts.Count;
        Assert.Equal(1, bought);

        Tap(ware);
        Assert.False(IsChequeOpen);
        Stall.SignatureDrawer_OnFinished();
        Assert.Equal(bought, Saves.BoughtSkins.Length + Saves.DraggableGifts.Count);

        Restart();
        Assert.True(Face(Today[0], 1));
    }

    [Fact]
    public void A_tap_on_what_is_sold_does_not_change_what_an_open_cheque_buys()
    {
        Tap(Today[0]);
        Sign();
        Tap(Today[1]);
        Stall.BuyItem(Today[0].Transform);
        Sign();
        Assert.True(Face(Today[1], 1));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_with_an_open_cheque_or_by_the_back_key_nothing_is_bought(bool byTheBackKey)
    {
        Tap(Today[0]);
        if (byTheBackKey) PressBack();
        else LeaveAndComeBack();
        WaitSeconds(11);
        Assert.True(!IsChequeOpen && Face(Today[0], 0));
    }

    [Fact]
    public void What_was_put_there_does_not_go_away_with_yesterdays_goods()
    {
        RemoveEverybody();
        Transform before = OnShow.Single();
        string shown = before.Name;
        Draggable honey = Part<Transform>("Food shelf/Refill").GetComponentBelow<Draggable>()!;
        honey.Name = "Honey";
        Carry(honey, before.Position.XY() + new Vector2(0.95f, 1.2f));
        Assert.True(honey.IsChildOf(before));

        LeaveAndComeBack();
        Assert.True(Toy("Honey").IsChildOf(OnShow.Single()));

        Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        LeaveAndComeBack();
        WaitSeconds(2);
        Assert.NotEqual(shown, OnShow.Single().Name);
        Assert.True(Toy("Honey").IsChildOf(OnShow.Single()));
        Carry(Toy("Honey"), 3700, 730);
    }

    [Fact]
    public void Without_the_other_game_all_is_sold_out()
    {
        Device.InstalledApps = [App.HOME];
        LeaveAndComeBack();
        Assert.All(Today, ware => Assert.True(Face(ware, 2) && !Face(ware, 0)));
    }

    private static bool Face(Clickable ware, int index) => ware.Transform.FindChild("Tag")!.GetChild(index).GameObject.IsActiveSelf;

    private void Sign()
    {
        Vector2 middle = Screen.Size / 2;
        FingerDownOnScreen(middle).MoveOnScreenTo(middle + new Vector2(200, 50), frames: 5).Up();
        WaitSeconds(4.3f);
    }
}

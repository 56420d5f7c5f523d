using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests the daily gifts, and the skins that a child receives by them. A skin is a look for a piece of furniture, here for a sofa.
/// </summary>
public class GiftsAndSkinsTests() : GiftTest(new GiftScene())
{
    private static DailyGiftMenu Popup => Find<DailyGiftMenu>();

    [Fact]
    public void Only_a_room_with_gifts_offers_them()
    {
        GoTo(World.Outside);
        WaitSeconds(3);
        Assert.False(Popup.isShown);
        GoTo(World.Home);
        WaitUntil(() => Popup.isShown, maxSeconds: 2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gift_that_is_no_skin_grows_with_or_without_a_skins_manager(bool hasSkinsManager)
    {
        Scene.HasSkinsManager = hasSkinsManager;
        Restart();
        StartNewWorld(() => GiftScene.AddGift<DailyGiftScalableDraggbale>(AddToy(20, 1, on: AddFloor()).GameObject));
        Transform toy = Find<Draggable>().Transform;
        Assert.Equal(Vector3.Zero, toy.LocalScale);

        Gifts.TryToCollectGift();
        WaitSeconds(1.5f);
        Assert.Equal(0, Saves.DailyGiftIndex);
        Assert.True(Gifts.enableDailyGifts);
        Assert.Equal(Vector3.One, toy.LocalScale);
    }

    [Fact]
    public void A_skin_that_is_unpacked_in_another_room_during_the_pause_is_written_down_with_the_older_ones()
    {
        Saves.SkinStateInfos = [new("Sofa", ["Plain", "Dotted"], selectedIndex: 1)];
        Scene.GiftRoom = "Outside";
        Restart();
        StartNewWorld(home: null, outside: () =>
        {
            DailyGiftSkin gift = GiftScene.AddGift<DailyGiftSkin>(BuildSofa().GameObject);
            gift.skinTag = GiftScene.Striped;
        });

        Gifts.TryToCollectGift();
        AwaitRoom(World.Outside);
        Assert.False(Gifts.enableDailyGifts); // until the gift is unpacked
        Find<DailyGiftUnbox>().CompleteAnimation();

        Assert.Equal(0, Gifts.GiftIndex);
        Assert.True(Gifts.enableDailyGifts);
        Assert.Equal(["Plain", "Dotted", "Striped"], Assert.Single(Saves.SkinStateInfos).skinTags);
    }

    [Fact]
    public void Gifts_wait_until_nothing_has_the_screen_to_itself_any_more()
    {
        // Two things fill the screen for a while.
        object advert = new();
        object game = new();
        Gifts.PauseFor(advert);
        Gifts.PauseFor(game);

        Gifts.EndPauseFor(advert);
        Gifts.EndPauseFor(advert); // a second call doesn't end the pause for the game
        Assert.False(Gifts.enableDailyGifts);
        Gifts.EndPauseFor(game);
        Assert.True(Gifts.enableDailyGifts);
    }

    [Fact]
    public void What_older_versions_kept_in_the_preferences_moves_into_the_shared_save()
    {
        Preferences.SetInt("dailygiftindex", 3);
        Preferences.SetText("dailygifttimer", Clock.LocalNow.AddDays(-1).ToShortDateString());
        // The received skins, by their indexes in the catalogue: Dotted twice, Plain, and one that doesn't exist.
        Preferences.SetText("skinreceived", """{"version":1,"data":[{"key":"Sofa","indexes":[2,2,0,9]}]}""");
        Preferences.SetText("skintruckcollected", "one.app,another.app");
        Restart();
        WaitUntil(() => Popup.isShown, maxSeconds: 2);

        Assert.Equal(3, Saves.DailyGiftIndex);
        Assert.Equal(["Dotted", "Plain"], Skins.GetOwnedSkinTags("Sofa"));
        Assert.True(Saves.ReceivedSkinsFromGame("another.app"));
        Assert.DoesNotContain(["dailygiftindex", "dailygifttimer", "skinreceived", "skintruckcollected"], Preferences.Has);
    }

    [Fact]
    public void A_clock_set_back_brings_no_gift_and_the_real_tomorrow_does()
    {
        Saves.DailyGiftIndex = 0;
        Saves.DailyGiftTimer = Clock.LocalNow.AddDays(1).ToShortDateString(); // the last gift seems to have come tomorrow
        Restart();
        Clock.LocalNow += TimeSpan.FromDays(1);
        WaitSeconds(3);
        Assert.False(Popup.isShown); // now that day has come, and it has had its gift

        Clock.LocalNow += TimeSpan.FromDays(1);
        WaitUntil(() => Popup.isShown, maxSeconds: 2);
    }
}

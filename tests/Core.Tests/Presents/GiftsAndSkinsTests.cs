using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests the daily gifts, the skins that a child receives, and the purchases in the pretend shop. A skin is a look for a
/// piece of furniture, here for a sofa.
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
        Assert.Equal((0, true, Vector3.One), (Saves.DailyGiftIndex, Gifts.enableDailyGifts, toy.LocalScale));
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
        Assert.False(Gifts.enableDailyGifts);
        Find<DailyGiftUnbox>().CompleteAnimation();

        Assert.Equal((0, true), (Gifts.GiftIndex, Gifts.enableDailyGifts));
        Assert.Equal(["Plain", "Dotted", "Striped"], Assert.Single(Saves.SkinStateInfos).skinTags);
    }

    [Fact]
    public void Gifts_wait_until_nothing_has_the_screen_to_itself_any_more()
    {
        object advert = new();
        object game = new(); // both fill the screen for a while
        Gifts.PauseFor(advert);
        Gifts.PauseFor(game);
        Gifts.EndPauseFor(advert);
        Gifts.EndPauseFor(advert); // which doesn't end the pause for the game
        Assert.False(Gifts.enableDailyGifts);
        Gifts.EndPauseFor(game);
        Assert.True(Gifts.enableDailyGifts);
    }

    [Fact]
    public void A_game_without_gifts_stays_without_after_a_pause_and_writes_no_skins()
    {
        Scene.HasGifts = false;
        Restart();
        Gifts.ResumeDailyGifts();

        Assert.False(Gifts.enableDailyGifts);
        Assert.Equal(1, Build(BuildSofa).ReceivedSkinsCount);
        Assert.Empty(Saves.SkinStateInfos);
    }

    [Fact]
    public void Without_a_catalogue_rooms_still_load()
    {
        Scene.HasCatalogue = false;
        Restart();
        ExpectError("Please assign a SkinsManagerData");
        StartNewWorld(() => BuildSofa());
        LeaveAndComeBack();
        Assert.Equal(3, Find<Skin>().skinTags.Count());
    }

    [Fact]
    public void A_look_that_is_chosen_but_not_owned_gives_way_to_the_first()
    {
        Saves.SkinStateInfos = [new("Sofa", ["Plain", "Gone", "Striped"], selectedIndex: 5)];
        Restart();
        Skin sofa = Build(BuildSofa);

        Assert.Equal((2, 0, 0), (sofa.ReceivedSkinsCount, sofa.CurrentIndex, Saves.SkinStateInfos[0].selectedIndex));
        Assert.False(sofa.AddSkin(GiftScene.Striped, save: true));
        Assert.False(sofa.AddSkin(new SkinTag { Name = "Another thing's" }, save: true));
    }

    [Fact]
    public void What_older_versions_kept_in_the_preferences_moves_into_the_shared_save()
    {
        Preferences.SetInt("dailygiftindex", 3);
        Preferences.SetText("dailygifttimer", Clock.LocalNow.AddDays(-1).ToShortDateString());
        // The indexes of received skins: Dotted twice, Plain, and one that doesn't exist.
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
        Saves.DailyGiftTimer = Clock.LocalNow.AddDays(1).ToShortDateString();
        Restart();
        Clock.LocalNow += TimeSpan.FromDays(1);
        WaitSeconds(3);
        Assert.False(Popup.isShown);

        Clock.LocalNow += TimeSpan.FromDays(1);
        WaitUntil(() => Popup.isShown, maxSeconds: 2);
    }

    [Fact]
    public void Purchases_wait_until_they_are_saved_and_a_skin_is_sold_once()
    {
        SkinBuyHandler skins = Build(() => new GameObject("Till").AddComponent<SkinBuyHandler>());
        DraggableBuyHandler toys = skins.GameObject.AddComponent<DraggableBuyHandler>();
        var ball = new KeyTag { Name = "Ball" };
        for (int purchase = 0; purchase < 2; purchase++)
        {
            skins.UnlockItem(GiftScene.Striped, "Home", autosave: false);
            toys.UnlockItem(ball, "", autosave: false);
        }
        Assert.False(skins.IsItemUnlocked(GiftScene.Striped) || toys.IsItemUnlocked(ball));

        skins.SaveItems();
        toys.SaveItems();
        Assert.Equal((1, 2), (Saves.BoughtSkins.Length, Saves.DraggableGifts.Count));
        Assert.False(skins.IsItemDelivered(GiftScene.Striped) || toys.IsItemDelivered(ball));
        Build(BuildSofa).AddSkin(GiftScene.Striped, save: true);
        Assert.True(skins.IsItemDelivered(GiftScene.Striped));
    }
}

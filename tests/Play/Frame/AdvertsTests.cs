using Content;
using Framework.Ads;
using Framework.Extensions;
using Framework.Extensions.Freemium;

namespace Play;

/// <summary>A game with a host has adverts, by rules that leave the child alone.</summary>
public class AdvertsTests : PlayTest
{
    private LocalAds Advertisers => (LocalAds)Device.Ads;

    private bool IsBannerShown => Advertisers.GetNetwork(AdNetworkNames.KIDOZ).Banner.IsShown;

    [Fact]
    public void Without_a_host_there_is_none_and_nothing_is_told_to_anybody()
    {
        foreach (RoomDefinition room in (RoomDefinition[])[Kitchen.Definition, LivingRoom.Definition, Bathroom.Definition,
            Kitchen.Definition, LivingRoom.Definition, Bathroom.Definition])
        {
            GoTo(room);
            WaitSeconds(1);
            Assert.Null(Scenes.FindObject("Banner"));
            Assert.False(Advertisers.IsCovering);
        }
    }

    [Fact]
    public void The_banner_leaves_the_menus_and_whatever_a_child_lifts_up_to_it_free()
    {
        StartWithHost();
        Assert.False(IsBannerShown); // in the main menu
        GoTo(Kitchen.Definition);
        WaitSeconds(1);
        Assert.True(IsBannerShown);

        var corners = new Vector3[4];
        Scenes.FindObject("Banner")!.GetComponentBelow<Image>()!.GetRequiredComponent<RectTransform>().GetWorldCorners(corners);
        Assert.InRange(corners[0].X, Screen.Width * 0.2f, Screen.Width * 0.5f);
        Assert.InRange(corners[2].X, Screen.Width * 0.5f, Screen.Width * 0.8f);

        Draggable sponge = Find<Draggable>("Sponge");
        Finger finger = FingerDown(sponge.Transform.PositionXY).MoveTo(sponge.Transform.X, 5, frames: 10);
        Assert.True(IsBannerShown);
        finger.MoveTo(sponge.Transform.X, 7.2f, frames: 10).Rest();
        Assert.False(IsBannerShown);
        finger.Up();
        WaitSeconds(0.2f);
        Assert.True(IsBannerShown);

        ManagerRunner.Find<MenuManager>()!.menuMain!.Open();
        WaitSeconds(0.2f);
        Assert.False(IsBannerShown);
        ManagerRunner.Find<MenuManager>()!.menuMain!.Close(0, force: true, silent: false);
        WaitSeconds(0.2f);
        Assert.True(IsBannerShown);

        ManagerRunner.FindManagerRunner()!.ReloadGame();
        Tick();
        Assert.False(IsBannerShown);
    }

    [Fact]
    public void Every_fifth_room_brings_a_silent_advert_that_drops_what_is_held_and_takes_the_back_key()
    {
        StartWithHost();
        RoomDefinition[] ways = [Kitchen.Definition, LivingRoom.Definition];
        for (int i = 0; i < 5; i++)
        {
            Assert.False(Advertisers.IsCovering);
            GoTo(ways[i % 2]);
        }
        WaitUntil(() => Advertisers.IsCovering, maxSeconds: 1);
        Assert.Equal(0, Audio.MasterVolume);
        PressBack();
        TapOnScreen(Screen.Size / 2);
        AssertStaysIn(Kitchen.Definition, seconds: 2.5f);
        Assert.True(Advertisers.IsCovering);

        TapOnScreen(Find<Button>("Close advert").Transform.PositionXY);
        WaitUntil(() => !Advertisers.IsCovering && Audio.MasterVolume == 1, maxSeconds: 1);
        Assert.True(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);

        WaitSeconds(1); // the next one loads
        FingerDown(Find<Draggable>("Sponge").Transform.PositionXY).Rest();
        Assert.Equal(1, ManagerRunner.Find<InputManager>()!.InputsCount);
        FreemiumAds.WatchInterstitialAd().Forget();
        Assert.Equal(0, ManagerRunner.Find<InputManager>()!.InputsCount);
    }

    [Fact]
    public void None_comes_over_a_parcel_that_is_unpacked()
    {
        StartWithHost();
        foreach (RoomDefinition room in (RoomDefinition[])[Kitchen.Definition, LivingRoom.Definition, Kitchen.Definition,
            Street.Definition])
        {
            GoTo(room);
        }
        SaveManager saves = ManagerRunner.Find<SaveManager>()!;
        string look = Looks.DottedFridge.Value.Name;
        string kitchen = Kitchen.Definition.Name;
        saves.BuySkin(new SkinBoughtInfo(look, kitchen, App.HOME));
        ManagerRunner.Find<SkinsManager>()!.SkinUnboxAnimationHandler!.GoToRoomAndCollectSkins(new SkinTruckBoxInfo(
            App.HOME, kitchen, null, [Looks.DottedFridge.Preview], StreetTruckLoad.LoadType.Bought));
        WaitUntil(() => saves.IsSkinDelivered(Looks.DottedFridge!), maxSeconds: 10);
    }

    [Fact]
    public void A_game_that_is_to_have_no_gifts_has_none_after_an_advert_either()
    {
        StartWithHost();
        DailyGifts.Manager.Value!.enableDailyGifts = false;
        IReadOnlyList<IInterstitialAd> before = AdSystem.Instance.InterstitialAds!;
        ManagerRunner.FindManagerRunner()!.ReloadGame();
        WaitSeconds(1);
        AwaitRoom(MainMenu.Definition);
        Finish(MainThread.Until(() =>
            AdSystem.Instance.InterstitialAds != before && FreemiumAds.IsAdSystemReady && FreemiumAds.IsInterstitialReady));
        Task<bool> shown = Find<InterstitialAdHandler>().WatchInterstitialAd();
        WaitUntil(() => Advertisers.IsCovering, maxSeconds: 1);
        WaitSeconds(LocalAdSlot.SECONDS_UNTIL_CLOSABLE + 0.1f);
        Advertisers.GetNetwork(AdNetworkNames.KIDOZ).FullScreen.Close();
        Assert.True(Finish(shown));
        Assert.False(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);
    }

    [Fact]
    public void A_new_sticker_waits_until_the_advert_has_gone()
    {
        StartWithHost();
        GoTo(Kitchen.Definition);
        Find<InterstitialAdHandler>().WatchInterstitialAd().Forget();
        WaitUntil(() => Advertisers.IsCovering, maxSeconds: 1);
        Preferences.Delete(GiftMenu.KEY_GIFT_TIMER);
        Find<GiftMenu>().StartGiftTimer();
        WaitSeconds(LocalAdSlot.SECONDS_UNTIL_CLOSABLE + 0.1f);
        Assert.False(Find<GiftShow>().isPlaying);

        Advertisers.GetNetwork(AdNetworkNames.KIDOZ).FullScreen.Close();
        WaitUntil(() => Find<GiftShow>().isPlaying, maxSeconds: 6);
    }

    [Fact]
    public void No_banner_follows_into_the_main_menu_after_a_pause_on_the_way()
    {
        StartWithHost();
        GoTo(Kitchen.Definition);
        Rooms.SaveUnloadAndGoToMainMenu();
        PauseAndResume();
        AwaitRoom(MainMenu.Definition);
        WaitSeconds(0.2f);
        Assert.False(IsBannerShown);
    }

    [Fact]
    public void The_banner_does_not_cover_the_clock_of_a_game_on_the_phone()
    {
        StartWithHost();
        GoTo(Street.Definition);
        ManagerRunner.Find<PhoneSystemManager>()!.StartTask(BeeGame.Task.Id, "");
        WaitSeconds(2.2f);
        Assert.False(IsBannerShown);

        TapOnScreen(Find<PhoneMiniGameUI>().exitButton!.Transform.PositionXY);
        WaitSeconds(2.2f);
        Assert.True(IsBannerShown);
    }

    [Fact]
    public void A_banner_that_breaks_once_is_shown_in_the_next_room_and_not_in_the_main_menu()
    {
        StartWithHost();
        Advertisers.ShowTrouble = AdTrouble.Broken;
        GoTo(Kitchen.Definition);
        Advertisers.ShowTrouble = AdTrouble.None;
        GoTo(MainMenu.Definition);
        WaitSeconds(0.2f);
        Assert.False(IsBannerShown);
        GoTo(Kitchen.Definition);
        WaitSeconds(0.2f);
        Assert.True(IsBannerShown);
    }

    private void StartWithHost()
    {
        Device.Web = new WebTransport(ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        RestartGame();
        AwaitRoom(MainMenu.Definition);
        WaitUntil(() => AdSystem.Instance.InitState == AdSystem.InitializeState.Initialized);
        AwaitThreads(() => AdSystem.Instance.InitState == AdSystem.InitializeState.Initialized);
        WaitUntil(() => AdSystem.Instance.TryGetLoadedInterstitial(out _) && AdSystem.Instance.TryGetLoadedBannerAd(out _));
    }
}

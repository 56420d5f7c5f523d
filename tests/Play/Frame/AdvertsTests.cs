using Content;
using Framework.Ads;
using Framework.Extensions;
using Framework.Extensions.Freemium;

namespace Play;

/// <summary>
/// Tests the adverts of a game with a web host: a banner in the rooms, and at every fifth change of rooms an advert that covers the screen.
/// Neither may disturb a child who is playing.
/// </summary>
public class AdvertsTests : PlayTest
{
    private LocalAds Advertisers => (LocalAds)Device.Ads;

    private bool IsBannerShown => Advertisers.GetNetwork(AdNetworkNames.KIDOZ).Banner.IsShown;

    [Fact]
    public void Without_a_host_there_is_none_and_nothing_is_told_to_anybody()
    {
        RoomDefinition[] threeRooms = [Kitchen.Definition, LivingRoom.Definition, Bathroom.Definition];
        foreach (RoomDefinition room in threeRooms.Concat(threeRooms)) // enough for an advert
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

        // The banner leaves the corners of the screen free, where the menus are.
        var corners = new Vector3[4];
        Scenes.FindObject("Banner")!.GetComponentBelow<Image>()!.GetRequiredComponent<RectTransform>().GetWorldCorners(corners);
        Assert.InRange(corners[0].X, Screen.Width * 0.2f, Screen.Width * 0.5f);
        Assert.InRange(corners[2].X, Screen.Width * 0.5f, Screen.Width * 0.8f);

        // The banner hides from a toy that is lifted up to it.
        const float BELOW_BANNER_Y = 5;
        const float BANNER_Y = 7.2f;
        Draggable sponge = Find<Draggable>("Sponge");
        Finger finger = FingerDown(sponge.Transform.PositionXY).MoveTo(sponge.Transform.X, BELOW_BANNER_Y, frames: 10);
        Assert.True(IsBannerShown);
        finger.MoveTo(sponge.Transform.X, BANNER_Y, frames: 10).Rest();
        Assert.False(IsBannerShown);
        finger.Up();
        WaitSeconds(0.2f);
        Assert.True(IsBannerShown);

        // The banner hides from the open menu.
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
        RoomDefinition[] tour =
            [Kitchen.Definition, LivingRoom.Definition, Kitchen.Definition, LivingRoom.Definition, Kitchen.Definition];
        foreach (RoomDefinition room in tour)
        {
            Assert.False(Advertisers.IsCovering);
            GoTo(room);
        }
        WaitUntil(() => Advertisers.IsCovering, maxSeconds: 1);
        Assert.Equal(0, Audio.MasterVolume);

        // Neither the back key nor a tap leads anywhere, except on the advert's cross.
        PressBack();
        TapOnScreen(Screen.Size / 2);
        AssertStaysIn(Kitchen.Definition, seconds: 2.5f);
        Assert.True(Advertisers.IsCovering);

        TapOnScreen(Find<Button>("Close advert").Transform.PositionXY);
        WaitUntil(() => !Advertisers.IsCovering && Audio.MasterVolume == 1, maxSeconds: 1);
        Assert.True(ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts);

        WaitSeconds(1); // the next advert loads
        InputManager input = ManagerRunner.Find<InputManager>()!;
        FingerDown(Find<Draggable>("Sponge").Transform.PositionXY).Rest();
        Assert.Equal(1, input.InputsCount); // the sponge is held
        FreemiumAds.WatchInterstitialAd().Forget();
        Assert.Equal(0, input.InputsCount);
    }

    [Fact]
    public void None_comes_over_a_parcel_that_is_unpacked()
    {
        StartWithHost();

        // An advert would come in the fifth room, which is the kitchen with the parcel.
        RoomDefinition[] fourRooms = [Kitchen.Definition, LivingRoom.Definition, Kitchen.Definition, Street.Definition];
        foreach (RoomDefinition room in fourRooms) GoTo(room);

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

        // The game is loaded again without gifts, which replaces the adverts, too.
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
        WaitUntil(() => AdSystem.Instance.InitState == AdSystem.InitializeState.Initialized); // lets the game's time pass
        AwaitThreads(() => AdSystem.Instance.InitState == AdSystem.InitializeState.Initialized);
        WaitUntil(() => AdSystem.Instance.TryGetLoadedInterstitial(out _) && AdSystem.Instance.TryGetLoadedBannerAd(out _));
    }
}

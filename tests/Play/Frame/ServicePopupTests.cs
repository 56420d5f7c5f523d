using Content;
using Framework.UI;

namespace Play;

public class ServicePopupTests : PlayTest
{
    public ServicePopupTests() => AwaitRoom(MainMenu.Definition);

    private static UIScreenManager Popups => UIScreenManager.Instance!;

    [Fact]
    public void Every_image_has_got_its_picture_and_the_game_has_let_go_of_them()
    {
        Assert.Equal([null, "panel", "popup-parents", "button-yes", "button-close"],
            Popups.BigPopupCoreApp.GetComponentsBelow<Image>().Select(image => image.Sprite?.Name));
        Assert.Null(GameInformations.Instance!.UITextures!.PopupTextures.Background);
    }

    [Fact]
    public void A_message_keeps_touches_from_the_room_and_closes_after_its_button_has_bounced()
    {
        int shows = 0;
        int hides = 0;
        UIPopupMessage popup = Popups.PopupMessage;
        popup.ShowEvent += () => shows++;
        popup.HideEvent += () => hides++;
        Popups.ShowNoInternetConnectionPopup();
        Popups.ShowNoInternetConnectionPopup();
        Assert.Contains("internet", popup.Message.Value);

        Tap(Find<MainMenuNavigator>().Transform.PositionXY);
        AssertStaysIn(MainMenu.Definition, seconds: 1);

        UICloseButton close = Find<UICloseButton>();
        close.ShakeDuration = 0.5f;
        TapOnScreen(close.Transform.PositionXY);
        WaitSeconds(0.3f);
        TapOnScreen(close.Transform.PositionXY); // takes the first one's place
        WaitSeconds(0.3f);
        Assert.False(popup.IsHidden);
        WaitSeconds(0.3f);
        Assert.Equal((1, 1, Vector3.One), (shows, hides, close.Transform.LocalScale));
    }

    [Fact]
    public void The_big_popup_offers_the_store_and_lets_go_only_after_a_moment()
    {
        List<string> heard = [];
        UIBigPopupCoreApp popup = Popups.BigPopupCoreApp;
        Popups.ShowBigCoreAppPopup(false, Texts.POPUP_GAME_SHARING_LUMARET, () => heard.Add("stale"), () => heard.Add("stale"));
        Assert.False(popup.goToStoreButton.GameObject.IsActiveSelf);
        WaitSeconds(1);

        Popups.ShowBigCoreAppPopup(true, Texts.POPUP_GAME_SHARING_LUMARET, () => heard.Add("cancel"), () => heard.Add("store"));
        TapOnScreen(popup.goToStoreButton.Transform.PositionXY);
        WaitSeconds(1);
        Assert.False(popup.exitButton.GameObject.IsActiveSelf);
        WaitSeconds(1.1f);
        TapOnScreen(popup.exitButton.Transform.PositionXY);
        Assert.Equal(["store", "cancel"], heard);
        Assert.True(popup.IsHidden);
    }

    [Fact]
    public void A_part_of_the_main_menu_follows_the_focus_there_and_goes_with_the_menu()
    {
        UIObject part = new GameObject("Part").AddComponent<UIObject>();
        part.HideWhenFocusLost = part.ShowWhenFocusGained = part.HideWhenNotInMainMenu = true;
        Tick();
        Game.Pause();
        Assert.True(part.IsHidden);
        Game.Resume();
        Assert.False(part.IsHidden);

        Tick();
        GoTo(LivingRoom.Definition);
        Assert.True(part.IsHidden);
        PauseAndResume();
        Assert.True(part.IsHidden);
    }
}

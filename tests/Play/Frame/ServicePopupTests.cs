using Content;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests the popups for grown-ups: messages, such as that there is no internet, and the big one that offers the core app, which is the main
/// game of the family.
/// </summary>
public class ServicePopupTests : PlayTest
{
    private const float SECONDS_UNTIL_EXIT = 2; // until the button that closes the big popup has appeared and grown

    public ServicePopupTests() => AwaitRoom(MainMenu.Definition);

    private static UIScreenManager Popups => UIScreenManager.Instance!;

    [Fact]
    public void Every_image_has_got_its_picture_and_the_game_has_let_go_of_them()
    {
        // The first image only darkens the screen, and has no picture.
        Assert.Equal([null, "panel", "popup-parents", "button-yes", "button-close"],
            Popups.BigPopupCoreApp.GetComponentsBelow<Image>().Select(image => image.Sprite?.Name));

        // The asset with the pictures no longer holds them, so that they can be unloaded.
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
        Popups.ShowNoInternetConnectionPopup(); // changes nothing, as the popup is shown already
        Assert.Contains("internet", popup.Message.Value);

        Tap(Find<MainMenuNavigator>().Transform.PositionXY);
        AssertStaysIn(MainMenu.Definition, seconds: 1);

        // The button bounces for half a second, and then closes the popup. A second tap meanwhile makes it bounce anew.
        UICloseButton close = Find<UICloseButton>();
        close.ShakeDuration = 0.5f;
        TapOnScreen(close.Transform.PositionXY);
        WaitSeconds(0.3f);
        TapOnScreen(close.Transform.PositionXY);
        WaitSeconds(0.3f);
        Assert.False(popup.IsHidden);
        WaitSeconds(0.3f);
        Assert.Equal(1, shows);
        Assert.Equal(1, hides);
        Assert.Equal(Vector3.One, close.Transform.LocalScale);
    }

    [Fact]
    public void The_big_popup_offers_the_store_and_lets_go_only_after_a_moment()
    {
        List<string> heard = [];
        UIBigPopupCoreApp popup = Popups.BigPopupCoreApp;
        const string MESSAGE = Texts.POPUP_GAME_SHARING_LUMARET;
        Popups.ShowBigCoreAppPopup(redirectToStore: false, MESSAGE, onCancel: () => heard.Add("stale"), onStore: () => heard.Add("stale"));
        Assert.False(popup.goToStoreButton.GameObject.IsActiveSelf);
        WaitSeconds(1);

        // The popup is shown anew, with other answers to its buttons.
        Popups.ShowBigCoreAppPopup(redirectToStore: true, MESSAGE, onCancel: () => heard.Add("cancel"), onStore: () => heard.Add("store"));
        TapOnScreen(popup.goToStoreButton.Transform.PositionXY);
        WaitSeconds(SECONDS_UNTIL_EXIT / 2);
        Assert.False(popup.exitButton.GameObject.IsActiveSelf);
        WaitSeconds(SECONDS_UNTIL_EXIT / 2 + 0.1f);
        TapOnScreen(popup.exitButton.Transform.PositionXY);
        Assert.Equal(["store", "cancel"], heard);
        Assert.True(popup.IsHidden);
    }

    [Fact]
    public void A_part_of_the_main_menu_follows_the_focus_there_and_goes_with_the_menu()
    {
        UIObject part = new GameObject("Part").AddComponent<UIObject>();
        part.HideWhenFocusLost = true;
        part.ShowWhenFocusGained = true;
        part.HideWhenNotInMainMenu = true;
        Tick();

        Game.Pause(); // takes the focus away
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

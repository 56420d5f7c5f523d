using Content;
using Framework.UI;

namespace Desktop.Tests;

public class ServicePopupWindowTests
{
    private const string PANEL = "#fffaf0";
    private const string TICK_BUTTON = "#3fb54a";

    [WindowFact]
    public void The_popup_of_a_full_disk_has_its_panel_and_button_and_closes()
    {
        using var window = TestWindow.OpenScene(FullDisk, 1365, 768);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(400, 300, PANEL);
            screen.AssertShows(683, 620, TICK_BUTTON);
        }, "no-space-popup");

        window.Tap(683, 654);
        window.WaitUntil(screen => Assert.False(screen.Shows(400, 300, PANEL)));
    }

    [GalleryScene]
    private static void FullDisk() => AtTheStart(popups => popups.ShowNoSpacePopup());

    [GalleryScene]
    private static void CoreAppOffer() => AtTheStart(popups => popups.ShowBigCoreAppPopup(
        true, Texts.POPUP_GAME_SHARING_LUMARET, null, Framework.Core.CoreAppConnectionHandler.OpenStore));

    private static void AtTheStart(Action<UIScreenManager> show)
    {
        StartupScene.Scene.Build();
        Object.DestroyNow(Scenes.FindComponent<Framework.Core.LoadGame>(includeInactive: true));
        Tweens.Timer(null, 0).WhenComplete(() => show(UIScreenManager.Instance!));
    }
}

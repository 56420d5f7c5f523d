using Content;
using Framework.UI;

namespace Desktop.Tests;

/// <summary>Tests the popups in which the game itself speaks to grown-ups.</summary>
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

        window.Tap(683, 654); // the button
        window.WaitUntil(screen => Assert.False(screen.Shows(400, 300, PANEL)));
    }

    [GalleryScene]
    private static void FullDisk() => ShowAtStart(popups => popups.ShowNoSpacePopup());

    [GalleryScene]
    private static void CoreAppOffer() => ShowAtStart(popups => popups.ShowBigCoreAppPopup(
        true, Texts.POPUP_GAME_SHARING_LUMARET, null, Framework.Core.CoreAppConnectionHandler.OpenStore));

    /// <summary>Builds the game's first scene, and shows a popup there instead of going on to the menu.</summary>
    private static void ShowAtStart(Action<UIScreenManager> show)
    {
        StartupScene.Scene.Build();
        Object.DestroyNow(Scenes.FindComponent<Framework.Core.LoadGame>(includeInactive: true));
        Tweens.Timer(null, 0).WhenComplete(() => show(UIScreenManager.Instance!));
    }
}

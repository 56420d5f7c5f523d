using Content.Ways;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>A small window that tells where the metro goes. It grows out of what is tapped, and shrinks away by itself.</summary>
internal static class MetroWindows
{
    private const float SAMPLE = 78; // pixels
    private const float BETWEEN_SAMPLES = 100; // pixels

    private static readonly Asset<GameObject> _template = new("Station/Window", MakeWindow);

    private static GamesData.MinimalGameData EndOfTheLine =>
        Catalogue.Games.First(game => game.identifier == (App.IsSea ? App.IDENTIFIER : App.SEA));

    public static StreetPopUpHandler AddWindow(this Backdrop scenery, Piece plate)
    {
        plate.Tapped().Wobbles();
        AppNavigationController way = plate.Add<AppNavigationController>();
        way.appInfoData = App.Family;
        way.currentSelectedIndex = App.PlaceInFamily(EndOfTheLine.id);

        StreetPopUpHandler windows = scenery.Thing("Where the metro goes").Add<StreetPopUpHandler>();
        windows.canvas = scenery.AddCanvasForWindows();
        windows.popUpWindow = _template;
        windows.clickables = [plate.Clickable];
        windows.PopupAnimation = GameWindows.Opening(0.008f);
        windows.PopupAnimation.offsetFromCameraBounds = new Vector2(1.5f, 2.6f);
        windows.sound = scenery.Thing("Window opens").Player(Sounds.Ui.Open);
        return windows;
    }

    // By its tip.
    private static GameObject MakeWindow()
    {
        Widget window = Widget.Loose("Where the metro goes").Scaled(0);
        Widget sheet = window.Put(Popup);
        MetroPopUp popup = window.Add<MetroPopUp>();
        Widget icon = sheet.Put(GamePictures.IconOf(EndOfTheLine.identifier)!, 0, -216).Scaled(0.46f);
        icon.Framed(Pictures.Promo.FrameIcon);
        popup.Icon = icon.Image;
        popup.SampleImages =
        [
            .. GamePictures.SamplesOf(EndOfTheLine.identifier).Select((sample, index) =>
                sheet.Put(sample, (index - 1) * BETWEEN_SAMPLES, -46).Sized(SAMPLE, SAMPLE).Image),
        ];
        return window.GameObject;
    }
}

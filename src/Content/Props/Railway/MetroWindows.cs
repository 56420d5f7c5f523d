using Content.Ways;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>The small window that shows the game to which the metro leads. It opens at a tap on the station's number.</summary>
internal static class MetroWindows
{
    private const float SAMPLE_SIZE = 78; // pixels
    private const float SAMPLE_SPACING = 100; // pixels

    private static readonly Asset<GameObject> _template = new("Station/Window", NewWindow);

    /// <summary>The other game of the two that have a station of their own.</summary>
    private static GamesData.MinimalGameData OtherGame =>
        Catalogue.Games.First(game => game.identifier == (App.IsSea ? App.HOME : App.SEA));

    /// <summary>Lets a tap on the plate open the window.</summary>
    public static StreetPopUpHandler AddWindow(this Backdrop scenery, Piece plate)
    {
        plate.Tapped().Wobbles();
        AppNavigationController way = plate.Add<AppNavigationController>();
        way.appInfoData = App.Family;
        way.currentSelectedIndex = App.IndexInFamily(OtherGame.id);

        StreetPopUpHandler windows = scenery.Thing("Where the metro goes").Add<StreetPopUpHandler>();
        windows.canvas = scenery.AddCanvasForWindows();
        windows.popUpWindow = _template;
        windows.clickables = [plate.Clickable];
        windows.PopupAnimation = GameWindows.Opening(0.008f);
        windows.PopupAnimation.offsetFromCameraBounds = new Vector2(1.5f, 2.6f);
        windows.sound = scenery.Thing("Window opens").Player(Sounds.Ui.Open);
        return windows;
    }

    /// <summary>Makes the window, with the tip that points at the plate as its pivot.</summary>
    private static GameObject NewWindow()
    {
        Widget window = Widget.Loose("Where the metro goes").Scaled(0); // it grows when it opens
        Widget sheet = window.Put(Popup);
        MetroPopUp popup = window.Add<MetroPopUp>();
        Widget icon = sheet.Put(GamePictures.IconOf(OtherGame.identifier)!, 0, -216).Scaled(0.46f);
        icon.Framed(Pictures.Promo.FrameIcon);
        popup.Icon = icon.Image;

        var samples = new List<Image>();
        foreach ((int index, Picture sample) in GamePictures.SamplesOf(OtherGame.identifier).Index())
            samples.Add(sheet.Put(sample, (index - 1) * SAMPLE_SPACING, -46).Sized(SAMPLE_SIZE, SAMPLE_SIZE).Image);
        popup.SampleImages = [.. samples];
        return window.GameObject;
    }
}

using Content.Ways;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// A small window that opens at a tap on the number of a metro station. It shows the icon and some pictures of the game to which the metro
/// leads.
/// </summary>
internal static class MetroWindows
{
    // The row of pictures from the game, in pixels.
    private const float SAMPLE_SIZE = 78;
    private const float SAMPLE_SPACING = 100;

    // The icon above that row, in pixels from the tip of the window.
    private const float ICON_Y = -216;
    private const float ICON_SCALE = 0.46f;

    private const float WINDOW_SCALE = 0.008f; // units for each pixel of the open window

    private static readonly Asset<GameObject> _template = new("Station/Window", NewWindow);

    /// <summary>The game to which the metro leads: of the two games with a station of their own, the one that isn't running.</summary>
    private static GamesData.MinimalGameData OtherGame =>
        Catalogue.Games.First(game => game.identifier == (App.IsSea ? App.HOME : App.SEA));

    /// <summary>Lets a tap on the plate with the station's number open the window.</summary>
    /// <returns>The component that opens the window.</returns>
    public static StreetPopUpHandler AddGameWindow(this Backdrop scenery, Piece plate)
    {
        plate.Tapped().Wobbles();
        AppNavigationController way = plate.Add<AppNavigationController>(); // tells the window about which game it is
        way.appInfoData = App.Family;
        way.currentSelectedIndex = App.IndexInFamily(OtherGame.id);

        StreetPopUpHandler opener = scenery.AddGroup("Where the metro goes").Add<StreetPopUpHandler>();
        opener.canvas = scenery.AddCanvasForWindows();
        opener.popUpWindow = _template;
        opener.clickables = [plate.Clickable];
        opener.PopupAnimation = GameWindows.Opening(WINDOW_SCALE);
        opener.PopupAnimation.offsetFromCameraBounds = new Vector2(1.5f, 2.6f); // units from the window's tip to the edges of the view
        opener.sound = scenery.AddGroup("Window opens").AddSoundPlayer(Sounds.Ui.Open);
        return opener;
    }

    /// <summary>Makes the window. Its pivot is the tip that points at the plate.</summary>
    private static GameObject NewWindow()
    {
        Widget window = Widget.Detached("Where the metro goes").Scaled(0); // it grows when it opens
        Widget sheet = window.Put(Popup);
        MetroPopUp popup = window.Add<MetroPopUp>();
        Widget icon = sheet.Put(GamePictures.IconOf(OtherGame.identifier)!, 0, ICON_Y).Scaled(ICON_SCALE);
        icon.AddFrame(Pictures.Promo.FrameIcon);
        popup.Icon = icon.Image;

        var samples = new List<Image>();
        foreach ((int index, Picture sample) in GamePictures.SamplesOf(OtherGame.identifier).Index())
        {
            float x = (index - 1) * SAMPLE_SPACING; // there are three pictures, and the second one is in the middle
            samples.Add(sheet.Put(sample, x, -46).Sized(SAMPLE_SIZE, SAMPLE_SIZE).Image);
        }
        popup.SampleImages = [.. samples];
        return window.GameObject;
    }
}

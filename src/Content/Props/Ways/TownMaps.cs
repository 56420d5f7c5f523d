using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>A map of the family's games, which unfolds from its stand over the whole screen.</summary>
public static class TownMaps
{
    private const float ICON = 62; // pixels

    // By the catalogue's order: this game's house first.
    private static readonly (float X, float Y)[] _places =
        [(-330, 20), (-250, -180), (-110, 90), (60, -110), (170, 160), (330, -50), (390, -200), (-400, 200), (-60, -230), (410, 130)];

    /// <summary>Adds a sign that a game is to come; a tap tells which. The map's windows must know it.</summary>
    public static Piece AddSignOfGameToCome(this Piece scenery, string identifier, float x, float y)
    {
        Piece sign = scenery.Thing("Sign of a game to come", x, y).AtDepth(Street.FRONT_Y + 2);
        Piece hanging = sign.Thing("Yet to come").Layers(SignSoon);
        hanging.Pressed().Swings(degrees: 6).Sounds(Sounds.Tap.Wood);
        sign.LeadsTo(identifier, hanging, sign.Thing("Not installed"));
        return hanging;
    }

    /// <param name="signs">Those that open a window when they are tapped.</param>
    public static void AddTownMap(this Piece scenery, float x, float y, params Piece[] signs)
    {
        Piece stand = scenery.Thing("Map stand", x, y).AtDepth(y).Shadow(40, 5).Layers(MapStand);
        stand.Put(MapFolded, 0, -164);
        stand.TouchArea(0, -150, 130, 240).Pressed().Wobbles();

        // The street has no door to most games. Behind the map is what it asks of each of them.
        string[] withDoor = [.. scenery.Transform.GetComponentsBelow<AppNavigationController>().Select(door => door.BundleId)];
        foreach (GamesData.MinimalGameData game in Catalogue.Games.Where(game => !withDoor.Contains(game.identifier)))
        {
            Piece door = stand.Thing(game.name);
            door.LeadsTo(game.identifier, door.Thing("Yet to come"), door.Thing("Not installed"));
        }

        Canvas about = scenery.AddCanvasForWindows();
        StreetPopUpHandler windows = scenery.Thing("Signs").Add<StreetPopUpHandler>();
        windows.canvas = about;
        windows.popUpWindow = GameWindows.Template;
        windows.PopupAnimation = GameWindows.Opening(0.012f);
        windows.clickables = [.. signs.Select(sign => sign.Clickable)];
        windows.sound = scenery.Thing("Window opens").Player(Sounds.Ui.Open);

        Canvas sheet = scenery.Joint("Map").GameObject.AddComponent<Canvas>();
        sheet.Mode = CanvasMode.Camera;
        sheet.SortingLayerId = SortingLayers.OVERLAY;
        sheet.SortingOrder = CanvasOrder.GAME - 2;
        sheet.GameObject.AddComponent<CanvasScaler>();
        sheet.GameObject.AddComponent<TownMap>().Unfolds(new Widget(sheet.RectTransform), stand, scenery, windows);
        sheet.IsEnabled = false;
    }

    private static void LeadsTo(this Piece door, string identifier, Piece yetToCome, Piece notInstalled)
    {
        AppNavigationController faces = door.Add<AppNavigationController>();
        int game = Catalogue.Games.First(game => game.identifier == identifier).id;
        faces.appInfoData = App.Family;
        faces.currentSelectedIndex = App.PlaceInFamily(game);
        faces.comingSoonGameObject = yetToCome.Hidden().GameObject;
        faces.goToStoreGameObject = notInstalled.GameObject;
    }

    private static void Unfolds(this TownMap map, Widget sheet, Piece stand, Piece scenery, StreetPopUpHandler windows)
    {
        sheet.Cover("Behind the map", Palette.Dim);
        Widget paper = sheet.Put(MapOpen).Touchable();
        map.streetPopupHandler = windows;
        map.appControllerParent = scenery.Transform;
        map.openClickable = stand.Clickable;
        map.openMapSound = Sounds.Tap.Rustle;
        map.selectLocationSound = Sounds.Ui.Travel;

        foreach (((float x, float y), GamesData.MinimalGameData game) in _places.Zip(Catalogue.Games))
        {
            Widget place = paper.Put(MapPlace, x, y).Named(game.name);
            if (GamePictures.IconOf(game.identifier) is { } icon) place.Put(icon).Sized(ICON, ICON);
            AppStatusController app = place.Add<AppStatusController>();
            app.appInfoData = App.Family;
            app.currentSelectedIndex = App.PlaceInFamily(game.id);
            map.gameButtons.Add(place.Pressable());
        }
        (map.originMarker, map.originImage) = Marker(MapMarkerHere);
        (map.destinationMarker, map.destinationImage) = Marker(MapMarkerGoal);
        map.destinationMarker.GameObject.GetComponentBelow<Image>()!.TakesHits = true;
        map.destinationMarker.GameObject.AddComponent<Button>();
        map.quitButton = paper.Put(Pictures.Ui.ButtonClose, 470, -260).Pressable();

        (RectTransform, Image) Marker(Picture picture)
        {
            Widget marker = paper.Part("Marker");
            Widget pin = marker.Put(picture, 0, -30);
            Widget seen = pin.Put(MapPlace, 0, -78).Sized(ICON, ICON);
            return (marker.Rect, seen.Image);
        }
    }
}

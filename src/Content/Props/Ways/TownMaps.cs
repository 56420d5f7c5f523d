using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>
/// A map of the family's games. It is folded on a stand in the street, and covers the whole screen when it is tapped. See
/// <see cref="TownMap"/> for what it does.
/// </summary>
public static class TownMaps
{
    private const float ICON_SIZE = 62; // pixels

    // Where each game is on the map, in pixels from its middle. The order is that of Catalogue.Games, which begins with this game. A game
    // without a position here isn't on the map.
    private static readonly (float X, float Y)[] _positionsOfGames =
        [(-330, 20), (-250, -180), (-110, 90), (60, -110), (170, 160), (330, -50), (390, -200), (-400, 200), (-60, -230), (410, 130)];

    /// <summary>Adds a sign about a game that is not published yet.</summary>
    /// <returns>The part to be tapped. Give it to <see cref="AddTownMap"/>, so that a tap opens a window about the game.</returns>
    public static Piece AddSignOfGameToCome(this Piece scenery, string identifier, float x, float y)
    {
        Piece sign = scenery.AddGroup("Sign of a game to come", x, y).DrawnAsIfAtY(Street.FRONT_Y + 2);
        Piece hanging = sign.AddGroup("Yet to come").Layers(SignSoon);
        hanging.Pressed().Swings(degrees: 6).Sounds(Sounds.Tap.Wood);
        sign.BecomeDoorTo(identifier, notPublished: hanging, notInstalled: sign.AddGroup("Not installed"));
        return hanging;
    }

    /// <summary>Adds the map and its stand. Call this once the scenery has all its doors to other games.</summary>
    /// <param name="signs">Signs in the street that open a window about their game when they are tapped.</param>
    public static void AddTownMap(this Piece scenery, float x, float y, params Piece[] signs)
    {
        Piece stand = scenery.AddGroup("Map stand", x, y).DrawnAsIfAtY(y).CastsShadow(radiusX: 40, radiusY: 5).Layers(MapStand);
        stand.Put(MapFolded, 0, -164);
        stand.TouchArea(0, -150, width: 130, height: 240).Pressed().Wobbles();
        stand.AddMissingDoors(scenery);
        StreetPopUpHandler windows = scenery.AddWindowsAboutGames(signs);

        Canvas canvas = scenery.AddPivot("Map").GameObject.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 2; // behind the menus, and behind the windows about games
        canvas.GameObject.AddComponent<CanvasScaler>();

        TownMap map = canvas.GameObject.AddComponent<TownMap>();
        map.streetPopupHandler = windows;
        map.appControllerParent = scenery.Transform;
        map.openClickable = stand.Clickable;
        map.openMapSound = Sounds.Tap.Rustle;
        map.selectLocationSound = Sounds.Ui.Travel;
        map.AddPaper(new Widget(canvas.RectTransform));
        canvas.IsEnabled = false;
    }

    /// <summary>
    /// Adds a door without pictures for every game that has no door in the street. These are the running game, about which the map doesn't
    /// ask, and those that can't be played yet. The map finds out from a game's door whether the game is installed or published.
    /// </summary>
    private static void AddMissingDoors(this Piece stand, Piece scenery)
    {
        string[] gamesWithDoor = [.. scenery.Transform.GetComponentsBelow<AppNavigationController>().Select(door => door.BundleId)];
        foreach (GamesData.MinimalGameData game in Catalogue.Games.Where(game => !gamesWithDoor.Contains(game.identifier)))
        {
            Piece door = stand.AddGroup(game.name);
            Piece notPublished = door.AddGroup("Yet to come");
            Piece notInstalled = door.AddGroup("Not installed");
            door.BecomeDoorTo(game.identifier, notPublished, notInstalled);
        }
    }

    /// <summary>
    /// Makes a piece the door to a game, which leads nowhere. The door only tells the map whether the game is published: one of two parts
    /// is active, and the map opens the window that belongs to it.
    /// </summary>
    /// <param name="notPublished">The part that is active while the game is not published.</param>
    /// <param name="notInstalled">The part that is active otherwise, and also until the door has found out.</param>
    private static void BecomeDoorTo(this Piece door, string identifier, Piece notPublished, Piece notInstalled)
    {
        AppNavigationController navigation = door.Add<AppNavigationController>();
        int gameId = Catalogue.Games.First(game => game.identifier == identifier).id;
        navigation.appInfoData = App.Family;
        navigation.currentSelectedIndex = App.IndexInFamily(gameId);
        navigation.comingSoonGameObject = notPublished.Hidden().GameObject;
        navigation.goToStoreGameObject = notInstalled.GameObject;
    }

    /// <summary>Adds the component that opens a window when one of the signs is tapped.</summary>
    private static StreetPopUpHandler AddWindowsAboutGames(this Piece scenery, Piece[] signs)
    {
        Canvas canvas = scenery.AddCanvasForWindows();
        StreetPopUpHandler windows = scenery.AddGroup("Signs").Add<StreetPopUpHandler>();
        windows.canvas = canvas;
        windows.popUpWindow = GameWindows.Template;
        windows.PopupAnimation = GameWindows.Opening(scale: 0.012f);
        windows.clickables = [.. signs.Select(sign => sign.Clickable)];
        windows.sound = scenery.AddGroup("Window opens").AddSoundPlayer(Sounds.Ui.Open);
        return windows;
    }

    /// <summary>Adds the map's paper with a button for each game, the two markers, and the button that closes the map.</summary>
    private static void AddPaper(this TownMap map, Widget canvas)
    {
        canvas.AddCover("Behind the map", Palette.Dim);
        Widget paper = canvas.Put(MapOpen).Touchable();
        foreach (((float x, float y), GamesData.MinimalGameData game) in _positionsOfGames.Zip(Catalogue.Games))
            map.gameButtons.Add(paper.AddGame(game, x, y));

        (map.originMarker, map.originImage) = paper.AddMarker(MapMarkerHere);
        (map.destinationMarker, map.destinationImage) = paper.AddMarker(MapMarkerGoal);

        // A tap on the marker of the destination leads to that game's door. The map finds this button by itself.
        map.destinationMarker.GameObject.GetComponentBelow<Image>()!.TakesHits = true;
        map.destinationMarker.GameObject.AddComponent<Button>();
        map.quitButton = paper.Put(Pictures.Ui.ButtonClose, 470, -260).AsButton();
    }

    private static Button AddGame(this Widget paper, GamesData.MinimalGameData game, float x, float y)
    {
        Widget button = paper.Put(MapPlace, x, y).Named(game.name);
        if (GamePictures.IconOf(game.identifier) is { } icon) button.Put(icon).Sized(ICON_SIZE, ICON_SIZE);
        AppStatusController app = button.Add<AppStatusController>();
        app.appInfoData = App.Family;
        app.currentSelectedIndex = App.IndexInFamily(game.id);
        return button.AsButton();
    }

    /// <returns>The marker, and the image on it that shows a game's icon.</returns>
    private static (RectTransform Marker, Image Icon) AddMarker(this Widget paper, Picture picture)
    {
        Widget marker = paper.AddPart("Marker");
        Widget pin = marker.Put(picture, 0, -30);
        Widget icon = pin.Put(MapPlace, 0, -78).Sized(ICON_SIZE, ICON_SIZE);
        return (marker.Rect, icon.Image);
    }
}

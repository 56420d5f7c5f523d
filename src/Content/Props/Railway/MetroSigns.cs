using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// The signs of a metro station: the one that counts down to the next train, the map on which the child chooses where to go, and posters.
/// On the map, each station is a game of the family, some of which may not be installed. The signs are scenery, which is never saved.
/// </summary>
public static class MetroSigns
{
    private const float ICON_HEIGHT = 62; // pixels, on the sign
    private const float DOWNLOADED_ICON_HEIGHT = 77; // pixels: the height that MetroStationStatic gives to an icon that it downloads

    private const float POSTER_STEP = 2.7f; // units: how far a poster moves up into its frame, and then out of it
    private const float POSTER_SECONDS = 5; // for which each poster is shown

    // The indexes of the lines in MetroCanvas.lines.
    private const int RED_LINE = 0;
    private const int GREEN_LINE = 1;
    private const int BLUE_LINE = 2;

    private static readonly Color _destinationColor = Color.Hex(0x57b86a);

    /// <summary>
    /// Where each game of <see cref="Catalogue.Games"/> lies on the map, in the order of that list. A game without an entry here is not on
    /// the map.
    /// </summary>
    private static readonly MapStop[] _mapStops =
    [
        new(RED_LINE, -400, -190), // the game at home
        new(GREEN_LINE, -400, -15), // the one under the sea
        new(BLUE_LINE, -400, 160), // the bakery
        new(RED_LINE, -214, -190), // the castle
        new(GREEN_LINE, -160, -15), // the dinosaurs
        new(BLUE_LINE, -190, 160), // the fairies
        new(RED_LINE, -30, -57), // the hospital
        new(GREEN_LINE, 190, -30), // the racing game
        new(BLUE_LINE, 70, -190), // space
        new(RED_LINE, 240, 130), // the zoo
    ];

    private static IEnumerable<(GamesData.MinimalGameData Game, MapStop Stop)> GamesOnTheMap => Catalogue.Games.Zip(_mapStops);

    /// <summary>The number of the game that is running.</summary>
    private static int ThisGame => App.IsSea ? App.SEA_GAME_ID : App.HOME_GAME_ID;

    /// <summary>
    /// Adds the sign that hangs from the ceiling at <paramref name="x"/>, the map, and the board at <paramref name="boardX"/> that opens
    /// the map. The board is put up only when a ticket is bought.
    /// </summary>
    public static void AddMetroSign(this Backdrop scenery, float x, float boardX)
    {
        Piece sign = scenery.AddGroup("Metro sign", x, 0).Layers(Sign).FindableAs(Metros.SIGN);
        Piece gameIcon = sign.AddGameIcon();
        sign.WobblesWhenPressed(Sounds.Tap.Metal);
        Piece numberPlate = scenery.AddGroup("Station number", x + 470, 250);
        numberPlate.Put(MapFrame).ScaledToHeight(76).Tinted(Palette.Screen);

        MetroStationStatic station = sign.Add<MetroStationStatic>();
        station.timerTextMesh = sign.AddDigits("", 44, 100, size: 56);
        station.gameIconSpriteRenderer = gameIcon.Renderer;
        station.currentStationIndicator = numberPlate.AddLettering("", 0, 0, size: 40);
        station.metroBoard = scenery.AddGroup("Metro board", boardX, 604).DrawnAsIfAtY(604).CastsShadow(radiusX: 130, radiusY: 7)
            .Layers(Pictures.Station.Board).GameObject;
        station.metroCanvas = scenery.AddMetroMap();
        station.streetPopUpHandler = scenery.AddGameWindow(numberPlate);
    }

    /// <summary>Adds a frame in which posters take turns. Its pivot is the middle of its lower edge.</summary>
    public static Piece AddPosters(this Backdrop scenery, float x, float y, params Picture[] posters)
    {
        Piece frame = scenery.AddGroup("Posters", x, y).Layers(PosterBack);
        Piece window = frame.AddGroup("Window");
        window.WithMask(PosterMask);
        MetroAdvertisment turns = window.Add<MetroAdvertisment>();
        turns.advertisment = new Transform[posters.Length];
        for (int i = 0; i < posters.Length; i++)
            turns.advertisment[i] = window.Put(posters[i], 0, Board.Pixels(POSTER_STEP)).ClippedToMask().Transform;
        turns.advertisment[0].LocalY = 0; // the first one is in the frame, and the others wait below it
        turns.startPosY = -POSTER_STEP;
        turns.posOutOfScene = POSTER_STEP;
        turns.onBoardTime = POSTER_SECONDS;
        return frame.Layers(PosterFrame).WobblesWhenPressed(Sounds.Tap.Glass);
    }

    /// <summary>The metro station of a game. All games but the one under the sea use the same one.</summary>
    internal static PlaceDefinition StationOf(int game) => game == App.SEA_GAME_ID ? SeaStation.Definition : Station.Definition;

    /// <summary>
    /// Returns the station at which a ride to a game ends. This is the game's own station, unless the ride starts there: a ride back to the
    /// same platform would look as if nothing had happened.
    /// </summary>
    private static PlaceDefinition EndOfRide(int game, Place start)
    {
        PlaceDefinition itsStation = StationOf(game);
        if (itsStation.Place != start) return itsStation;
        return itsStation == SeaStation.Definition ? Station.Definition : SeaStation.Definition;
    }

    /// <summary>Adds this game's icon to the sign.</summary>
    private static Piece AddGameIcon(this Piece sign)
    {
        string thisApp = App.IsSea ? App.SEA : App.HOME;
        Piece frame = sign.AddGroup("Frame", -146, 100).Scaled(ICON_HEIGHT / DOWNLOADED_ICON_HEIGHT);
        return frame.Put(GamePictures.IconOf(thisApp)!).ScaledToHeight(DOWNLOADED_ICON_HEIGHT);
    }

    /// <summary>Adds the map, which fills the screen while it is open. It is closed at first.</summary>
    private static MetroCanvas AddMetroMap(this Backdrop scenery)
    {
        Canvas canvas = scenery.AddPivot("Metro map").GameObject.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 2;
        canvas.GameObject.AddComponent<CanvasScaler>();
        MetroCanvas map = canvas.GameObject.AddComponent<MetroCanvas>();

        var screen = new Widget(canvas.RectTransform);
        Widget behindMap = screen.AddCover("Behind the map", Palette.Dim);
        Widget paper = screen.Put(Map).Scaled(0.94f).Touchable();
        behindMap.AsButton().Clicked.AddListener(map.DisableCanvas);
        paper.AddLines(map);
        foreach ((GamesData.MinimalGameData game, MapStop stop) in GamesOnTheMap)
        {
            var line = new Widget((RectTransform)map.lines[stop.Line].markersParent.Transform);
            line.AddMarker(game, stop, scenery.Location);
        }
        paper.Put(Pictures.Ui.ButtonClose, 490, -280).AsButton().Clicked.AddListener(map.DisableCanvas);
        canvas.IsEnabled = false;
        return map;
    }

    /// <summary>Adds the three lines, the arrows, and for each line an empty part for the markers of its games.</summary>
    private static void AddLines(this Widget paper, MetroCanvas map)
    {
        // Small fingers would miss a thin line. So a wider stripe under each line takes the touches.
        Button redStripe = paper.Put(MapLineRedBed).AsButton();
        Button greenStripe = paper.Put(MapLineGreenBed).AsButton();
        Button blueStripe = paper.Put(MapLineBlueBed).AsButton();
        paper.Put(MapLineRed);
        paper.Put(MapLineGreen);
        paper.Put(MapLineBlue);
        paper.AddArrows();
        map.lines = [NewLine(redStripe), NewLine(greenStripe), NewLine(blueStripe)];

        MetroCanvas.Line NewLine(Button stripe) => new() { lineButton = stripe, markersParent = paper.AddPart("Games").GameObject };
    }

    /// <summary>
    /// Adds an arrow to the place of each other installed game, which grows and shrinks to draw attention. The marker with the game's icon
    /// is shown only once the child has chosen the game's line.
    /// </summary>
    private static void AddArrows(this Widget paper)
    {
        AppManager? apps = ManagerRunner.Find<AppManager>();
        if (apps is null) return;
        foreach ((GamesData.MinimalGameData game, MapStop stop) in GamesOnTheMap)
        {
            if (apps.IsActiveGame(game.id) || !apps.IsAppInstalled(game.id)) continue;
            Widget arrow = paper.Put(Pictures.Ui.DoorCircle, stop.X, stop.Y).Scaled(0.8f);
            arrow.Put(Pictures.Ui.DoorArrow);
            arrow.GameObject.Animate(new AnimationClip("Beckoning") { Loops = true }
                .Scale("", (0, new Vector2(0.8f)), (0.5f, new Vector2(0.9f)), (1, new Vector2(0.8f))));
        }
    }

    /// <summary>Adds the station of a game, where a touch chooses the game.</summary>
    /// <param name="start">The place in which this map hangs.</param>
    private static void AddMarker(this Widget line, GamesData.MinimalGameData game, MapStop stop, Place start)
    {
        Widget marker = line.AddPart(game.name, stop.X, stop.Y);
        marker.GameObject.IsActiveSelf = false; // until all fields of the component are set, which reads them as soon as it wakes
        Widget frame = marker.Put(MapFrame);
        MetroGameMarker component = marker.Add<MetroGameMarker>();
        component.destinationGameId = game.id;
        component.frameImage = frame.Image;
        component.checkDestinationButton = frame.AsButton();
        component.destiantionMetroRoomName = EndOfRide(game.id, start).Name;
        component.currentGameColor = Palette.Coral;
        component.destinationGameColor = _destinationColor;
        component.iconImage = frame.Put(GamePictures.IconOf(game.identifier) ?? MapFrame).Sized(70, 70).Image;
        component.lockImage = frame.Put(MapLock).Image;
        if (game.id == ThisGame) marker.Put(MapHere, 0, -36);
        marker.GameObject.IsActiveSelf = true;
    }

    /// <summary>The place of a game on the map.</summary>
    /// <param name="X">With <paramref name="Y"/>, pixels from the middle of the map.</param>
    private sealed record MapStop(int Line, float X, float Y);
}

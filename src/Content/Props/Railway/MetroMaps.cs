using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// The map on which the child chooses where the metro goes. Each station on it is a game of the family, some of which may not be installed.
/// The map is scenery, which is never saved.
/// </summary>
internal static class MetroMaps
{
    // The indexes of the lines in MetroCanvas.lines.
    private const int RED_LINE = 0;
    private const int GREEN_LINE = 1;
    private const int BLUE_LINE = 2;

    private static readonly Color _destinationColor = Color.Hex(0x57b86a);

    /// <summary>Where the games of <see cref="Catalogue.Games"/> lie on the map.</summary>
    private static readonly MapStop[] _mapStops =
    [
        new(App.HOME, RED_LINE, -400, -190),
        new(App.SEA, GREEN_LINE, -400, -15),
        new("talloway.bakery", BLUE_LINE, -400, 160),
        new("talloway.castle", RED_LINE, -214, -190),
        new("talloway.dinosaurs", GREEN_LINE, -160, -15),
        new("talloway.fairies", BLUE_LINE, -190, 160),
        new("talloway.hospital", RED_LINE, -30, -57),
        new("talloway.racing", GREEN_LINE, 190, -30),
        new("talloway.space", BLUE_LINE, 70, -190),
        new("talloway.zoo", RED_LINE, 240, 130),
    ];

    private static IEnumerable<(GamesData.MinimalGameData Game, MapStop Stop)> GamesOnTheMap =>
        Catalogue.Games.Join(_mapStops, game => game.identifier, stop => stop.Identifier, (game, stop) => (game, stop));

    /// <summary>Returns the metro station of a game. All games but the one under the sea use the same one.</summary>
    public static PlaceDefinition StationOf(int gameId) => gameId == App.SEA_GAME_ID ? SeaStation.Definition : Station.Definition;

    /// <summary>Adds the map, which fills the screen while it is open. It is closed at first.</summary>
    public static MetroCanvas AddMetroMap(this Backdrop scenery)
    {
        Canvas canvas = scenery.AddPivot("Metro map").GameObject.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 2; // behind the menus, and behind the windows about games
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

    /// <summary>
    /// Returns the station at which all rides from a station end. This is the other one of the two, whichever game the child has chosen: a
    /// ride back to the same platform would look as if nothing had happened.
    /// </summary>
    private static PlaceDefinition EndOfRide(Place start) =>
        start == SeaStation.Definition.Place ? Station.Definition : SeaStation.Definition;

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
        map.lines = new MetroCanvas.Line[3];
        map.lines[RED_LINE] = NewLine(redStripe);
        map.lines[GREEN_LINE] = NewLine(greenStripe);
        map.lines[BLUE_LINE] = NewLine(blueStripe);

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
                .Scale(AnimationClip.ITSELF, (0, new Vector2(0.8f)), (0.5f, new Vector2(0.9f)), (1, new Vector2(0.8f))));
        }
    }

    /// <summary>Adds the station of a game, where a touch chooses the game.</summary>
    /// <param name="start">The place in which this map hangs.</param>
    private static void AddMarker(this Widget line, GamesData.MinimalGameData game, MapStop stop, Place start)
    {
        Widget marker = line.AddPart(game.name, stop.X, stop.Y);
        marker.GameObject.IsActiveSelf = false; // the component reads its fields as soon as it wakes, so it has to wake last
        Widget frame = marker.Put(MapFrame);
        MetroGameMarker component = marker.Add<MetroGameMarker>();
        component.destinationGameId = game.id;
        component.frameImage = frame.Image;
        component.checkDestinationButton = frame.AsButton();
        component.destiantionMetroRoomName = EndOfRide(start).Name; // the misspelt name is saved
        component.currentGameColor = Palette.Coral;
        component.destinationGameColor = _destinationColor;
        component.iconImage = frame.Put(GamePictures.IconOf(game.identifier) ?? MapFrame).Sized(70, 70).Image;
        component.lockImage = frame.Put(MapLock).Image;
        if (game.id == App.Informations.Value.GameId) marker.Put(MapHere, 0, -36);
        marker.GameObject.IsActiveSelf = true;
    }

    /// <summary>The place of a game on the map.</summary>
    /// <param name="Identifier">Tells which game it is.</param>
    /// <param name="X">With <paramref name="Y"/>, pixels from the middle of the map.</param>
    private sealed record MapStop(string Identifier, int Line, float X, float Y);
}

using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>What hangs in a metro station: the sign that counts for the train, the map of the lines, and posters.</summary>
public static class MetroSigns
{
    private const float POSTER = 2.7f; // units that one slides by
    // Pixels; a newer icon from the host always gets the second height.
    private const float ICON = 62;
    private const float HOSTS_ICON = 77;

    private static readonly Color _goal = Color.Hex(0x57b86a);

    // Where the games lie on the map, by the catalogue's order: this one and the one under the sea have a line each.
    private static readonly (int Line, float X, float Y)[] _stops =
    [
        (0, -400, -190), (1, -400, -15), (2, -400, 160), (0, -214, -190), (1, -160, -15), (2, -190, 160), (0, -30, -57),
        (1, 190, -30), (2, 70, -190), (0, 240, 130),
    ];

    /// <summary>Adds the sign, by its nail, and the board with the small map, which stands there once a ticket was bought.</summary>
    public static void AddMetroSign(this Backdrop scenery, float x, float boardX)
    {
        string here = App.IsSea ? App.SEA : App.IDENTIFIER;
        Piece sign = scenery.Thing("Metro sign", x, 0).Layers(Sign).Marked(Metros.SIGN);
        Piece frame = sign.Thing("Frame", -146, 100).Scaled(ICON / HOSTS_ICON);
        Piece icon = frame.Put(GamePictures.IconOf(here)!).High(HOSTS_ICON);
        sign.Answers(Sounds.Tap.Metal);
        Piece plate = scenery.Thing("Station number", x + 470, 250);
        plate.Put(MapFrame).High(76).Tinted(Palette.Screen);

        MetroStationStatic station = sign.Add<MetroStationStatic>();
        station.timerTextMesh = sign.Digits("", 44, 100, 56);
        station.gameIconSpriteRenderer = icon.Renderer;
        station.currentStationIndicator = plate.Lettering("", 0, 0, 40);
        station.metroBoard = scenery.Thing("Metro board", boardX, 604).AtDepth(604).Shadow(130, 7)
            .Layers(Pictures.Station.Board).GameObject;
        station.metroCanvas = scenery.AddMetroMap();
        station.streetPopUpHandler = scenery.AddWindow(plate);
    }

    /// <summary>Adds posters that take turns in a frame, by the middle of its lower edge.</summary>
    public static Piece AddPosters(this Backdrop scenery, float x, float y, params Picture[] posters)
    {
        Piece frame = scenery.Thing("Posters", x, y).Layers(PosterBack);
        Piece window = frame.Thing("Window");
        window.MasksTo(PosterMask);
        MetroAdvertisment turns = window.Add<MetroAdvertisment>();
        turns.advertisment = [.. posters.Select(poster => window.Put(poster, 0, Board.Pixels(POSTER)).Masked().Transform)];
        turns.advertisment[0].LocalY = 0;
        turns.startPosY = -POSTER;
        turns.posOutOfScene = POSTER;
        turns.onBoardTime = 5;
        return frame.Layers(PosterFrame).Answers(Sounds.Tap.Glass);
    }

    internal static PlaceDefinition StationOf(int game) => game == App.SEA_GAME_ID ? SeaStation.Definition : Station.Definition;

    // Both stand in the street of either game. A ride that ended where it began would look like none.
    private static PlaceDefinition EndOfLine(int game, Place start) =>
        new[] { StationOf(game), Station.Definition, SeaStation.Definition }.First(station => station.Place != start);

    private static MetroCanvas AddMetroMap(this Backdrop scenery)
    {
        Canvas sheet = scenery.Joint("Metro map").GameObject.AddComponent<Canvas>();
        sheet.Mode = CanvasMode.Camera;
        sheet.SortingLayerId = SortingLayers.OVERLAY;
        sheet.SortingOrder = CanvasOrder.GAME - 2;
        sheet.GameObject.AddComponent<CanvasScaler>();
        MetroCanvas map = sheet.GameObject.AddComponent<MetroCanvas>();
        var screen = new Widget(sheet.RectTransform);
        Widget behind = screen.Cover("Behind the map", Palette.Dim);
        Widget paper = screen.Put(Map).Scaled(0.94f).Touchable();
        behind.Pressable().Clicked.AddListener(map.DisableCanvas);

        // A small finger needs more than the line itself.
        Button[] lines = [.. (new Picture[] { MapLineRedBed, MapLineGreenBed, MapLineBlueBed }).Select(bed => paper.Put(bed).Pressable())];
        foreach (Picture line in new Picture[] { MapLineRed, MapLineGreen, MapLineBlue }) paper.Put(line);
        paper.AddHints();
        map.lines = [.. lines.Select(line => new MetroCanvas.Line { lineButton = line, markersParent = paper.Part("Games").GameObject })];
        foreach ((GamesData.MinimalGameData game, (int line, float x, float y)) in Catalogue.Games.Zip(_stops))
            new Widget((RectTransform)map.lines[line].markersParent.Transform).AddMarker(game, scenery.Location, x, y);

        paper.Put(Pictures.Ui.ButtonClose, 490, -280).Pressable().Clicked.AddListener(map.DisableCanvas);
        sheet.IsEnabled = false;
        return map;
    }

    // Before its line is chosen, an arrow tells where another game lies.
    private static void AddHints(this Widget paper)
    {
        AppManager? apps = ManagerRunner.Find<AppManager>();
        foreach ((GamesData.MinimalGameData game, (_, float x, float y)) in Catalogue.Games.Zip(_stops))
        {
            if (apps is null || apps.IsActiveGame(game.id) || !apps.IsAppInstalled(game.id)) continue;
            Widget hint = paper.Put(Pictures.Ui.DoorCircle, x, y).Scaled(0.8f);
            hint.Put(Pictures.Ui.DoorArrow);
            hint.GameObject.Animate(new AnimationClip("Beckoning") { Loops = true }
                .Scale("", (0, new Vector2(0.8f)), (0.5f, new Vector2(0.9f)), (1, new Vector2(0.8f))));
        }
    }

    private static void AddMarker(this Widget line, GamesData.MinimalGameData game, Place here, float x, float y)
    {
        // Switched off, for it sets itself up as soon as it is there.
        Widget marker = line.Part(game.name, x, y);
        marker.GameObject.IsActiveSelf = false;
        Widget frame = marker.Put(MapFrame);
        MetroGameMarker stop = marker.Add<MetroGameMarker>();
        stop.destinationGameId = game.id;
        stop.frameImage = frame.Image;
        stop.checkDestinationButton = frame.Pressable();
        stop.destiantionMetroRoomName = EndOfLine(game.id, here).Name;
        stop.currentGameColor = Palette.Coral;
        stop.destinationGameColor = _goal;
        stop.iconImage = frame.Put(GamePictures.IconOf(game.identifier) ?? MapFrame).Sized(70, 70).Image;
        stop.lockImage = frame.Put(MapLock).Image;
        if (game.id == (App.IsSea ? App.SEA_GAME_ID : App.GAME_ID)) marker.Put(MapHere, 0, -36);
        marker.GameObject.IsActiveSelf = true;
    }
}

using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// The signs of a metro station: the one that counts down to the next train, and posters. They are scenery, which is never saved.
/// </summary>
public static class MetroSigns
{
    private const float ICON_HEIGHT = 62; // pixels, on the sign
    private const float DOWNLOADED_ICON_HEIGHT = 77; // pixels: the height that MetroStationStatic gives to an icon that it downloads

    private const float BOARD_Y = 604; // pixels from the top of the room: the foot of the board that opens the map

    // Each poster comes from below into the frame, and leaves it at the top.
    private const float POSTER_STEP = 2.7f; // units that a poster moves up each time
    private const float POSTER_SECONDS = 5; // for which each poster is shown

    /// <summary>
    /// Adds the sign that hangs from the ceiling, the plate with the station's number, the <see cref="MetroMaps">map</see>, and the board
    /// that opens the map. The board is put up only when a ticket is bought.
    /// </summary>
    /// <param name="x">The x of the sign.</param>
    public static void AddMetroSign(this Backdrop scenery, float x, float boardX)
    {
        Piece sign = scenery.AddGroup("Metro sign", x, 0).Layers(Sign).FindableAs(Metros.SIGN);
        Piece gameIcon = sign.AddGameIcon();
        sign.WobblesWhenPressed(Sounds.Tap.Metal);

        Piece numberPlate = scenery.AddNumberPlate(x + 470, 250);

        MetroStationStatic station = sign.Add<MetroStationStatic>();
        station.timerTextMesh = sign.AddDigits("", 44, 100, size: 56);
        station.gameIconSpriteRenderer = gameIcon.Renderer;
        station.currentStationIndicator = numberPlate.AddLettering("", 0, 0, size: 40);
        station.metroBoard = scenery.AddGroup("Metro board", boardX, BOARD_Y).DrawnAsIfAtY(BOARD_Y).CastsShadow(radiusX: 130, radiusY: 7)
            .Layers(Pictures.Station.Board).GameObject;
        station.metroCanvas = scenery.AddMetroMap();
        station.streetPopUpHandler = scenery.AddGameWindow(numberPlate); // about the game at the other end of the line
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
        turns.startPosY = -POSTER_STEP; // where a poster waits
        turns.endPosY = 0; // where it is shown
        turns.posOutOfScene = POSTER_STEP; // where it goes afterwards
        turns.onBoardTime = POSTER_SECONDS;
        return frame.Layers(PosterFrame).WobblesWhenPressed(Sounds.Tap.Glass);
    }

    /// <summary>Adds the plate on which <see cref="MetroStationStatic"/> writes the number of this station.</summary>
    private static Piece AddNumberPlate(this Backdrop scenery, float x, float y)
    {
        Piece plate = scenery.AddGroup("Station number", x, y);
        plate.Put(MapFrame).ScaledToHeight(76).Tinted(Palette.Screen);
        return plate;
    }

    /// <summary>Adds this game's icon to the sign.</summary>
    private static Piece AddGameIcon(this Piece sign)
    {
        string thisApp = App.IsSea ? App.SEA : App.HOME;

        // A downloaded icon replaces this one, and gets a fixed height. So the frame around both is scaled to the height for the sign.
        Piece frame = sign.AddGroup("Frame", -146, 100).Scaled(ICON_HEIGHT / DOWNLOADED_ICON_HEIGHT);
        return frame.Put(GamePictures.IconOf(thisApp)!).ScaledToHeight(DOWNLOADED_ICON_HEIGHT);
    }
}

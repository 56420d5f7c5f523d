using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The two windows onto the sea in the metro station at the seaside, and a horn that calls a whale to the larger one.</summary>
/// <remarks>
/// Positions are pixels: those of windows count from the upper left corner of the place, and those of animals from the middle of their
/// window.
/// </remarks>
internal static class SeaStationWindow
{
    // Of the window's glass. The smaller window is the same, scaled down.
    private const float HALF_WIDTH = 540;
    private const float HALF_HEIGHT = 200;

    private static readonly Color _night = Color.Hex(0x6f80c4);

    /// <summary>Adds a window behind which fish swim. They dart away when the glass is touched.</summary>
    public static Piece AddSeaWindow(this Backdrop scenery, float x, float y)
    {
        Piece window = scenery.AddGroup("Sea window", x, y);
        Piece sea = window.AddGroup("Sea").WithMask(SeaWindowView);
        Piece waterByDay = sea.Put(SeaWindowView);
        Switch atNight = scenery.AtNightInScenery();
        Piece waterByNight = sea.Put(SeaWindowView).Tinted(_night);
        atNight.Shows(waterByNight).Hides(waterByDay);

        Piece glass = window.TouchArea(0, 0, width: 2 * HALF_WIDTH, height: 2 * HALF_HEIGHT);
        Moment knock = glass.Pressed().Sounds(Sounds.Tap.Glass).Sounds(Sounds.Aquarium.FishDartsAway);

        // With a size of 1, an animal is as large as its picture is drawn. A unit is 100 pixels.
        (Picture Look, float X, float Y, float Size, float SecondsPerUnit)[] animals =
        [
            (Turtle, -330, 60, 1.1f, 2.2f), (FishTang, -180, -90, 0.9f, 1.1f), (FishClownfish, 40, 40, 0.85f, 0.9f),
            (FishAngelfish, 210, -60, 0.9f, 1.3f), (FishRosefish, 380, 50, 0.85f, 1),
        ];
        const float ROAMING_DISTANCE = HALF_WIDTH + 60; // a little beyond the window's edge
        const float HIGHEST_Y = -130;
        const float LOWEST_Y = 100;
        foreach ((Picture look, float startX, float startY, float size, float secondsPerUnit) in animals)
        {
            Piece swimmer = sea.AddGroup(look.Value.Name, startX, startY);
            swimmer.Put(look).Scaled(size).ClippedToMask();
            knock.Startles(swimmer.AddTours(
                sea, x: (-ROAMING_DISTANCE, ROAMING_DISTANCE), y: (HIGHEST_Y, LOWEST_Y), secondsPerUnit, turns: true));
        }
        return window;
    }

    /// <summary>
    /// Adds a smaller window behind the rails, so that a child on the escalator already sees that this station is by the sea.
    /// </summary>
    public static void AddSeaBehindTheRails(this Backdrop scenery, float x, float y)
    {
        Piece window = scenery.AddSeaWindow(x, y).Scaled(0.8f);
        window.Put(SeaWindowFrame);
        window.GetOrAdd<SortingGroup>().SortingOrder = StationRails.FAR_WALL_ORDER;
    }

    /// <summary>
    /// Adds a horn before the larger window, and the window's frame. When the horn is touched, a whale comes, sings, and swims back. The
    /// position is that of the <see cref="AddSeaWindow">window</see>.
    /// </summary>
    public static void AddWhaleCall(this Stage room, float x, float y, float hornX)
    {
        // From the middle of the window.
        const float HIDDEN_X = HALF_WIDTH + 320; // the whale is out of sight
        const float SINGING_X = -60;

        const float ARRIVAL_SECONDS = 1.6f;
        const float STAY_SECONDS = 4.5f;

        // The window itself is scenery, which is never saved. The whale is saved with its horn, and swims in an invisible window over it.
        Piece window = room.AddGroup("Whale's window", x, y).WithMask(SeaWindowView);
        Piece whale = window.AddGroup("Whale", HIDDEN_X, 76);
        whale.Put(SeaWhale).ClippedToMask();
        room.AddGroup("Window frame", x, y).Put(SeaWindowFrame); // added here, so that it is in front of the whale

        Piece stand = room.AddFurniture("Shell horn", hornX, 622, shadowRadius: 40).Layers(Pictures.ShipDeck.WheelStand);
        Piece horn = stand.AddGroup("Shell", 0, -104);
        horn.Put(ShellSpiral).Scaled(1.5f);

        Switch whaleIsHere = window.AddSwitch().Moves(whale, SINGING_X - HIDDEN_X, 0, ARRIVAL_SECONDS);
        Moment blown = horn.TouchArea(0, -30, width: 120, height: 120).Pressed();
        blown.Wobbles().Sounds(Sounds.ToyMusic.Trumpet).Puffs(Puff.Notes, 0, -70).TurnsOn(whaleIsHere);
        whaleIsHere.TurnedOn.After(ARRIVAL_SECONDS).Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Hearts, -120, -60);
        whaleIsHere.TurnsOffAfter(STAY_SECONDS);
    }
}

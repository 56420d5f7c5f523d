using static Content.Pictures.Station;

namespace Content;

/// <summary>The walls of a metro station, and the opening in them through which the rails and the train are seen.</summary>
/// <remarks>Positions are pixels from the upper left corner of the station.</remarks>
internal static class StationRails
{
    // The ends of the opening.
    public const float OPENING_LEFT_X = 750;
    public const float OPENING_RIGHT_X = 2250;

    // Where other classes place what belongs to the rails.
    public const float STOP_X = 1500; // the middle of the train when it stops
    public const float MACHINE_X = 2400; // the ticket machine

    /// <summary>The sorting order of what hangs on the far wall of the tunnel, behind the train.</summary>
    public const int FAR_WALL_ORDER = -150;

    private const int TUNNEL_ORDER = -200; // behind the train and what hangs on the far wall
    private const float TILE_WIDTH = 500; // of each picture of a wall, a floor or the rails
    private const float ARCH_WIDTH = 195; // from either end of the opening to where it has its full height

    public static void AddRails(this Backdrop scenery)
    {
        Piece tunnel = scenery.AddGroup("Tunnel");
        tunnel.GetOrAdd<SortingGroup>().SortingOrder = TUNNEL_ORDER;
        tunnel.Tile(Track, OPENING_LEFT_X, OPENING_RIGHT_X);
        tunnel.AddMouse();

        // The beam over the rails reaches from arch to arch. Whole tiles don't fit there, so the last one is placed by its right end and
        // overlaps the one before.
        scenery.Tile(TrackBeam, OPENING_LEFT_X + ARCH_WIDTH, OPENING_RIGHT_X - TILE_WIDTH);
        scenery.Put(TrackBeam, OPENING_RIGHT_X - ARCH_WIDTH - TILE_WIDTH, Board.FLOOR_Y);

        // The arches at both ends overlap the walls by a pixel, so that no gap shows.
        scenery.Put(TunnelLeft, OPENING_LEFT_X - 1, Board.FLOOR_Y);
        scenery.Put(TunnelRight, OPENING_RIGHT_X + 1, Board.FLOOR_Y);

        // The walls and floors on both sides. Those on the left begin beyond the edge of the place, so that whole tiles end at the opening.
        scenery.Tile(Wall, OPENING_LEFT_X - 2 * TILE_WIDTH, OPENING_LEFT_X);
        scenery.Tile(Floor, OPENING_LEFT_X - 2 * TILE_WIDTH, OPENING_LEFT_X);
        scenery.Tile(Wall, OPENING_RIGHT_X, scenery.Location.Width);
        scenery.Tile(Floor, OPENING_RIGHT_X, scenery.Location.Width);
        scenery.Tile(PlatformEdge, OPENING_LEFT_X, OPENING_RIGHT_X);
    }

    /// <summary>Adds a mouse that runs along the rails when they are touched. It can't be seen while a train is there.</summary>
    private static void AddMouse(this Piece tunnel)
    {
        const float RUNNING_DISTANCE = 1000;
        const float RUNNING_SECONDS = 2.4f; // there and back

        Piece rails = tunnel.AddGroup("Rails", STOP_X, Board.FLOOR_Y - 110);
        Piece mouse = rails.Put(Icons.Mouse, RUNNING_DISTANCE / 2, 60).ScaledToHeight(64);
        Moment touched = rails.TouchArea(0, 0, width: OPENING_RIGHT_X - OPENING_LEFT_X - 2 * ARCH_WIDTH, height: 200).Pressed();
        touched.Sounds(Sounds.Animal.Mouse).ShowsBriefly(mouse, RUNNING_SECONDS);
        touched.Hops(mouse, height: 0, sideways: -RUNNING_DISTANCE, RUNNING_SECONDS); // to the left and back
    }

    /// <summary>Repeats a picture along the floor line. The first begins at one x, and the last reaches at least to the other.</summary>
    private static void Tile(this Piece piece, Picture tile, float from, float to)
    {
        for (float x = from; x < to; x += TILE_WIDTH) piece.Put(tile, x, Board.FLOOR_Y);
    }
}

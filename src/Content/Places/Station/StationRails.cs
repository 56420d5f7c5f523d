using static Content.Pictures.Station;

namespace Content;

/// <summary>The walls of the station, and the opening in them through which the rails are seen.</summary>
internal static class StationRails
{
    // The ends of the opening.
    public const float LEFT = 750;
    public const float RIGHT = 2250;

    public const float STOP_X = 1500; // the middle of the train when it stops
    public const float MACHINE_X = 2400; // the ticket machine

    /// <summary>The sorting order of what hangs on the far wall of the tunnel, behind the train.</summary>
    public const int ACROSS_THE_RAILS = -150;

    private const int TUNNEL_ORDER = -200; // behind the train and what hangs on the far wall
    private const float TILE_WIDTH = 500;
    private const float ARCH_WIDTH = 195; // from either end of the opening to where it has its full height

    public static void AddRails(this Backdrop scenery)
    {
        Piece tunnel = scenery.Thing("Tunnel");
        tunnel.Own<SortingGroup>().SortingOrder = TUNNEL_ORDER;
        tunnel.Tile(Track, LEFT, RIGHT);
        tunnel.AddMouse();

        scenery.Tile(TrackBeam, LEFT + ARCH_WIDTH, RIGHT - TILE_WIDTH);
        scenery.Put(TrackBeam, RIGHT - ARCH_WIDTH - TILE_WIDTH, Board.FLOOR_LINE);
        scenery.Put(TunnelLeft, LEFT - 1, Board.FLOOR_LINE);
        scenery.Put(TunnelRight, RIGHT + 1, Board.FLOOR_LINE);

        // To the left and to the right of the opening.
        scenery.Tile(Wall, LEFT - 2 * TILE_WIDTH, LEFT);
        scenery.Tile(Floor, LEFT - 2 * TILE_WIDTH, LEFT);
        scenery.Tile(Wall, RIGHT, scenery.Location.Width);
        scenery.Tile(Floor, RIGHT, scenery.Location.Width);
        scenery.Tile(PlatformEdge, LEFT, RIGHT);
    }

    /// <summary>Adds a mouse that runs along the rails when they are touched. A train hides the rails.</summary>
    private static void AddMouse(this Piece tunnel)
    {
        Piece rails = tunnel.Thing("Rails", STOP_X, Board.FLOOR_LINE - 110);
        Piece mouse = rails.Put(Icons.Mouse, 500, 60).High(64);
        rails.TouchArea(0, 0, width: RIGHT - LEFT - 2 * ARCH_WIDTH, height: 200).Pressed().Sounds(Sounds.Animal.Mouse)
            .Flashes(mouse, seconds: 2.4f).Hops(mouse, height: 0, sideways: -1000, seconds: 2.4f);
    }

    /// <summary>Repeats a picture along the floor line, from one x to another.</summary>
    private static void Tile(this Piece piece, Picture tile, float from, float to)
    {
        for (float x = from; x < to; x += TILE_WIDTH) piece.Put(tile, x, Board.FLOOR_LINE);
    }
}

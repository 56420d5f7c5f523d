using static Content.Pictures.Station;

namespace Content;

/// <summary>The walls, and the opening in them through which one sees the rails.</summary>
internal static class StationRails
{
    /// <summary>The opening's ends, where the train stops, and where one buys a ticket.</summary>
    public const float LEFT = 750;
    public const float RIGHT = 2250;
    public const float STOP = 1500;
    public const float MACHINE = 2400;

    /// <summary>For what hangs on the tunnel's far wall: the train stops before it.</summary>
    public const int ACROSS_THE_RAILS = -150;

    // Pixels; how far from its ends the opening is at its full height.
    private const float TILE = 500;
    private const float ARCH = 195;
    private const int TUNNEL_ORDER = -200; // behind the train, which is behind the walls

    public static void AddRails(this Backdrop scenery)
    {
        Piece tunnel = scenery.Thing("Tunnel");
        tunnel.Own<SortingGroup>().SortingOrder = TUNNEL_ORDER;
        tunnel.Tile(Track, LEFT, RIGHT);
        tunnel.AddMouse();

        scenery.Tile(TrackBeam, LEFT + ARCH, RIGHT - TILE);
        scenery.Put(TrackBeam, RIGHT - ARCH - TILE, Board.FLOOR_LINE);
        scenery.Put(TunnelLeft, LEFT - 1, Board.FLOOR_LINE);
        scenery.Put(TunnelRight, RIGHT + 1, Board.FLOOR_LINE);
        foreach ((float from, float to) in new (float, float)[] { (LEFT - 2 * TILE, LEFT), (RIGHT, scenery.Location.Width) })
        {
            scenery.Tile(Wall, from, to);
            scenery.Tile(Floor, from, to);
        }
        scenery.Tile(PlatformEdge, LEFT, RIGHT);
    }

    /// <summary>While no train is there, it runs along the rails from whoever touches them.</summary>
    private static void AddMouse(this Piece tunnel)
    {
        Piece rails = tunnel.Thing("Rails", STOP, Board.FLOOR_LINE - 110);
        Piece mouse = rails.Put(Icons.Mouse, 500, 60).High(64);
        rails.TouchArea(0, 0, RIGHT - LEFT - 2 * ARCH, 200).Pressed().Sounds(Sounds.Animal.Mouse)
            .Flashes(mouse, seconds: 2.4f).Hops(mouse, height: 0, sideways: -1000, seconds: 2.4f);
    }

    private static void Tile(this Piece piece, Picture tile, float from, float to)
    {
        for (float x = from; x < to; x += TILE) piece.Put(tile, x, Board.FLOOR_LINE);
    }
}

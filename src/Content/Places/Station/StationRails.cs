using static Content.Pictures.Station;

namespace Content;

/// <summary>The walls, and the opening in them through which one sees the rails.</summary>
internal static class StationRails
{
    /// <summary>The opening's ends, where the train stops, and where one buys a ticket.</summary>
    public const float LEFT = 750, RIGHT = 2250, STOP = 1500, MACHINE = 2400;

    private const float TILE = 500, ARCH = 195; // pixels; how far from its ends the opening is at its full height
    private const int TUNNEL_ORDER = -200; // behind the train, which is behind the walls

    public static void AddRails(this Backdrop scenery)
    {
        Piece tunnel = scenery.Thing("Tunnel");
        tunnel.Own<SortingGroup>().SortingOrder = TUNNEL_ORDER;
        tunnel.Tile(Track, LEFT, RIGHT);

        scenery.Tile(TrackBeam, LEFT + ARCH, RIGHT - TILE);
        scenery.Put(TrackBeam, RIGHT - ARCH - TILE, Board.FLOOR_LINE);
        scenery.Put(TunnelLeft, LEFT - 1, Board.FLOOR_LINE);
        scenery.Put(TunnelRight, RIGHT + 1, Board.FLOOR_LINE);
        foreach ((float from, float to) in ((float, float)[])[(LEFT - 2 * TILE, LEFT), (RIGHT, scenery.Location.Width)])
        {
            scenery.Tile(Wall, from, to);
            scenery.Tile(Floor, from, to);
        }
        scenery.Tile(PlatformEdge, LEFT, RIGHT);
    }

    private static void Tile(this Piece piece, Picture tile, float from, float to)
    {
        for (float x = from; x < to; x += TILE) piece.Put(tile, x, Board.FLOOR_LINE);
    }
}

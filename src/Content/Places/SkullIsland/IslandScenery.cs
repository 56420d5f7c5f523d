using Content.Pirates;
using Content.Water;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>The beach of the skull island, the sea behind it, and the flying ship on the horizon.</summary>
internal static class IslandScenery
{
    private const float HORIZON = 384;
    private const float WATERLINE = 640;
    private const float DEEP_ENOUGH = 400;

    // The shore runs down to the right: what is let go right of these points, and above them, comes to rest on the sand below.
    private static readonly (float X, float Y)[] _slope = [(60, 566), (150, 590), (230, 626), (310, 680)];

    public static void AddIslandView(this Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 2100, sunY: 90);
        scenery.Along(Pictures.PirateBay.Sea);
        foreach (float x in new float[] { 420, 1830, 2800 }) scenery.Put(FarIsland, x, HORIZON).Scaled(0.9f);
        scenery.Put(Pictures.Harbour.FarSailboat, 2250, HORIZON);
        scenery.Thing("Waves").BeyondLamps()
            .Strip(WaterFront, WATERLINE, SkullIsland.Definition.Place.Width - SkullIsland.SHORE, left: SkullIsland.SHORE);
        scenery.Thing("Beach", SkullIsland.SHORE, Board.FLOOR_LINE).Strip(Beach, 0, SkullIsland.SHORE, left: -SkullIsland.SHORE);
        scenery.Put(Shore, SkullIsland.SHORE, Board.FLOOR_LINE);
        scenery.SnowOnGround(SkullIsland.SHORE - 150, isToTheLeft: true);
    }

    public static void AddIslandWater(this Stage room)
    {
        foreach ((float x, float y) in _slope)
            room.Ground.MakeRoom(Rect.FromCorners(room.Local(SkullIsland.SHORE + x, y), room.Local(SkullIsland.SHORE + DEEP_ENOUGH, 0)));
        room.AddOpenWater(SkullIsland.SHORE + DEEP_ENOUGH, SkullIsland.Definition.Place.Width + 200, WATERLINE + 40);
        room.AddShipAfar(3580, HORIZON);
        room.AddSingingWhale(3160, 520);
    }

    private static void AddShipAfar(this Stage room, float x, float y)
    {
        Piece ship = room.Thing("Ship afar", x, y);
        Piece look = ship.Thing("Ship").Scaled(0.2f);
        look.Put(ShipMast, 0, -184);
        look.Put(ShipSail1, 0, -618);
        look.Put(ShipRail);
        look.Put(Pictures.PirateBay.ShipCabin, -500, -186);
        look.Put(ShipHull);
        ship.Thing("To PirateBay", 0, -180).Glowing().TouchArea(0, 60, 220, 230).LeadsTo(PirateBay.Definition, PirateBay.SHIP - 300);
    }
}

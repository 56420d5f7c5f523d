using Content.Pirates;
using Content.Water;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>
/// The background of the skull island: the sky, the sea with the flying ship on the horizon, and the beach, which slopes into the sea on
/// the right.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the island.</remarks>
internal static class IslandScenery
{
    private const float HORIZON_Y = 384;
    private const float WATERLINE_Y = 640;
    private const float FLOATING_Y = WATERLINE_Y + 40; // the waterline of what floats, nearer to the viewer than the edge of the water
    private const float DEEP_WATER_X = SkullIsland.SHORE_X + 400; // from here on, things float; further left, they lie on the sand

    // The beach slopes into the sea in steps, as the picture of the shore shows. From each of these points on, the sand begins at this y.
    private static readonly (float FromShore, float Y)[] _slope = [(60, 566), (150, 590), (230, 626), (310, 680)];

    public static void AddIslandView(this Backdrop scenery)
    {
        scenery.AddSky(sunX: 2100, sunY: 90);
        scenery.AddFullWidthStrips(Pictures.PirateBay.Sea);
        float[] farIslandXs = [420, 1830, 2800];
        foreach (float x in farIslandXs) scenery.Put(FarIsland, x, HORIZON_Y).Scaled(0.9f);
        scenery.Put(Pictures.Harbour.FarSailboat, 2250, HORIZON_Y);

        float seaWidth = SkullIsland.Definition.Place.Width - SkullIsland.SHORE_X;
        scenery.AddGroup("Waves").IgnoredByLamps().AddTileStrip(WaterFront, WATERLINE_Y, seaWidth, left: SkullIsland.SHORE_X);
        scenery.AddGroup("Beach", SkullIsland.SHORE_X, Board.FLOOR_Y)
            .AddTileStrip(Beach, 0, SkullIsland.SHORE_X, left: -SkullIsland.SHORE_X);
        scenery.Put(Shore, SkullIsland.SHORE_X, Board.FLOOR_Y);
        scenery.AddSnowOnGroundEndingAt(SkullIsland.SHORE_X - 150, isToTheLeft: true); // the snow's ragged edge reaches on to the shore
    }

    public static void AddIslandWater(this Stage room)
    {
        foreach ((float fromShore, float y) in _slope) RemoveGroundAbove(room, SkullIsland.SHORE_X + fromShore, y);
        float floorRight = SkullIsland.Definition.Place.Width + Board.Pixels(Ground.EXTRA_WIDTH);
        room.AddOpenWater(DEEP_WATER_X, floorRight, FLOATING_Y);
        room.AddDistantShip(3580, HORIZON_Y);
        room.AddSingingWhale(3160, 520);
    }

    /// <summary>
    /// Takes away the ground above a y, from an x to the deep water. Things stay wherever they are let go on the ground, but where it is
    /// taken away they fall down to the sand below.
    /// </summary>
    private static void RemoveGroundAbove(Stage room, float x, float y) =>
        room.Ground.LeaveGap(Rect.FromCorners(room.ToLocalUnits(x, y), room.ToLocalUnits(DEEP_WATER_X, 0)));

    /// <summary>Adds the ship on the horizon. A touch on it leads to the pirate bay.</summary>
    private static void AddDistantShip(this Stage room, float x, float y)
    {
        Piece ship = room.AddGroup("Ship afar", x, y);
        ship.AddGroup("Ship").Scaled(0.2f).AddPicturesOfShip();

        Piece arrow = ship.AddGroup("To PirateBay", 0, -180).Glowing().TouchArea(0, 60, width: 220, height: 230);
        arrow.LeadsTo(PirateBay.Definition, PirateBay.ARRIVAL_VIEW_X);
    }
}

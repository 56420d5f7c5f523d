using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>
/// The sea of the pirate bay with its islands and clouds in the distance. The ship flies on the spot, while all of this sea moves past it
/// to the right.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the bay. What lies at a negative x is seen only while the ship flies.
/// </remarks>
internal static class BaySea
{
    private const float SORTING_Y = 200; // the sea is drawn behind all that stands further down, which is everything else in the bay
    private const float HORIZON_Y = 384;
    private const float FLIGHT_PICTURE_WIDTH = 1400; // of the two pictures that are repeated along the flight: islands, and clouds

    /// <summary>Adds the sea, which reaches as far beyond the left end of the bay as the ship flies.</summary>
    /// <returns>The sea, and the arrow on the horizon that leads to the skull island.</returns>
    public static (Piece Sea, Piece Arrow) AddBaySea(this Stage room)
    {
        float left = -PirateBay.VOYAGE;
        float right = PirateBay.Definition.Place.Width;
        float width = right - left;

        Piece sea = room.AddPivot("Sea");
        Piece far = sea.AddGroup("Far").DrawnAsIfAtY(SORTING_Y).IgnoredByLamps();
        far.AddTileStrip(Sea, Board.FLOOR_Y, width, left);
        float[] islandXs = [-1640, -700, 240, 1900];
        foreach (float x in islandXs) far.Put(FarIsland, x, HORIZON_Y).Scaled(0.9f);
        far.PutAlong(Pictures.Harbour.FarSailboat, [-1160, 620], HORIZON_Y);
        for (float x = left; x < right; x += FLIGHT_PICTURE_WIDTH) far.Put(FlightIslands, x, Board.FLOOR_Y - 40);

        Piece waves = sea.AddGroup("Waves").DrawnAsIfAtY(PirateBay.WATERLINE_Y).IgnoredByLamps();
        waves.AddTileStrip(WaterFront, PirateBay.WATERLINE_Y, width, left);
        Piece arrow = sea.AddSkullIslandAfar(2270, HORIZON_Y);
        return (sea, arrow);
    }

    /// <summary>Adds clouds along the lower edge of the view, which hide the sea while the ship flies.</summary>
    /// <param name="aloft">On while the ship flies.</param>
    public static void AddCloudBank(this Stage room, Switch aloft)
    {
        const float SPACING = FLIGHT_PICTURE_WIDTH / 6; // so close that the clouds cover each other

        Piece bank = room.AddFurniture("Cloud bank", 0, Board.HEIGHT).IgnoredByLamps();
        float left = -FLIGHT_PICTURE_WIDTH; // the first picture ends at the left edge of the bay
        for (float x = left; x < PirateBay.Definition.Place.Width; x += SPACING) bank.Put(FlightClouds, x, 40);
        aloft.Fades(bank);
    }

    /// <summary>Adds the skull island on the horizon.</summary>
    /// <returns>The arrow over the island, which leads there.</returns>
    private static Piece AddSkullIslandAfar(this Piece sea, float x, float y)
    {
        Piece island = sea.AddGroup("Skull island afar", x, y).DrawnAsIfAtY(SORTING_Y + 10); // in front of the sea
        island.Put(FarIsland).Scaled(0.8f);
        island.AddGroup("Skull rock", 0, -14).Scaled(0.2f).Layers(SkullRockBack, SkullRockFront, SkullEyesOpen);

        Piece arrow = island.AddGroup("To SkullIsland", 0, -170).Glowing().TouchArea(0, 60, width: 180, height: 230);
        arrow.LeadsTo(SkullIsland.Definition, SkullIsland.LANDING_X);
        return arrow;
    }
}

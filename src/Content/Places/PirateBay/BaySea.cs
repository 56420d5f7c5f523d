using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>The sea of the pirate bay with its far islands. All of it goes past while the ship flies.</summary>
internal static class BaySea
{
    private const float BEHIND_ALL = 200;
    private const float HORIZON = 384;
    private const float CLOUDS_EVERY = 1400;

    /// <param name="way">How far to the left more of it is needed.</param>
    /// <returns>The sea, and the arrow on the horizon that leads to the skull island.</returns>
    public static (Piece Sea, Piece WayOff) AddBaySea(this Stage room, float way)
    {
        float width = way + PirateBay.Definition.Place.Width;
        Piece sea = room.Joint("Sea");
        Piece far = sea.Thing("Far").AtDepth(BEHIND_ALL).BeyondLamps();
        far.Strip(Sea, Board.FLOOR_LINE, width, left: -way);
        foreach (float x in new float[] { -1640, -700, 240, 1900 }) far.Put(FarIsland, x, HORIZON).Scaled(0.9f);
        far.Put(Pictures.Harbour.FarSailboat, [-1160, 620], HORIZON);
        for (float x = -way; x < width - way; x += CLOUDS_EVERY) far.Put(FlightIslands, x, Board.FLOOR_LINE - 40);
        sea.Thing("Waves").AtDepth(PirateBay.WATERLINE).BeyondLamps().Strip(WaterFront, PirateBay.WATERLINE, width, left: -way);
        return (sea, sea.AddSkullIslandAfar(2270, HORIZON));
    }

    /// <summary>While the ship flies, clouds hide what it has left below.</summary>
    public static void AddCloudBank(this Stage room, Switch aloft)
    {
        Piece bank = room.Stand("Cloud bank", 0, Board.HEIGHT).BeyondLamps();
        for (float x = -CLOUDS_EVERY; x < PirateBay.Definition.Place.Width; x += CLOUDS_EVERY / 6) bank.Put(FlightClouds, x, 40);
        aloft.Fades(bank);
    }

    private static Piece AddSkullIslandAfar(this Piece sea, float x, float y)
    {
        Piece island = sea.Thing("Skull island afar", x, y).AtDepth(BEHIND_ALL + 10);
        island.Put(FarIsland).Scaled(0.8f);
        island.Thing("Skull rock", 0, -14).Scaled(0.2f).Layers(SkullRockBack, SkullRockFront, SkullEyesOpen);

        Piece arrow = island.Thing("To SkullIsland", 0, -170).Glowing().TouchArea(0, 60, 180, 230);
        arrow.LeadsTo(SkullIsland.Definition, SkullIsland.LANDING);
        return arrow;
    }
}

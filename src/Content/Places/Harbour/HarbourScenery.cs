using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The open sea on the horizon, the beach, the water beside it, and the pool house.</summary>
/// <remarks>Positions are pixels from the upper left corner of the harbour; those of parts count from the pivot of their group.</remarks>
internal static class HarbourScenery
{
    private const float HORIZON_Y = 402; // where islands and far ships stand on the water
    private const float WATER_WIDTH = Harbour.SEA_END_X - Harbour.SHORE_X;
    private const float WAVES_X = Harbour.SHORE_X + 145; // the left end of the waves, which run out on the beach

    public static void AddSeaView(this Backdrop scenery)
    {
        scenery.AddSky(sunX: 250, sunY: 66);
        scenery.AddFullWidthStrips(SeaFar);
        scenery.Put(Island, 4560, HORIZON_Y);
        scenery.AddSleepingIsland(2930, HORIZON_Y);
        scenery.PutAlong(FarSailboat, [1640, 2720, 4040], HORIZON_Y + 2);
    }

    public static void AddBeachAndWater(this Backdrop scenery)
    {
        Piece beach = scenery.AddGroup("Beach", Harbour.SHORE_X, Harbour.WATERLINE_Y);
        beach.AddTileStrip(Beach, y: 0, width: Harbour.SHORE_X, left: -Harbour.SHORE_X);

        Piece water = scenery.AddGroup("Water", Harbour.SHORE_X, Harbour.WATERLINE_Y).IgnoredByLamps();
        water.AddTileStrip(WaterBack, y: 0, WATER_WIDTH);
        water.AddTileStrip(Pictures.Harbour.SeaBed, y: Harbour.SEA_BED_Y - Harbour.WATERLINE_Y, WATER_WIDTH);
        scenery.Put(Shore, Harbour.SHORE_X, Harbour.WATERLINE_Y);
        scenery.AddSnowOnGroundEndingAt(Harbour.SHORE_X - 100, isToTheLeft: true);

        // Rain and snow end at the surface of the water.
        scenery.EndsWeatherAt(WaterBack, WAVES_X, Harbour.WATERLINE_Y);
        scenery.AddWaves();
    }

    /// <summary>Adds the crests of the waves, which drift to and fro in front of all that is in the water.</summary>
    private static void AddWaves(this Backdrop scenery)
    {
        Piece waves = scenery.AddGroup("Waves", WAVES_X, Harbour.WATERLINE_Y).DrawnAsIfAtY(Board.HEIGHT).IgnoredByLamps();
        Piece crests = waves.AddGroup("Crests").AddTileStrip(WaterFront, y: 0, WATER_WIDTH);
        crests.Put(WaterFrontEnd); // where the waves run out on the sand
        waves.Always().Alternates(there: DriftTo(36), back: DriftTo(0));

        ActionTransform DriftTo(float x) => Motions.Slide(crests, Board.Offset(x, 0), seconds: 3, EaseType.EaseInOut);
    }

    public static void AddPoolHouse(this Backdrop scenery, float x) =>
        scenery.AddGroup("Pool house", x, 602).Layers(PoolHouse).SnowCovers(PoolHouseSnow1, PoolHouseSnow2)
            .IgnoredByLamps().LitAtNight(PoolHouseLights).WobblesWhenTapped(Sounds.Door.Knock);

    /// <summary>Adds an island that is the back of a sleeping animal. At a touch it opens its eyes and squirts water.</summary>
    private static void AddSleepingIsland(this Backdrop scenery, float x, float y)
    {
        Piece island = scenery.AddGroup("Sleeping island", x, y);
        Piece back = island.AddPivot("Back");
        back.Put(Island);
        Piece face = back.Put(IslandAwake);
        Moment pressed = island.TouchArea(0, -40, width: 260, height: 100).Pressed();
        pressed.ShowsBriefly(face, seconds: 2.6f).Hops(back, height: 16, seconds: 0.8f);
        pressed.Sounds(Sounds.Water.Squirt).Sounds(Sounds.PirateBay.Yawn).Puffs(Puff.Drops, 20, -70);
    }
}

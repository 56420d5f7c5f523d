using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The open sea, the beach and the water in front of it.</summary>
internal static class HarbourScenery
{
    public static void AddSeaView(this Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 250, sunY: 66);
        scenery.Along(SeaFar);
        scenery.Put(Island, 4560, 402);
        scenery.AddSleepingIsland(2930, 402);
        scenery.Put(FarSailboat, [1640, 2720, 4040], 404);
    }

    public static void AddBeachAndWater(this Backdrop scenery)
    {
        scenery.Thing("Beach", Harbour.SHORE, Harbour.WATERLINE).Strip(Beach, 0, Harbour.SHORE, left: -Harbour.SHORE);

        const float WIDTH = Harbour.SEA_END - Harbour.SHORE;
        Piece water = scenery.Thing("Water", Harbour.SHORE, Harbour.WATERLINE).BeyondLamps();
        water.Strip(WaterBack, 0, WIDTH).Strip(Pictures.Harbour.SeaBed, Harbour.SEA_BED - Harbour.WATERLINE, WIDTH);
        scenery.Put(Shore, Harbour.SHORE, Harbour.WATERLINE);
        scenery.SnowOnGround(Harbour.SHORE - 100, isToTheLeft: true);

        const float WAVES = Harbour.SHORE + 145;
        scenery.EndsWeatherAt(WaterBack, WAVES, Harbour.WATERLINE);

        // Its crests go before all that is in the water.
        Piece waves = scenery.Thing("Waves", WAVES, Harbour.WATERLINE).AtDepth(Board.HEIGHT).BeyondLamps();
        Piece crests = waves.Thing("Crests").Strip(WaterFront, 0, WIDTH);
        crests.Put(WaterFrontEnd); // they run out on the sand
        waves.Always().Alternates(there: Drift(36), back: Drift(0));

        ActionTransform Drift(float x) => Motions.Slide(crests, Board.Offset(x, 0), seconds: 3, EaseType.EaseInOut);
    }

    public static void AddPoolHouse(this Backdrop scenery, float x) =>
        scenery.Thing("Pool house", x, 602).Layers(PoolHouse).SnowCovers(PoolHouseSnow1, PoolHouseSnow2)
            .BeyondLamps().LitAtNight(PoolHouseLights).Knocks(Sounds.Door.Knock);

    /// <summary>It is the back of something large and friendly, which wakes up when it is tickled.</summary>
    private static void AddSleepingIsland(this Backdrop scenery, float x, float y)
    {
        Piece island = scenery.Thing("Sleeping island", x, y);
        Piece back = island.Joint("Back");
        back.Put(Island);
        Piece face = back.Put(IslandAwake);
        island.TouchArea(0, -40, 260, 100).Pressed().Flashes(face, seconds: 2.6f).Hops(back, height: 16, seconds: 0.8f)
            .Sounds(Sounds.Water.Squirt).Sounds(Sounds.Bay.Yawn).Puffs(Puff.Drops, 20, -70);
    }
}

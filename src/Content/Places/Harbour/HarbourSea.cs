using Content.Games;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The sea: what swims in it and what floats on it.</summary>
internal static class HarbourSea
{
    internal const float DEEP_WATER_X = Harbour.SHORE_X + 190; // further left, people stand on the ground

    /// <summary>
    /// Converts an x of the harbour to one on the water, where the x of things counts from the left end of the deep water.
    /// </summary>
    internal static float OnWater(float x) => x - DEEP_WATER_X;

    public static Sea AddHarbourSea(this Stage room)
    {
        room.AddPlants();

        // The water reaches a little beyond the end of the harbour, and the fish keep below its surface.
        Sea sea = room.AddSea(
            left: DEEP_WATER_X, right: Harbour.SEA_END_X + 200, waterline: Harbour.WATERLINE_Y, bed: Harbour.SEA_BED_Y + 16,
            fish: (Harbour.SWIM_LEFT_X, Harbour.SWIM_RIGHT_X, Top: Harbour.WATERLINE_Y + 20, Bottom: Harbour.WATERLINE_Y + 165));

        // These float on the surface, and hint that other things float as well.
        sea.Surface.AddToy(Balls.BeachBall, OnWater(2960)).Shadowless();
        sea.Surface.AddToy(Playthings.ToySailboat, OnWater(3560)).Shadowless();
        sea.Surface.AddToy(SwimRings.Buoy, OnWater(3900)).Shadowless();
        return sea;
    }

    /// <summary>Adds plants on the sea bed, which bubble at a touch.</summary>
    private static void AddPlants(this Stage room)
    {
        (Picture Picture, float X, float Y)[] plants =
        [
            (Seaweed1, 1960, 742), (ReefViolet, 2250, 744), (Seaweed2, 2620, 742), (ReefRed, 3120, 744), (Seaweed1, 3440, 742),
            (Seaweed2, 3730, 744), (ReefViolet, 4060, 742), (Seaweed1, 4370, 744), (ReefRed, 4680, 742), (Seaweed2, 4940, 744),
        ];
        foreach ((Picture picture, float x, float y) in plants)
        {
            Piece plant = room.AddOrnament(picture, x, y).DrawnAsIfAtY(Harbour.WATERLINE_Y - 10); // behind all that is in the water
            plant.Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, 0, -60);
        }
    }
}

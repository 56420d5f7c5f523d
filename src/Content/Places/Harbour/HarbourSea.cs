using Content.Games;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The sea: what swims in it and what floats on it.</summary>
internal static class HarbourSea
{
    internal const float DEEP_ENOUGH = Harbour.SHORE + 190; // left of it one can stand

    public static Sea AddSea(this Stage room)
    {
        room.AddPlants();
        Sea sea = room.AddSea(DEEP_ENOUGH, Harbour.SEA_END + 200, Harbour.WATERLINE, Harbour.SEA_BED + 16,
            (Harbour.SWIM_LEFT, Harbour.SWIM_RIGHT, Harbour.WATERLINE + 20, Harbour.WATERLINE + 165));

        // Whoever sees these bob throws in more.
        sea.Surface.Toy(Balls.BeachBall, 2960 - DEEP_ENOUGH).Shadowless();
        sea.Surface.Toy(Playthings.ToySailboat, 3560 - DEEP_ENOUGH).Shadowless();
        sea.Surface.Toy(SwimRings.Buoy, 3900 - DEEP_ENOUGH).Shadowless();
        return sea;
    }

    private static void AddPlants(this Stage room)
    {
        (Picture Picture, float X, float Y)[] plants =
        [
            (Seaweed1, 1960, 742), (ReefViolet, 2250, 744), (Seaweed2, 2620, 742), (ReefRed, 3120, 744), (Seaweed1, 3440, 742),
            (Seaweed2, 3730, 744), (ReefViolet, 4060, 742), (Seaweed1, 4370, 744), (ReefRed, 4680, 742), (Seaweed2, 4940, 744),
        ];
        foreach ((Picture picture, float x, float y) in plants)
        {
            room.Ornament(picture, x, y).AtDepth(Harbour.WATERLINE - 10)
                .Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, 0, -60);
        }
    }
}

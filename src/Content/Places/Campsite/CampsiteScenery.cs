using static Content.Pictures.Campsite;
using static Content.Pictures.NightSky;

namespace Content;

/// <summary>The evening sky with its floating islands, and the woods and the meadow of the island on which the campsite lies.</summary>
internal static class CampsiteScenery
{
    private const float ISLAND_LEFT = 420; // further left there are only clouds

    private static readonly (float X, float Y, float Size)[] _stars =
    [
        (300, 60, 0.7f), (800, 40, 0.9f), (1000, 150, 0.5f), (1180, 90, 0.6f), (1520, 50, 0.8f), (2260, 30, 0.6f), (2520, 70, 0.8f),
        (2700, 150, 0.5f), (2900, 40, 0.6f), (3300, 80, 0.9f), (3480, 170, 0.5f), (3660, 50, 0.7f), (4060, 110, 0.6f), (4420, 60, 0.8f),
    ];

    public static void AddEvening(this Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Pictures.Campsite.Sky);
        foreach ((float x, float y, float size) in _stars) scenery.AddTwinkle(x, y, size);
        scenery.AddFarIsland(FarIsland2, 400, 270, seconds: 11);
        scenery.AddFarIsland(FarIsland2, 1500, 180, seconds: 9);
        scenery.AddFarIsland(FarIsland1, 2560, 180, seconds: 12);
        scenery.AddFarIsland(FarIsland2, 3480, 230, seconds: 10);
        scenery.AddFarIsland(FarIsland1, 4240, 200, seconds: 13);
    }

    public static void AddIsland(this Backdrop scenery)
    {
        float width = scenery.Location.Width - ISLAND_LEFT;
        scenery.AddGroup("Woods", ISLAND_LEFT, Board.FLOOR_Y).IgnoredByLamps().AddTileStrip(Woods, 0, width);
        scenery.Put(IslandEnd, ISLAND_LEFT, Board.FLOOR_Y);
        scenery.AddGroup("Meadow", ISLAND_LEFT, Board.FLOOR_Y).IgnoredByLamps().AddTileStrip(Meadow, 0, width);
        scenery.AddSnowOnGroundEndingAt(ISLAND_LEFT + 40, isToTheLeft: false);
        scenery.Put(SecretPath, Campsite.PATH_X, Board.FLOOR_Y);
    }

    private static void AddFarIsland(this Backdrop scenery, Picture look, float x, float y, float seconds) =>
        scenery.AddGroup("Far island", x, y).Layers(look).IgnoredByLamps().Drifts(0, y: 9, seconds);

    private static void AddTwinkle(this Backdrop scenery, float x, float y, float size)
    {
        Piece star = scenery.AddGroup("Star", x, y).Scaled(size).Glowing();
        Piece picture = star.Put(Twinkle1);
        star.Always().Animates(picture, secondsEach: 0.9f + size, Twinkle1, Twinkle2); // a large star twinkles more slowly
    }
}

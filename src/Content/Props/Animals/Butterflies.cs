using Content.Toys;
using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>Butterflies that flutter from flower to flower, and whirl at a touch.</summary>
public static class Butterflies
{
    private const float IN_FRONT = -4; // units: of people, too
    private const float WING_BEAT = 0.14f; // seconds

    private static readonly Asset<GameObject> _blue = Caught("Blue", ButterflyBlue1);
    private static readonly Asset<GameObject> _pink = Caught("Pink", ButterflyPink1);
    private static readonly Asset<GameObject> _yellow = Caught("Yellow", ButterflyYellow1);

    public static void AddBlueButterfly(this Stage room, params (float X, float Y)[] flowers) =>
        room.AddButterfly(_blue, [ButterflyBlue1, ButterflyBlue2], flowers);

    public static void AddPinkButterfly(this Stage room, params (float X, float Y)[] flowers) =>
        room.AddButterfly(_pink, [ButterflyPink1, ButterflyPink2], flowers);

    public static void AddYellowButterfly(this Stage room, params (float X, float Y)[] flowers) =>
        room.AddButterfly(_yellow, [ButterflyYellow1, ButterflyYellow2], flowers);

    // It rests on every other one.
    private static void AddButterfly(this Stage room, Asset<GameObject> toy, Picture[] wings, (float X, float Y)[] flowers)
    {
        Piece way = room.Thing("Butterfly's way");
        PolygonCollider2D corners = way.Add<PolygonCollider2D>();
        // Only its corners count.
        corners.IsEnabled = false;
        corners.IsTrigger = true;
        corners.Points = [.. flowers.Select(flower => way.Local(flower.X, flower.Y))];

        Piece butterfly = room.Thing("Butterfly", flowers[0].X, flowers[0].Y).AtDepth(Board.HEIGHT);
        Piece body = butterfly.Thing("Body");
        butterfly.Always().Flickers(body.Put(wings[0]), WING_BEAT, wings);
        butterfly.TouchArea(0, 0, 100, 90).Pressed().Spins(body, seconds: 0.7f).Sounds(Sounds.Animal.Wings).Puffs(Puff.Sparkles);
        butterfly.ComesAlong(toy);

        ButterflyPath path = butterfly.Add<ButterflyPath>();
        path.polygonCollider = corners;
        path.SortingOrderOffset = IN_FRONT;
        path.speedIntervals = new Vector2(0.7f, 1.6f);
        path.pauseTimeIntervals = new Vector2(1, 4);
        path.pausePositionsIndex = [.. Enumerable.Range(0, flowers.Length).Where(i => i % 2 == 0)];
    }

    private static Asset<GameObject> Caught(string colour, Picture look) =>
        CuddlyToys.Light(look, Sounds.Animal.Wings).Template($"{colour} butterfly");
}

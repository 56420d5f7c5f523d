using Content.Toys;
using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>
/// Butterflies that flutter from flower to flower, and rest on every other one. They whirl at a touch, and a finger can take them along.
/// </summary>
public static class Butterflies
{
    private const float SORTING_OFFSET = -4; // units: a butterfly is drawn as if it flew 4 units lower, and so in front of people
    private const float WING_BEAT_SECONDS = 0.14f;
    private const float SPIN_SECONDS = 0.7f;

    // The toys into which the butterflies turn when a finger takes them along.
    private static readonly Asset<GameObject> _blue = NewToy("Blue", ButterflyBlue1);
    private static readonly Asset<GameObject> _pink = NewToy("Pink", ButterflyPink1);
    private static readonly Asset<GameObject> _yellow = NewToy("Yellow", ButterflyYellow1);

    public static void AddBlueButterfly(this Stage room, params (float X, float Y)[] flowers) =>
        room.AddButterfly(_blue, [ButterflyBlue1, ButterflyBlue2], flowers);

    public static void AddPinkButterfly(this Stage room, params (float X, float Y)[] flowers) =>
        room.AddButterfly(_pink, [ButterflyPink1, ButterflyPink2], flowers);

    public static void AddYellowButterfly(this Stage room, params (float X, float Y)[] flowers) =>
        room.AddButterfly(_yellow, [ButterflyYellow1, ButterflyYellow2], flowers);

    private static void AddButterfly(this Stage room, Asset<GameObject> toy, Picture[] wings, (float X, float Y)[] flowers)
    {
        PolygonCollider2D route = room.AddRoute(flowers);

        Piece butterfly = room.AddGroup("Butterfly", flowers[0].X, flowers[0].Y).DrawnAsIfAtY(Board.HEIGHT);
        Piece body = butterfly.AddGroup("Body");
        butterfly.Always().Animates(body.Put(wings[0]), WING_BEAT_SECONDS, wings);
        butterfly.TouchArea(0, 0, width: 100, height: 90)
            .Pressed().Spins(body, seconds: SPIN_SECONDS).Sounds(Sounds.Animal.Wings).Puffs(Puff.Sparkles);
        butterfly.CanBePulledOut(toy); // with a finger that pulls at the butterfly

        ButterflyPath path = butterfly.Add<ButterflyPath>();
        path.polygonCollider = route;
        path.SortingOrderOffset = SORTING_OFFSET; // replaces the order above as soon as the butterfly moves
        path.speedIntervals = new Vector2(0.7f, 1.6f); // from 0.7 to 1.6 units a second
        path.pauseTimeIntervals = new Vector2(1, 4); // from 1 to 4 seconds
        path.pausePositionsIndex = [.. Enumerable.Range(0, flowers.Length).Where(index => index % 2 == 0)]; // every other flower
    }

    /// <summary>Adds a polygon whose corners are the flowers. It only keeps these points, and touches nothing.</summary>
    private static PolygonCollider2D AddRoute(this Stage room, (float X, float Y)[] flowers)
    {
        Piece route = room.AddGroup("Butterfly's way");
        PolygonCollider2D corners = route.Add<PolygonCollider2D>();
        corners.IsEnabled = false;
        corners.IsTrigger = true;
        corners.Points = [.. flowers.Select(flower => route.ToLocalUnits(flower.X, flower.Y))];
        return corners;
    }

    private static Asset<GameObject> NewToy(string colour, Picture look) =>
        CuddlyToys.LightAnimal(look, Sounds.Animal.Wings).Template($"{colour} butterfly");
}

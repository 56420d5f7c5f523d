namespace Framework.Custom;

/// <summary>Smooth roads, drawn by chance, for what flies or swims about and then home.</summary>
internal static class WanderingRoad
{
    // Points of a road; how often its corners are cut.
    private const int HOMING = 2;
    private const int SMOOTHINGS = 3;

    /// <param name="home">Where it begins and ends.</param>
    /// <param name="wanders">How many points lie anywhere in the box between these ranges of the world.</param>
    public static List<Vector2> Generate(Vector2 home, int wanders, Vector2 minMaxX, Vector2 minMaxY)
    {
        List<Vector2> road = [];
        List<Vector2> spare = [];
        Generate(ref road, ref spare, home, wanders, minMaxX, minMaxY);
        return road;
    }

    /// <summary>The same in a list that is kept, with a spare one, for roads that may follow each other for ever.</summary>
    public static void Generate(
        ref List<Vector2> road, ref List<Vector2> spare, Vector2 home, int wanders, Vector2 minMaxX, Vector2 minMaxY)
    {
        road.Clear();
        road.Add(home);
        for (int i = 0; i < wanders; i++) road.Add(Between(new(minMaxX.X, minMaxY.X), new(minMaxX.Y, minMaxY.Y)));
        for (int i = 0; i < HOMING; i++) road.Add(Between(home, road[^1]));
        road.Add(home);
        for (int i = 0; i < SMOOTHINGS; i++)
        {
            Chaikin(road, spare);
            (road, spare) = (spare, road);
        }
    }

    /// <summary>Gives the same way with each corner cut; its ends stay.</summary>
    public static void Chaikin(List<Vector2> points, List<Vector2> cut)
    {
        cut.Clear();
        cut.Add(points[0]);
        for (int i = 0; i < points.Count - 2; i++)
        {
            cut.Add(Vector2.Lerp(points[i], points[i + 1], 0.75f));
            cut.Add(Vector2.Lerp(points[i + 1], points[i + 2], 0.25f));
        }
        cut.Add(points[^1]);
    }

    private static Vector2 Between(Vector2 a, Vector2 b)
    {
        float x = Chance.Range(a.X, b.X);
        return new(x, Chance.Range(a.Y, b.Y));
    }
}

namespace Framework.Custom;

/// <summary>How a rope of equal links comes to rest between two points.</summary>
internal static class HangingLine
{
    private const int PASSES = 200;
    private const float SAG = 0.1f; // of a link, in the first pass; ever less

    /// <summary>The ends of all links, from the first point to the second.</summary>
    /// <param name="floor">It does not hang lower than this.</param>
    public static Vector2[] Between(Vector2 start, Vector2 end, int links, float length, float floor)
    {
        float slack = MathF.Sqrt(MathF.Max(0, MathF.Pow(links * length, 2) - Vector2.DistanceSquared(start, end)));
        Vector2[] line = [.. Enumerable.Range(0, links + 1).Select(i => Bow(start, end, i / (float)links, slack / 2))];
        for (int pass = 0; pass < PASSES; pass++)
        {
            float sag = SAG * length * (1 - pass / (float)PASSES);
            for (int i = 1; i < links; i++) line[i].Y = MathF.Max(line[i].Y - sag, floor);
            for (int i = 0; i < links; i++) Straighten(line, i, length);
        }
        return line;
    }

    private static Vector2 Bow(Vector2 start, Vector2 end, float way, float depth) =>
        Vector2.Lerp(start, end, way) - new Vector2(0, 4 * way * (1 - way) * depth);

    private static void Straighten(Vector2[] line, int link, float length)
    {
        Vector2 way = line[link + 1] - line[link];
        float now = way.Length();
        Vector2 step = now > 0 ? way * (1 - length / now) / 2 : Vector2.Zero;
        if (link > 0) line[link] += step;
        if (link + 2 < line.Length) line[link + 1] -= step;
    }
}

namespace Framework.Custom;

/// <summary>Finds the shape in which a rope of equal links hangs still between two points.</summary>
internal static class HangingLine
{
    private const int PASSES = 200; // enough for the longest rope to come to rest
    private const float FIRST_SAG = 0.1f; // how far each joint sinks in the first pass, as a share of a link's length

    /// <summary>
    /// Lays out a rope, at first as a bow. Then, in each pass, its joints sink a little, and are pulled back until all links fit again.
    /// </summary>
    /// <param name="linkLength">In units.</param>
    /// <param name="floor">The y below which the rope doesn't hang.</param>
    /// <returns>The ends of all links, from the first point to the second.</returns>
    public static Vector2[] LayOut(Vector2 start, Vector2 end, int links, float linkLength, float floor)
    {
        var line = new Vector2[links + 1];
        float length = links * linkLength;
        float slack = MathF.Sqrt(MathF.Max(0, length * length - Vector2.DistanceSquared(start, end)));
        for (int i = 0; i <= links; i++) line[i] = PointOnBow(start, end, i / (float)links, depth: slack / 2);

        for (int pass = 0; pass < PASSES; pass++)
        {
            float remaining = 1 - pass / (float)PASSES;
            float sag = FIRST_SAG * linkLength * remaining;
            for (int i = 1; i < links; i++) line[i].Y = MathF.Max(line[i].Y - sag, floor);
            for (int i = 0; i < links; i++) RestoreLength(line, i, linkLength);
        }
        return line;
    }

    /// <param name="progress">How far along the bow the point is, from 0 to 1.</param>
    /// <param name="depth">How far the bow hangs down in its middle.</param>
    private static Vector2 PointOnBow(Vector2 start, Vector2 end, float progress, float depth)
    {
        float drop = 4 * progress * (1 - progress) * depth;
        return Vector2.Lerp(start, end, progress) - new Vector2(0, drop);
    }

    /// <summary>Moves both ends of a link until it has its length again. The two ends of the rope stay where they are.</summary>
    private static void RestoreLength(Vector2[] line, int link, float linkLength)
    {
        Vector2 way = line[link + 1] - line[link];
        float currentLength = way.Length();
        if (currentLength <= 0) return;

        Vector2 step = way * (1 - linkLength / currentLength) / 2;
        bool isFirst = link == 0;
        bool isLast = link + 2 == line.Length;
        if (!isFirst) line[link] += step;
        if (!isLast) line[link + 1] -= step;
    }
}

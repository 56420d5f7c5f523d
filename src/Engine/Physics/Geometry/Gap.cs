namespace Engine;

/// <summary>The space between two convex shapes.</summary>
/// <param name="Distance">The width of the gap in units. If the shapes overlap, it is negative and tells how deep.</param>
/// <param name="Normal">The direction in which the gap is measured, from the first shape to the second, with a length of 1.</param>
internal readonly record struct Gap(float Distance, Vector2 Normal)
{
    /// <summary>Shapes that are nearer than this count as overlapping: rounding could otherwise separate what lies edge to edge.</summary>
    public const float TOLERANCE = 1e-5f;

    private const float FLAT = 1e-4f; // units by which corners of one flat side may differ in height

    public bool IsClosed => Distance <= TOLERANCE;

    public static Gap Between(in ConvexShape a, in ConvexShape b)
    {
        // Seen from any direction, two convex shapes are at most as far apart as they really are. So the direction in which they are
        // farthest apart gives the gap. If the cores overlap, this direction always stands at a right angle to an edge.
        var cores = new Gap(float.MinValue, Vector2.UnitY);
        MeasureAcrossEdges(a, b, sign: 1, ref cores);
        MeasureAcrossEdges(b, a, sign: -1, ref cores);

        // If the cores are apart, their nearest points may also be two corners. Two points have no edges at all.
        var arePoints = a.Corners.Length + b.Corners.Length == 2;
        if (cores.Distance > 0 || arePoints)
        {
            Vector2 fromA = ShortestWay(a, b);
            Vector2 fromB = ShortestWay(b, a);
            Vector2 way = fromA.LengthSquared() <= fromB.LengthSquared() ? fromA : -fromB;
            var length = way.Length();
            var isBetweenCorners = length > MathF.Max(cores.Distance, 0) + TOLERANCE;
            cores = new Gap(length, isBetweenCorners ? way / length : cores.Normal);
        }
        return cores with { Distance = cores.Distance - a.Radius - b.Radius };
    }

    /// <summary>
    /// Returns the point of <paramref name="b"/> that is nearest to <paramref name="a"/>, or deepest in it. If two flat sides face each
    /// other, this is the middle of what they have in common.
    /// </summary>
    /// <param name="normal">The direction from <paramref name="a"/> to <paramref name="b"/>.</param>
    public static Vector2 FacingPoint(in ConvexShape a, in ConvexShape b, Vector2 normal)
    {
        Vector2 origin = b.Corners[0];
        Vector2 sideways = Planar.RightOf(normal);
        var (fromA, toA) = FrontOf(a, origin, normal, sideways);
        var (fromB, toB) = FrontOf(b, origin, -normal, sideways);
        var middle = Math.Clamp((MathF.Max(fromA, fromB) + MathF.Min(toA, toB)) / 2, fromB, toB);
        return origin + sideways * middle - normal * (b.FarthestAlong(origin, -normal) + b.Radius);
    }

    /// <summary>Measures the gap at a right angle to each edge of a shape, and keeps the widest.</summary>
    /// <param name="sign">Turns the normal round (−1) if <paramref name="shape"/> is the second shape of the gap.</param>
    private static void MeasureAcrossEdges(in ConvexShape shape, in ConvexShape other, float sign, ref Gap widest)
    {
        ReadOnlySpan<Vector2> corners = shape.Corners;
        if (corners.Length == 1) return;
        for (var i = 0; i < corners.Length; i++)
        {
            var along = Vector2.Normalize(shape.NextCorner(i) - corners[i]);
            Measure(other, corners[i], Planar.RightOf(along), sign, ref widest);
            if (corners.Length == 2) Measure(other, corners[i], -along, sign, ref widest); // a line also has two ends
        }
    }

    private static void Measure(in ConvexShape other, Vector2 corner, Vector2 outwards, float sign, ref Gap widest)
    {
        var distance = -other.FarthestAlong(corner, -outwards);
        if (distance > widest.Distance) widest = new Gap(distance, outwards * sign);
    }

    /// <summary>Returns the shortest way from any corner of one core to any edge of the other.</summary>
    private static Vector2 ShortestWay(in ConvexShape fromCorners, in ConvexShape toEdges)
    {
        var shortest = new Vector2(float.PositiveInfinity);
        foreach (Vector2 corner in fromCorners.Corners)
        {
            for (var i = 0; i < toEdges.Corners.Length; i++)
            {
                Vector2 edgeStart = toEdges.Corners[i] - corner;
                Vector2 edgeEnd = toEdges.NextCorner(i) - corner;
                Vector2 way = Planar.NearestOnSegment(Vector2.Zero, edgeStart, edgeEnd);
                if (way.LengthSquared() < shortest.LengthSquared()) shortest = way;
            }
        }
        return shortest;
    }

    /// <summary>Returns how far the front of a shape, its corners that are farthest forwards, extends to either side.</summary>
    private static (float From, float To) FrontOf(in ConvexShape shape, Vector2 origin, Vector2 forwards, Vector2 sideways)
    {
        var farthest = shape.FarthestAlong(origin, forwards);
        var from = float.MaxValue;
        var to = float.MinValue;
        foreach (Vector2 corner in shape.Corners)
        {
            if (Vector2.Dot(corner - origin, forwards) < farthest - FLAT) continue;
            var place = Vector2.Dot(corner - origin, sideways);
            from = MathF.Min(from, place);
            to = MathF.Max(to, place);
        }
        return (from, to);
    }
}

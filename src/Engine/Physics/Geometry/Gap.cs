namespace Engine;

/// <summary>The space between two convex shapes.</summary>
/// <param name="Distance">The width of the gap in units. If the shapes overlap, it is negative and tells how deep.</param>
/// <param name="Normal">The direction in which the gap is measured, from the first shape to the second, with a length of 1.</param>
internal readonly record struct Gap(float Distance, Vector2 Normal)
{
    /// <summary>
    /// Shapes at most this many units apart count as overlapping: rounding could otherwise separate what lies edge to edge.
    /// </summary>
    public const float TOLERANCE = 1e-5f;

    private const float FLAT_SIDE_TOLERANCE = 1e-4f; // units by which corners of one flat side may differ in height

    public bool IsClosed => Distance <= TOLERANCE;

    /// <summary>Measures the gap between two shapes: first between their cores, and then without their round margins.</summary>
    public static Gap Between(in ConvexShape a, in ConvexShape b)
    {
        Gap cores = BetweenCores(a, b);
        return cores with { Distance = cores.Distance - a.Radius - b.Radius };
    }

    /// <summary>
    /// Returns the point of <paramref name="b"/> that is nearest to <paramref name="a"/>, or deepest in it. If two flat sides face each
    /// other, this is the middle of what they have in common.
    /// </summary>
    /// <param name="normal">The direction from <paramref name="a"/> to <paramref name="b"/>.</param>
    public static Vector2 FacingPoint(in ConvexShape a, in ConvexShape b, Vector2 normal)
    {
        // All numbers below are distances from a corner of b, either sideways or along the normal.
        Vector2 origin = b.Corners[0];
        Vector2 sideways = Planar.RightOf(normal);
        var (fromA, toA) = FrontOf(a, origin, normal, sideways);
        var (fromB, toB) = FrontOf(b, origin, -normal, sideways);
        float middle = (MathF.Max(fromA, fromB) + MathF.Min(toA, toB)) / 2;
        middle = Math.Clamp(middle, fromB, toB); // sides that are shifted against each other have their middle outside of b
        float reachTowardsA = b.FarthestAlong(origin, -normal) + b.Radius;
        return origin + sideways * middle - normal * reachTowardsA;
    }

    /// <summary>Measures the gap between two shapes without their round margins, or how deep they overlap.</summary>
    private static Gap BetweenCores(in ConvexShape a, in ConvexShape b)
    {
        // Two convex shapes that are apart always show a gap when seen along an edge of one of them (the separating axis theorem). If
        // they overlap, the shortest way out leads straight across an edge.
        var acrossEdges = new Gap(float.MinValue, Vector2.UnitY); // the normal is kept for two points at the same place
        MeasureAcrossEdges(a, b, sign: 1, ref acrossEdges);
        MeasureAcrossEdges(b, a, sign: -1, ref acrossEdges);
        bool arePoints = a.Corners.Length == 1 && b.Corners.Length == 1; // without edges, nothing was measured
        bool doOverlap = acrossEdges.Distance <= 0 && !arePoints;
        return doOverlap ? acrossEdges : BetweenSeparateCores(a, b, acrossEdges);
    }

    /// <summary>Measures the gap between cores that are apart: from a corner of one to an edge or a corner of the other.</summary>
    /// <param name="acrossEdges">The widest gap at a right angle to an edge.</param>
    private static Gap BetweenSeparateCores(in ConvexShape a, in ConvexShape b, Gap acrossEdges)
    {
        Vector2 fromA = ShortestWay(a, b);
        Vector2 fromB = ShortestWay(b, a);
        Vector2 way = fromA.LengthSquared() <= fromB.LengthSquared() ? fromA : -fromB;
        float distance = way.Length();

        // The gap between two corners is wider than any gap across an edge. If the way ends at an edge, the normal is that of the edge,
        // because the direction of a very short way is inexact.
        bool isBetweenCorners = distance > MathF.Max(acrossEdges.Distance, 0) + TOLERANCE;
        return new Gap(distance, isBetweenCorners ? way / distance : acrossEdges.Normal);
    }

    /// <summary>Measures the gap at a right angle to each edge of a shape, and keeps the widest.</summary>
    /// <param name="sign">Turns the normal round (−1) if <paramref name="shape"/> is the second shape of the gap.</param>
    private static void MeasureAcrossEdges(in ConvexShape shape, in ConvexShape other, float sign, ref Gap widest)
    {
        ReadOnlySpan<Vector2> corners = shape.Corners;
        if (corners.Length == 1) return;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 along = Vector2.Normalize(shape.NextCorner(i) - corners[i]);
            Measure(other, corners[i], Planar.RightOf(along), sign, ref widest);
            if (corners.Length == 2) Measure(other, corners[i], -along, sign, ref widest); // a line also has two ends
        }
    }

    /// <summary>Measures how far the other shape is from a corner in one direction, and keeps the gap if it is the widest.</summary>
    private static void Measure(in ConvexShape other, Vector2 corner, Vector2 outwards, float sign, ref Gap widest)
    {
        float distance = -other.FarthestAlong(corner, -outwards);
        if (distance > widest.Distance) widest = new Gap(distance, outwards * sign);
    }

    /// <summary>Returns the shortest way from any corner of one core to any edge of the other.</summary>
    private static Vector2 ShortestWay(in ConvexShape fromCorners, in ConvexShape toEdges)
    {
        var shortest = new Vector2(float.PositiveInfinity);
        foreach (Vector2 corner in fromCorners.Corners)
        {
            for (int i = 0; i < toEdges.Corners.Length; i++)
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
        float farthest = shape.FarthestAlong(origin, forwards);
        float from = float.MaxValue;
        float to = float.MinValue;
        foreach (Vector2 corner in shape.Corners)
        {
            bool isInFront = Vector2.Dot(corner - origin, forwards) >= farthest - FLAT_SIDE_TOLERANCE;
            if (!isInFront) continue;
            float sidewaysOffset = Vector2.Dot(corner - origin, sideways);
            from = MathF.Min(from, sidewaysOffset);
            to = MathF.Max(to, sidewaysOffset);
        }
        return (from, to);
    }
}

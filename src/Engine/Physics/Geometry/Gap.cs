namespace Engine;

/// <summary>The space between two shapes: negative if they overlap. The normal leads from the first to the second.</summary>
internal readonly record struct Gap(float Distance, Vector2 Normal)
{
    /// <summary>Shapes nearer than this count as overlapping, so that rounding can't part what lies edge to edge.</summary>
    public const float TOLERANCE = 1e-5f;

    private const float FLAT = 1e-4f;

    public bool IsClosed => Distance <= TOLERANCE;

    public static Gap Between(in ConvexShape a, in ConvexShape b)
    {
        var cores = new Gap(float.MinValue, Vector2.UnitY);
        WidenAcrossEdges(a, b, 1, ref cores);
        WidenAcrossEdges(b, a, -1, ref cores);

        // Apart, the nearest points may be two corners, and no edge's normal leads from one to the other.
        if (cores.Distance > 0 || a.Corners.Length + b.Corners.Length == 2)
        {
            Vector2 fromA = ShortestWay(a, b);
            Vector2 fromB = ShortestWay(b, a);
            Vector2 way = fromA.LengthSquared() <= fromB.LengthSquared() ? fromA : -fromB;
            var length = way.Length();
            cores = new Gap(length, length > MathF.Max(cores.Distance, 0) + TOLERANCE ? way / length : cores.Normal);
        }
        return cores with { Distance = cores.Distance - a.Radius - b.Radius };
    }

    /// <summary>The point of <paramref name="b"/> that faces <paramref name="a"/>; of flat sides, their common middle.</summary>
    public static Vector2 FacingPoint(in ConvexShape a, in ConvexShape b, Vector2 normal)
    {
        Vector2 origin = b.Corners[0];
        Vector2 sideways = Planar.RightOf(normal);
        var (fromA, toA) = FrontOf(a, origin, normal, sideways);
        var (fromB, toB) = FrontOf(b, origin, -normal, sideways);
        var middle = Math.Clamp((MathF.Max(fromA, fromB) + MathF.Min(toA, toB)) / 2, fromB, toB);
        return origin + sideways * middle - normal * (b.FarthestAlong(origin, -normal) + b.Radius);
    }

    private static void WidenAcrossEdges(in ConvexShape shape, in ConvexShape other, float sign, ref Gap widest)
    {
        ReadOnlySpan<Vector2> corners = shape.Corners;
        if (corners.Length == 1) return;
        for (var i = 0; i < corners.Length; i++)
        {
            var along = Vector2.Normalize(shape.NextCorner(i) - corners[i]);
            Widen(other, corners[i], Planar.RightOf(along), sign, ref widest);
            if (corners.Length == 2) Widen(other, corners[i], -along, sign, ref widest); // a line also has two ends
        }
    }

    private static void Widen(in ConvexShape other, Vector2 corner, Vector2 outwards, float sign, ref Gap widest)
    {
        var distance = -other.FarthestAlong(corner, -outwards);
        if (distance > widest.Distance) widest = new Gap(distance, outwards * sign);
    }

    private static Vector2 ShortestWay(in ConvexShape fromCorners, in ConvexShape toEdges)
    {
        var shortest = new Vector2(float.PositiveInfinity);
        foreach (Vector2 corner in fromCorners.Corners)
        {
            for (var i = 0; i < toEdges.Corners.Length; i++)
            {
                Vector2 way = Planar.NearestOnSegment(Vector2.Zero, toEdges.Corners[i] - corner, toEdges.NextCorner(i) - corner);
                if (way.LengthSquared() < shortest.LengthSquared()) shortest = way;
            }
        }
        return shortest;
    }

    /// <summary>The sideways span of the corners that reach farthest forwards.</summary>
    private static (float From, float To) FrontOf(in ConvexShape shape, Vector2 origin, Vector2 forwards, Vector2 sideways)
    {
        var reach = shape.FarthestAlong(origin, forwards);
        var (from, to) = (float.MaxValue, float.MinValue);
        foreach (Vector2 corner in shape.Corners)
        {
            if (Vector2.Dot(corner - origin, forwards) < reach - FLAT) continue;
            var place = Vector2.Dot(corner - origin, sideways);
            from = MathF.Min(from, place);
            to = MathF.Max(to, place);
        }
        return (from, to);
    }
}

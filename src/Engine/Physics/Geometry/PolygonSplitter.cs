namespace Engine;

/// <summary>Cuts any polygon into few convex ones of at most eight corners.</summary>
internal static class PolygonSplitter
{
    public static List<Vector2[]> Split(ReadOnlySpan<Vector2> outline)
    {
        List<Vector2> ring = [.. outline];
        if (Planar.DoubleArea(outline) < 0) ring.Reverse();
        var parts = Triangulate(ring);
        for (var i = 0; i < parts.Count; i++)
        {
            for (var j = i + 1; j < parts.Count; j++)
            {
                if (Join(parts[i], parts[j]) is not { } joined) continue;
                parts[i] = joined;
                parts.RemoveAt(j);
                j = i;
            }
        }
        return parts;
    }

    private static List<Vector2[]> Triangulate(List<Vector2> ring)
    {
        var triangles = new List<Vector2[]>();
        while (ring.Count >= 3)
        {
            var tip = NextTip(ring);
            Vector2[] triangle = TriangleAt(ring, tip);
            if (Planar.DoubleArea(triangle) > 0) triangles.Add(triangle);
            ring.RemoveAt(tip);
        }
        return triangles;
    }

    /// <summary>A corner that can be cut off. An outline that crosses itself may have none; any will do then.</summary>
    private static int NextTip(List<Vector2> ring)
    {
        for (var i = 0; i < ring.Count; i++)
        {
            Vector2[] triangle = TriangleAt(ring, i);
            var area = Planar.DoubleArea(triangle);
            if (area == 0 || (area > 0 && !ring.Exists(point => Intrudes(point, triangle)))) return i;
        }
        return 0;
    }

    private static Vector2[] TriangleAt(IReadOnlyList<Vector2> ring, int tip) =>
        [ring[(tip + ring.Count - 1) % ring.Count], ring[tip], ring[(tip + 1) % ring.Count]];

    private static bool Intrudes(Vector2 point, Vector2[] triangle) =>
        !triangle.Contains(point)
        && Planar.DoubleArea([triangle[0], triangle[1], point]) >= 0
        && Planar.DoubleArea([triangle[1], triangle[2], point]) >= 0
        && Planar.DoubleArea([triangle[2], triangle[0], point]) >= 0;

    /// <summary>The two as one polygon, if they share an edge and it stays convex and small enough.</summary>
    private static Vector2[]? Join(Vector2[] a, Vector2[] b)
    {
        if (a.Length + b.Length - 2 > ConvexShape.MAX_CORNERS) return null;
        for (var i = 0; i < a.Length; i++)
        {
            var j = Array.IndexOf(b, a[(i + 1) % a.Length]);
            if (j < 0 || b[(j + 1) % b.Length] != a[i]) continue;
            Vector2[] joined = [.. AllBut(a, i), .. AllBut(b, j)];
            return joined.Index().All(corner => Planar.DoubleArea(TriangleAt(joined, corner.Index)) >= 0) ? joined : null;
        }
        return null;
    }

    private static Vector2[] AllBut(Vector2[] ring, int corner) => [.. ring[(corner + 1)..], .. ring[..corner]];
}

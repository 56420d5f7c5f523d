namespace Engine;

/// <summary>
/// Cuts a polygon of any form into few convex parts, each with at most <see cref="ConvexShape.MAX_CORNERS"/> corners. The polygon is
/// first cut into triangles, and these are then joined as far as possible.
/// </summary>
internal static class PolygonSplitter
{
    public static List<Vector2[]> Split(ReadOnlySpan<Vector2> outline)
    {
        List<Vector2> corners = [.. outline];
        if (Planar.DoubleArea(outline) < 0) corners.Reverse(); // all else here expects counter-clockwise outlines
        List<Vector2[]> parts = Triangulate(corners);
        for (var i = 0; i < parts.Count; i++)
        {
            for (var j = i + 1; j < parts.Count; j++)
            {
                if (Join(parts[i], parts[j]) is not { } joined) continue;
                parts[i] = joined;
                parts.RemoveAt(j);
                j = i; // the larger part may now fit to others that were tried before
            }
        }
        return parts;
    }

    /// <summary>Cuts off one corner after the other until nothing is left of the polygon.</summary>
    private static List<Vector2[]> Triangulate(List<Vector2> corners)
    {
        var triangles = new List<Vector2[]>();
        while (corners.Count >= 3)
        {
            var index = FindCornerToCut(corners);
            Vector2[] triangle = TriangleAt(corners, index);
            if (Planar.DoubleArea(triangle) > 0) triangles.Add(triangle);
            corners.RemoveAt(index);
        }
        return triangles;
    }

    /// <summary>
    /// Returns the index of a corner that points outwards and whose triangle contains no other corner. An outline that crosses itself
    /// may have no such corner; the first one is cut off then.
    /// </summary>
    private static int FindCornerToCut(List<Vector2> corners)
    {
        for (var i = 0; i < corners.Count; i++)
        {
            Vector2[] triangle = TriangleAt(corners, i);
            var area = Planar.DoubleArea(triangle);
            var isStraight = area == 0;
            var pointsOutwards = area > 0;
            if (isStraight || (pointsOutwards && !corners.Exists(corner => LiesInside(corner, triangle)))) return i;
        }
        return 0;
    }

    /// <summary>Returns the triangle that a corner forms with its two neighbours.</summary>
    private static Vector2[] TriangleAt(IReadOnlyList<Vector2> corners, int index) =>
        [corners[(index + corners.Count - 1) % corners.Count], corners[index], corners[(index + 1) % corners.Count]];

    private static bool LiesInside(Vector2 point, Vector2[] triangle) =>
        !triangle.Contains(point)
        && Planar.DoubleArea([triangle[0], triangle[1], point]) >= 0
        && Planar.DoubleArea([triangle[1], triangle[2], point]) >= 0
        && Planar.DoubleArea([triangle[2], triangle[0], point]) >= 0;

    /// <summary>Returns two parts as one, or null if they share no edge, or if the result is not convex or has too many corners.</summary>
    private static Vector2[]? Join(Vector2[] a, Vector2[] b)
    {
        if (a.Length + b.Length - 2 > ConvexShape.MAX_CORNERS) return null;
        for (var i = 0; i < a.Length; i++)
        {
            // A shared edge runs from a[i] to the next corner in one part, and the other way round in the other part.
            var j = Array.IndexOf(b, a[(i + 1) % a.Length]);
            if (j < 0 || b[(j + 1) % b.Length] != a[i]) continue;
            Vector2[] joined = [.. AllBut(a, i), .. AllBut(b, j)];
            return IsConvex(joined) ? joined : null;
        }
        return null;
    }

    private static bool IsConvex(Vector2[] corners)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            if (Planar.DoubleArea(TriangleAt(corners, i)) < 0) return false;
        }
        return true;
    }

    /// <summary>Returns all corners except one, beginning with the one after it.</summary>
    private static Vector2[] AllBut(Vector2[] corners, int index) => [.. corners[(index + 1)..], .. corners[..index]];
}

namespace Framework.Utility;

/// <summary>
/// Splits a polygon into triangles. It cuts off one corner after the other. A corner can be cut off if it points outwards, and no other
/// corner lies inside the triangle that it forms with its neighbours. Such a triangle is called an ear.
/// </summary>
/// <param name="points">The corners in their order, clockwise or counter-clockwise.</param>
public class Triangulator(Vector2[] points)
{
    private readonly Vector2[] m_points = [.. points];

    /// <summary>Splits the polygon.</summary>
    /// <returns>
    /// The indexes of the corners, three for each triangle. If the outline crosses itself, some triangles may be missing.
    /// </returns>
    public int[] Triangulate()
    {
        List<int> corners = ListCornersCounterClockwise();
        List<int> triangles = [];
        int tip = 0; // the corner to try next, as an index in the list of those that are left
        int triesLeft = corners.Count; // until the next ear is found
        while (corners.Count > 2)
        {
            if (triesLeft-- == 0) return [.. triangles];

            int before = (tip + corners.Count - 1) % corners.Count;
            int after = (tip + 1) % corners.Count;
            int[] ear = [corners[before], corners[tip], corners[after]];
            if (IsEar(ear, corners))
            {
                triangles.AddRange(ear);
                corners.RemoveAt(tip);
                triesLeft = corners.Count;
            }
            tip = (tip + 1) % corners.Count;
        }
        triangles.Reverse(); // makes the corners of each triangle clockwise; the last triangle becomes the first
        return [.. triangles];
    }

    /// <summary>Lists the indexes of all corners counter-clockwise.</summary>
    private List<int> ListCornersCounterClockwise()
    {
        List<int> corners = [.. Enumerable.Range(0, m_points.Length)];
        float twiceTheArea = corners.Sum(i => Vector2.Cross(m_points[i], m_points[(i + 1) % m_points.Length]));
        if (twiceTheArea <= 0) corners.Reverse();
        return corners;
    }

    /// <param name="ear">A corner with its neighbours: the one before it, itself, and the one after it.</param>
    /// <param name="corners">All corners that are left.</param>
    private bool IsEar(int[] ear, List<int> corners)
    {
        Vector2 a = m_points[ear[0]];
        Vector2 b = m_points[ear[1]];
        Vector2 c = m_points[ear[2]];
        return LeftTurn(a, b, c) > 0 && !corners.Except(ear).Any(other => IsInside(m_points[other]));

        bool IsInside(Vector2 point) => LeftTurn(a, b, point) >= 0 && LeftTurn(b, c, point) >= 0 && LeftTurn(c, a, point) >= 0;
    }

    /// <summary>Returns a number above 0 if a point lies to the left of a line, and below 0 if it lies to the right.</summary>
    private static float LeftTurn(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from);
}

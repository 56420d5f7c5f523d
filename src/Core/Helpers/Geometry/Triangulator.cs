namespace Framework.Utility;

/// <summary>Splits a simple polygon into triangles by clipping its ears.</summary>
public class Triangulator(Vector2[] points)
{
    private readonly Vector2[] m_points = [.. points];

    /// <summary>Three indexes a triangle. Of a polygon that crosses itself, as many as could be found.</summary>
    public int[] Triangulate()
    {
        List<int> corners = CornersCounterClockwise();
        List<int> triangles = [];
        int tip = corners.Count - 1;
        int triesLeft = 2 * corners.Count;
        while (corners.Count > 2)
        {
            if (triesLeft-- == 0) return [.. triangles];

            int before = tip < corners.Count ? tip : 0;
            tip = (before + 1) % corners.Count;
            int[] ear = [corners[before], corners[tip], corners[(tip + 1) % corners.Count]];
            if (!IsEar(ear, corners)) continue;

            triangles.AddRange(ear);
            corners.RemoveAt(tip);
            triesLeft = 2 * corners.Count;
        }
        triangles.Reverse();
        return [.. triangles];
    }

    private List<int> CornersCounterClockwise()
    {
        List<int> corners = [.. Enumerable.Range(0, m_points.Length)];
        float twiceTheArea = corners.Sum(i => Vector2.Cross(m_points[i], m_points[(i + 1) % m_points.Length]));
        if (twiceTheArea <= 0) corners.Reverse();
        return corners;
    }

    private bool IsEar(int[] ear, List<int> corners)
    {
        Vector2 a = m_points[ear[0]];
        Vector2 b = m_points[ear[1]];
        Vector2 c = m_points[ear[2]];
        return LeftTurn(a, b, c) > 0 && !corners.Except(ear).Any(other => IsInside(m_points[other]));

        bool IsInside(Vector2 point) => LeftTurn(a, b, point) >= 0 && LeftTurn(b, c, point) >= 0 && LeftTurn(c, a, point) >= 0;
    }

    /// <summary>Above 0 if the point lies to the left of the line.</summary>
    private static float LeftTurn(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from);
}

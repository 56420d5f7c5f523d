namespace Framework.Utility;

/// <summary>Splits a simple polygon into triangles by clipping its ears.</summary>
public class Triangulator(Vector2[] points)
{
    private readonly Vector2[] m_points = [.. points];

    /// <summary>Three indexes a triangle. Of a polygon that crosses itself, as many as could be found.</summary>
    public int[] Triangulate()
    {
        List<int> corners = [.. Enumerable.Range(0, m_points.Length)], triangles = [];
        if (corners.Sum(i => Cross(m_points[i], m_points[(i + 1) % m_points.Length])) <= 0) corners.Reverse();

        for (int tip = corners.Count - 1, tries = 2 * corners.Count; corners.Count > 2; tries--)
        {
            if (tries <= 0) return [.. triangles];
            int before = tip < corners.Count ? tip : 0;
            tip = (before + 1) % corners.Count;
            int[] ear = [corners[before], corners[tip], corners[(tip + 1) % corners.Count]];
            if (!IsEar(ear, corners)) continue;
            triangles.AddRange(ear);
            corners.RemoveAt(tip);
            tries = 2 * corners.Count + 1;
        }
        triangles.Reverse();
        return [.. triangles];
    }

    private bool IsEar(int[] ear, List<int> corners)
    {
        Vector2 a = m_points[ear[0]], b = m_points[ear[1]], c = m_points[ear[2]];
        bool IsInside(Vector2 p) => Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0 && Cross(b - a, p - a) >= 0;

        return Cross(b - a, c - a) > 0 && !corners.Except(ear).Any(other => IsInside(m_points[other]));
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}

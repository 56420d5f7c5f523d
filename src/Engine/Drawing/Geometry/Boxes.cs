namespace Engine;

/// <summary>Makes the bounds that renderers tell.</summary>
internal static class Boxes
{
    /// <summary>Around no points it is an empty box at the origin.</summary>
    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return Bounds.FromCorners(min, max);
    }
}

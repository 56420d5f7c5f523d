namespace Engine;

/// <summary>A box along the axes, given by its middle and its size.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Center = Center;
    public Vector3 Size = Size;

    public readonly Vector3 Extents => Size / 2;
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    public static Bounds FromCorners(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    /// <summary>The smallest box around the points; around none, an empty one at the origin.</summary>
    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        Vector3 min = points[0];
        Vector3 max = points[0];
        foreach (Vector3 point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }
        return FromCorners(min, max);
    }

    /// <summary>The smallest box around this one and the point.</summary>
    public readonly Bounds Including(Vector3 point) => FromCorners(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>The smallest box around both.</summary>
    public readonly Bounds Including(Bounds other) => FromCorners(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Whether the point lies inside or on an edge, seen from the front.</summary>
    public readonly bool Contains(Vector2 point) =>
        Vector2.LessThanOrEqualAll(Min.XY(), point) && Vector2.LessThanOrEqualAll(point, Max.XY());

    /// <summary>Whether the two touch or overlap, seen from the front.</summary>
    public readonly bool Overlaps(Bounds other) =>
        Vector2.LessThanOrEqualAll(Min.XY(), other.Max.XY()) && Vector2.LessThanOrEqualAll(other.Min.XY(), Max.XY());

    /// <summary>The smallest box along the axes around this one after it was moved, turned and scaled.</summary>
    public readonly Bounds Transformed(in Matrix4x4 matrix) => new(
        Vector3.Transform(Center, matrix),
        Vector3.Abs(matrix.X.AsVector3() * Size.X) + Vector3.Abs(matrix.Y.AsVector3() * Size.Y) +
        Vector3.Abs(matrix.Z.AsVector3() * Size.Z));
}

namespace Engine;

/// <summary>A box whose edges are parallel to the axes, such as the one around everything that a renderer draws.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Center = Center;
    public Vector3 Size = Size;

    /// <summary>Half the size: how far the box reaches from its center.</summary>
    public readonly Vector3 Extents => Size / 2;

    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    public static Bounds FromCorners(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    /// <summary>Returns the smallest box that contains all points. Without any points, it is an empty box at the origin.</summary>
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

    /// <summary>Returns the smallest box that contains this one and a point.</summary>
    public readonly Bounds Including(Vector3 point) => FromCorners(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>Returns the smallest box that contains this one and another.</summary>
    public readonly Bounds Including(Bounds other) => FromCorners(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Whether a point lies inside the box or on its edge. The depth (z) doesn't matter.</summary>
    public readonly bool Contains(Vector2 point) =>
        Vector2.LessThanOrEqualAll(Min.XY(), point) && Vector2.LessThanOrEqualAll(point, Max.XY());

    /// <summary>Whether two boxes overlap or touch. Their depth (z) doesn't matter.</summary>
    public readonly bool Overlaps(Bounds other) =>
        Vector2.LessThanOrEqualAll(Min.XY(), other.Max.XY()) && Vector2.LessThanOrEqualAll(other.Min.XY(), Max.XY());

    /// <summary>Returns the smallest box that contains this one after a matrix has moved, turned and scaled it.</summary>
    public readonly Bounds Transformed(in Matrix4x4 matrix)
    {
        // The three edges of this box after that. Along each axis, the new box is as long as they are together.
        Vector3 edgeX = matrix.X.AsVector3() * Size.X;
        Vector3 edgeY = matrix.Y.AsVector3() * Size.Y;
        Vector3 edgeZ = matrix.Z.AsVector3() * Size.Z;
        return new Bounds(Vector3.Transform(Center, matrix), Vector3.Abs(edgeX) + Vector3.Abs(edgeY) + Vector3.Abs(edgeZ));
    }
}

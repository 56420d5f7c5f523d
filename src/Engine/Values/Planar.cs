namespace Engine;

/// <summary>Calculations in two dimensions, for physics and particles.</summary>
internal static class Planar
{
    /// <summary>
    /// Returns the direction after a quarter turn clockwise. For an edge of an outline whose corners run counter-clockwise, this points
    /// outwards.
    /// </summary>
    public static Vector2 RightOf(Vector2 direction) => new(direction.Y, -direction.X);

    /// <summary>Returns the vector with the length 1, or the fallback if the vector is too short to have a direction.</summary>
    public static Vector2 NormalizeOr(Vector2 vector, Vector2 fallback)
    {
        const float MIN_LENGTH = 1e-12f; // what is shorter consists only of rounding errors
        float length = vector.Length();
        return length > MIN_LENGTH ? vector / length : fallback;
    }

    /// <summary>Returns the point of a line between two ends that is nearest to another point.</summary>
    public static Vector2 NearestOnSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        Vector2 edge = to - from;
        float squaredLength = edge.LengthSquared();
        float projection = Vector2.Dot(point - from, edge); // grows from 0 beside "from" to the squared length beside "to"
        if (projection <= 0) return from;
        return projection >= squaredLength ? to : from + edge * (projection / squaredLength);
    }

    /// <summary>Returns twice the area of an outline. It is negative if the corners run clockwise.</summary>
    public static float DoubleArea(ReadOnlySpan<Vector2> outline)
    {
        float sum = 0;
        for (int i = 2; i < outline.Length; i++) sum += Vector2.Cross(outline[i - 1] - outline[0], outline[i] - outline[0]);
        return sum;
    }

    /// <summary>Returns the matrix that turns points of a transform's own space into points of the world, both without depth.</summary>
    public static Matrix3x2 ToWorld(Transform transform) => Flatten(transform.LocalToWorld);

    /// <summary>Returns the part of a matrix that is about x and y. M41 and M42 are the offset.</summary>
    public static Matrix3x2 Flatten(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    /// <summary>
    /// Returns by how much a matrix stretches things along their own x and y axes. Mirrored axes don't have a negative scale here.
    /// </summary>
    public static Vector2 GetScale(in Matrix3x2 m) => new(new Vector2(m.M11, m.M12).Length(), new Vector2(m.M21, m.M22).Length());
}

namespace Engine;

/// <summary>Arithmetic of the plane that physics and particles live in.</summary>
internal static class Planar
{
    /// <summary>A quarter turn clockwise: of a counter-clockwise outline's edge, the way out.</summary>
    public static Vector2 RightOf(Vector2 direction) => new(direction.Y, -direction.X);

    public static Vector2 NormalizeOr(Vector2 vector, Vector2 fallback)
    {
        var length = vector.Length();
        return length > 1e-12f ? vector / length : fallback;
    }

    public static Vector2 NearestOnSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        Vector2 edge = to - from;
        var along = Vector2.Dot(point - from, edge);
        if (along <= 0) return from;
        return along >= edge.LengthSquared() ? to : from + edge * (along / edge.LengthSquared());
    }

    /// <summary>Twice the outline's area; negative if it runs clockwise.</summary>
    public static float DoubleArea(ReadOnlySpan<Vector2> outline)
    {
        var sum = 0f;
        for (var i = 2; i < outline.Length; i++) sum += Vector2.Cross(outline[i - 1] - outline[0], outline[i] - outline[0]);
        return sum;
    }

    /// <summary>From the transform's own plane to the world's, as seen along z.</summary>
    public static Matrix3x2 ToWorld(Transform transform) => Flatten(transform.LocalToWorld);

    /// <summary>What the matrix does to x and y.</summary>
    public static Matrix3x2 Flatten(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    /// <summary>How long the x and y axes become.</summary>
    public static Vector2 GetScale(in Matrix3x2 m) => new(new Vector2(m.M11, m.M12).Length(), new Vector2(m.M21, m.M22).Length());
}

namespace Engine;

/// <summary>What a flat world keeps asking of vectors.</summary>
public static class Vectors
{
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);

    public static Vector3 WithZ(this Vector2 v, float z) => new(v, z);

    public static Vector3 WithZ(this Vector3 v, float z) => v with { Z = z };

    /// <summary>Where it points, in degrees counter-clockwise from the right: from −180 to 180.</summary>
    public static float Heading(this Vector2 v) => MathF.Atan2(v.Y, v.X) * Maths.DEGREES_PER_RADIAN;

    /// <summary>The direction that lies so many radians counter-clockwise from the right.</summary>
    public static Vector2 Direction(float radians)
    {
        (float sin, float cos) = MathF.SinCos(radians);
        return new Vector2(cos, sin);
    }

    /// <summary>Of length 1, or zero where there is no direction to keep.</summary>
    public static Vector2 Normalized(this Vector2 v) => v.LengthSquared() > 1e-10f ? Vector2.Normalize(v) : default;

    /// <inheritdoc cref="Normalized(Vector2)"/>
    public static Vector3 Normalized(this Vector3 v) => v.LengthSquared() > 1e-10f ? Vector3.Normalize(v) : default;
}

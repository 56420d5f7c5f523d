namespace Engine;

/// <summary>
/// Methods for vectors in a world that is mostly flat: everything lies in the plane of x and y, and z only tells what is in front.
/// </summary>
public static class Vectors
{
    private const float MIN_SQUARED_LENGTH = 1e-10f; // a shorter vector has no direction, because of the rounding of floats

    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);

    public static Vector3 WithZ(this Vector2 v, float z) => new(v, z);

    public static Vector3 WithZ(this Vector3 v, float z) => v with { Z = z };

    /// <summary>Returns the angle of a vector in degrees, from −180 to 180. It is 0 to the right and 90 upwards.</summary>
    public static float Heading(this Vector2 v) => MathF.Atan2(v.Y, v.X) * Maths.DEGREES_PER_RADIAN;

    /// <summary>Returns the vector of length 1 with that angle. It points to the right at 0, and upwards at π/2.</summary>
    public static Vector2 Direction(float radians)
    {
        (float sin, float cos) = MathF.SinCos(radians);
        return new Vector2(cos, sin);
    }

    /// <summary>Returns the vector with the length 1. A vector that is almost zero becomes zero, because it has no direction.</summary>
    public static Vector2 Normalized(this Vector2 v) => v.LengthSquared() > MIN_SQUARED_LENGTH ? Vector2.Normalize(v) : default;

    /// <inheritdoc cref="Normalized(Vector2)"/>
    public static Vector3 Normalized(this Vector3 v) => v.LengthSquared() > MIN_SQUARED_LENGTH ? Vector3.Normalize(v) : default;
}

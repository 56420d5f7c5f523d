namespace Engine;

/// <summary>Rotations from and to degrees: about z first, then x, then y; positive z turns counter-clockwise.</summary>
public static class Rotations
{
    public static Quaternion AboutZ(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * Maths.RADIANS_PER_DEGREE);

    public static Quaternion FromEuler(Vector3 degrees)
    {
        Vector3 radians = degrees * Maths.RADIANS_PER_DEGREE;
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>Each angle from 0 up to 360.</summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        Quaternion q = rotation.OrIdentity();
        double x = q.X;
        double y = q.Y;
        double z = q.Z;
        double w = q.W;
        double sinX = 2 * (w * x - y * z);
        // Looking straight up or down, y and z turn about the same axis: y takes it all.
        if (Math.Abs(sinX) > 0.999999) return new Vector3(sinX > 0 ? 90 : 270, Degrees(2 * Math.Atan2(y, w)), 0);
        return new Vector3(
            Degrees(Math.Asin(sinX)),
            Degrees(Math.Atan2(2 * (w * y + x * z), w * w - x * x - y * y + z * z)),
            Degrees(Math.Atan2(2 * (w * z + x * y), w * w - x * x + y * y - z * z)));
    }

    /// <summary>The turn about z that makes up point in the direction.</summary>
    public static Quaternion WithUp(Vector2 direction) =>
        direction == default ? Quaternion.Identity : AboutZ(MathF.Atan2(-direction.X, direction.Y) * Maths.DEGREES_PER_RADIAN);

    /// <summary>Between two rotations the short way round; the factor is clamped.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float t) =>
        Quaternion.Slerp(from.OrIdentity(), to.OrIdentity(), Maths.Clamp01(t));

    /// <summary>The degrees, 0 to 180, that lie between two rotations.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        Quaternion between = Quaternion.Conjugate(a.OrIdentity()) * b.OrIdentity();
        return 2 * MathF.Atan2(between.AsVector4().AsVector3().Length(), MathF.Abs(between.W)) * Maths.DEGREES_PER_RADIAN;
    }

    /// <summary>The rotation at length 1; one that was never set, all zeros, turns nothing.</summary>
    public static Quaternion OrIdentity(this Quaternion rotation)
    {
        float squared = rotation.LengthSquared();
        if (MathF.Abs(squared - 1) < 1e-5f) return rotation;
        return squared > 1e-12f && float.IsFinite(squared) ? Quaternion.Normalize(rotation) : Quaternion.Identity;
    }

    // Rounded, so that an upright thing reads 0 and not 359.99997.
    private static float Degrees(double radians) => Maths.Repeat((float)Math.Round(double.RadiansToDegrees(radians), 4), 360);
}

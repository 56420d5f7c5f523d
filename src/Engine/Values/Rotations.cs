namespace Engine;

/// <summary>
/// Converts between quaternions, in which rotations are stored, and angles in degrees. Three angles (x, y, z) turn an object about z first,
/// then about x, then about y. Seen from the front, a positive angle about z turns it counter-clockwise.
/// </summary>
public static class Rotations
{
    public static Quaternion AboutZ(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * Maths.RADIANS_PER_DEGREE);

    public static Quaternion FromEuler(Vector3 degrees)
    {
        Vector3 radians = degrees * Maths.RADIANS_PER_DEGREE;
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>Returns the three angles of a rotation in degrees, each from 0 to below 360.</summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        Quaternion q = rotation.OrIdentity();
        double x = q.X;
        double y = q.Y;
        double z = q.Z;
        double w = q.W;
        double sinX = 2 * (w * x - y * z);

        // After a quarter turn about x, turns about y and z have the same effect. So z is 0, and y contains both.
        bool isQuarterTurn = Math.Abs(sinX) > 0.999999;
        if (isQuarterTurn) return new Vector3(sinX > 0 ? 90 : 270, ToDegrees(2 * Math.Atan2(y, w)), 0);

        double radiansX = Math.Asin(sinX);
        double radiansY = Math.Atan2(2 * (w * y + x * z), w * w - x * x - y * y + z * z);
        double radiansZ = Math.Atan2(2 * (w * z + x * y), w * w - x * x + y * y - z * z);
        return new Vector3(ToDegrees(radiansX), ToDegrees(radiansY), ToDegrees(radiansZ));
    }

    /// <summary>Returns the rotation about z after which an object's upper side points in a direction.</summary>
    public static Quaternion WithUp(Vector2 direction) =>
        direction == default ? Quaternion.Identity : AboutZ(MathF.Atan2(-direction.X, direction.Y) * Maths.DEGREES_PER_RADIAN);

    /// <summary>Interpolates between two rotations on the shortest way.</summary>
    /// <param name="t">0 gives the first rotation, 1 the second one. Factors beyond that count as 0 or 1.</param>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float t) =>
        Quaternion.Slerp(from.OrIdentity(), to.OrIdentity(), Maths.Clamp01(t));

    /// <summary>Returns by how many degrees two rotations differ, from 0 to 180.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        Quaternion between = Quaternion.Conjugate(a.OrIdentity()) * b.OrIdentity();
        return 2 * MathF.Atan2(between.AsVector4().AsVector3().Length(), MathF.Abs(between.W)) * Maths.DEGREES_PER_RADIAN;
    }

    /// <summary>
    /// Returns the rotation with the length 1 that every rotation should have. One that was never set contains only zeros; in its place,
    /// returns the rotation that turns nothing.
    /// </summary>
    public static Quaternion OrIdentity(this Quaternion rotation)
    {
        const float SQUARED_LENGTH_TOLERANCE = 1e-5f;
        const float MIN_SQUARED_LENGTH = 1e-12f;
        float squaredLength = rotation.LengthSquared();
        if (MathF.Abs(squaredLength - 1) < SQUARED_LENGTH_TOLERANCE) return rotation;
        bool canBeNormalized = squaredLength > MIN_SQUARED_LENGTH && float.IsFinite(squaredLength);
        return canBeNormalized ? Quaternion.Normalize(rotation) : Quaternion.Identity;
    }

    // Rounding to 4 digits makes the angle of an upright object 0, and not 359.99997.
    private static float ToDegrees(double radians) => Maths.Repeat((float)Math.Round(double.RadiansToDegrees(radians), 4), 360);
}

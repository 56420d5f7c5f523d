namespace Engine;

/// <summary>Where an object stands in the plane, and how far it is seen to be turned, in radians.</summary>
internal readonly record struct BodyPose(Vector2 Position, float Angle)
{
    /// <summary>Re-parenting rounds a pose by about this much.</summary>
    private const float ROUNDING = 1e-5f;

    public Matrix3x2 FromWorld => Matrix3x2.CreateTranslation(-Position) * Matrix3x2.CreateRotation(-Angle);

    public bool IsFinite => float.IsFinite(Position.X + Position.Y + Angle);

    public static BodyPose Of(Transform transform) => new(transform.PositionXY, AngleOf(transform));

    public static float ShortestTurn(float from, float to) => MathF.IEEERemainder(to - from, MathF.Tau);

    public bool IsNear(BodyPose other) =>
        Vector2.Distance(Position, other.Position) < ROUNDING && MathF.Abs(ShortestTurn(Angle, other.Angle)) < ROUNDING;

    /// <summary>Moves and turns the object within the plane; its depth and any tilt stay.</summary>
    public void ApplyTo(Transform transform)
    {
        if (Position != transform.PositionXY) transform.PositionXY = Position;

        var turn = ShortestTurn(AngleOf(transform), Angle) * Handedness(transform.Parent);
        if (MathF.Abs(turn) < ROUNDING) return;
        Quaternion turned = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn) * transform.LocalRotation;
        transform.LocalRotation = Quaternion.Normalize(turned);
    }

    /// <summary>Unlike the world rotation, this heeds that whatever lies under a mirrored parent turns the other way.</summary>
    private static float AngleOf(Transform transform)
    {
        var right = Vector3.Transform(Vector3.UnitX, transform.LocalRotation);
        var own = MathF.Atan2(right.Y, right.X);
        return transform.Parent is { } parent ? AngleOf(parent) + own * Handedness(parent) : own;
    }

    private static float Handedness(Transform? space) => space != null && Planar.ToWorld(space).GetDeterminant() < 0 ? -1 : 1;
}

namespace Engine;

/// <summary>Where an object is in the plane, and by how many radians it is turned counter-clockwise.</summary>
internal readonly record struct BodyPose(Vector2 Position, float Angle)
{
    /// <summary>Poses count as equal up to this difference, because a change of parent rounds them by about as much.</summary>
    private const float ROUNDING = 1e-5f;

    /// <summary>Leads from the world's space to that of an object with this pose and without any scale.</summary>
    public Matrix3x2 FromWorld => Matrix3x2.CreateTranslation(-Position) * Matrix3x2.CreateRotation(-Angle);

    public bool IsFinite => float.IsFinite(Position.X + Position.Y + Angle);

    public static BodyPose Of(Transform transform) => new(transform.PositionXY, AngleOf(transform));

    /// <summary>Returns the smallest turn between two angles, in radians from −π to π.</summary>
    public static float ShortestTurn(float from, float to) => MathF.IEEERemainder(to - from, MathF.Tau);

    public bool IsNear(BodyPose other) =>
        Vector2.Distance(Position, other.Position) < ROUNDING && MathF.Abs(ShortestTurn(Angle, other.Angle)) < ROUNDING;

    /// <summary>Moves and turns an object within the plane. Its depth, and any turn about other axes, stay.</summary>
    public void ApplyTo(Transform transform)
    {
        if (Position != transform.PositionXY) transform.PositionXY = Position;

        var turn = ShortestTurn(AngleOf(transform), Angle) * TurnDirectionIn(transform.Parent);
        if (MathF.Abs(turn) < ROUNDING) return;
        Quaternion turned = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn) * transform.LocalRotation;
        transform.LocalRotation = Quaternion.Normalize(turned);
    }

    /// <summary>
    /// Returns the angle at which the object is seen. The transform's own world rotation doesn't tell this angle, because it ignores
    /// that everything below a mirrored object turns the other way round.
    /// </summary>
    private static float AngleOf(Transform transform)
    {
        var right = Vector3.Transform(Vector3.UnitX, transform.LocalRotation);
        var localAngle = MathF.Atan2(right.Y, right.X);
        return transform.Parent is { } parent ? AngleOf(parent) + localAngle * TurnDirectionIn(parent) : localAngle;
    }

    /// <summary>Returns −1 if the space is mirrored, so that turns within it are seen the other way round, or else 1.</summary>
    private static float TurnDirectionIn(Transform? space) =>
        space != null && Planar.ToWorld(space).GetDeterminant() < 0 ? -1 : 1;
}

namespace Engine;

/// <summary>
/// Where a <see cref="ParticleSystem"/> is, how it is turned, and how much it is enlarged. Which scale enlarges it depends on the system's
/// <see cref="ParticleScaling"/>.
/// </summary>
internal readonly struct EmitterPose
{
    public EmitterPose(Transform transform, ParticleScaling scaling)
    {
        Matrix3x2 fullyScaled = Planar.ToWorld(transform);
        ToWorld = scaling switch
        {
            ParticleScaling.Hierarchy => fullyScaled,
            ParticleScaling.Local => WithScale(transform.LocalScale, transform, fullyScaled),
            _ => WithScale(Vector3.One, transform, fullyScaled),
        };
        Depth = transform.Z;
        ShapeScale = scaling == ParticleScaling.Shape ? ShapeScaleOf(transform, fullyScaled) : Vector2.One;
        Vector2 scale = Planar.GetScale(ToWorld);
        SizeScale = (scale.X + scale.Y) / 2f;
    }

    /// <summary>Leads from the system's own space to the world.</summary>
    public Matrix3x2 ToWorld { get; }

    /// <summary>The z of the system in the world.</summary>
    public float Depth { get; }

    /// <summary>Multiplies the places where particles are born, before <see cref="ToWorld"/> is applied.</summary>
    public Vector2 ShapeScale { get; }

    /// <summary>Multiplies the size of each particle: the mean of the scales along both axes, so that particles aren't distorted.</summary>
    public float SizeScale { get; }

    /// <summary>Leads from the space in which the positions of particles are kept to the world.</summary>
    public Matrix3x2 ToWorldFrom(ParticleSpace space) => space == ParticleSpace.Local ? ToWorld : Matrix3x2.Identity;

    /// <summary>
    /// Converts an acceleration along the world's axes into the space in which the positions of particles are kept. It grows with the
    /// size of the particles, so that an enlarged system looks like the same one seen from nearer.
    /// </summary>
    public Vector2 AccelerationIn(ParticleSpace space, Vector2 acceleration)
    {
        bool isFlat = !Matrix3x2.Invert(ToWorldFrom(space), out Matrix3x2 fromWorld); // scaled to 0 along an axis
        return isFlat ? Vector2.Zero : Vector2.TransformNormal(acceleration * SizeScale, fromWorld);
    }

    private static bool IsMirrored(in Matrix3x2 toWorld) => toWorld.GetDeterminant() < 0;

    private static Vector2 ShapeScaleOf(Transform transform, in Matrix3x2 fullyScaled)
    {
        Vector2 scale = transform.WorldScale.XY();
        return IsMirrored(fullyScaled) ? Vector2.Abs(scale) : scale; // if an axis is mirrored, ToWorld sees to that
    }

    /// <summary>
    /// Returns where the system would lie in the world with another world scale. A mirrored system stays mirrored, so that what blows
    /// to the left in a mirrored fan still does.
    /// </summary>
    private static Matrix3x2 WithScale(Vector3 scale, Transform transform, in Matrix3x2 fullyScaled)
    {
        if (IsMirrored(fullyScaled))
        {
            // The transform's rotation doesn't tell of the mirroring. So this keeps the full matrix, and stretches it until it has the
            // wanted scale. Its present scale isn't 0 along any axis, because it would not count as mirrored then.
            return Matrix3x2.CreateScale(Vector2.Abs(scale.XY()) / Planar.GetScale(fullyScaled)) * fullyScaled;
        }
        return Planar.Flatten(Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateFromQuaternion(transform.Rotation)
            * Matrix4x4.CreateTranslation(transform.Position));
    }
}

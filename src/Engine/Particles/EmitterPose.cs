namespace Engine;

/// <summary>
/// Where a <see cref="ParticleSystem"/> is, how it is turned, and how much larger its scale makes it. Which scale counts depends on
/// the system's <see cref="ParticleScaling"/>.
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
        ShapeScale = Vector2.One;
        if (scaling == ParticleScaling.Shape)
        {
            ShapeScale = transform.WorldScale.XY();
            if (IsMirrored(fullyScaled)) ShapeScale = Vector2.Abs(ShapeScale); // ToWorld mirrors the shape already
        }
        SizeScale = Vector2.Sum(Planar.GetScale(ToWorld)) / 2f;
    }

    /// <summary>Leads from the system's own space to the world.</summary>
    public Matrix3x2 ToWorld { get; }

    /// <summary>The z of the system in the world.</summary>
    public float Depth { get; }

    /// <summary>Multiplies the places where particles are born, before <see cref="ToWorld"/> is applied.</summary>
    public Vector2 ShapeScale { get; }

    /// <summary>Multiplies the size of each particle.</summary>
    public float SizeScale { get; }

    /// <summary>Leads from the space in which the positions of particles are kept to the world.</summary>
    public Matrix3x2 From(ParticleSpace space) => space == ParticleSpace.Local ? ToWorld : Matrix3x2.Identity;

    /// <summary>Converts an acceleration along the world's axes into the space in which the positions of particles are kept.</summary>
    public Vector2 AccelerationIn(ParticleSpace space, Vector2 acceleration)
    {
        bool isFlat = !Matrix3x2.Invert(From(space), out Matrix3x2 fromWorld); // scaled to 0 along an axis
        return isFlat ? Vector2.Zero : Vector2.TransformNormal(acceleration * SizeScale, fromWorld);
    }

    private static bool IsMirrored(in Matrix3x2 toWorld) => toWorld.GetDeterminant() < 0;

    /// <summary>
    /// Returns where the system would lie in the world with another world scale. A mirrored system stays mirrored, so that what blows
    /// to the left in a mirrored fan still does.
    /// </summary>
    private static Matrix3x2 WithScale(Vector3 scale, Transform transform, in Matrix3x2 fullyScaled)
    {
        if (IsMirrored(fullyScaled))
        {
            return Matrix3x2.CreateScale(Vector2.Abs(scale.XY()) / Planar.GetScale(fullyScaled)) * fullyScaled;
        }
        return Planar.Flatten(Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateFromQuaternion(transform.Rotation)
            * Matrix4x4.CreateTranslation(transform.Position));
    }
}

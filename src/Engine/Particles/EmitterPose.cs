namespace Engine;

/// <summary>Where a system stands in the flat world, with the scale that its scaling mode lets count.</summary>
internal readonly struct EmitterPose
{
    public EmitterPose(Transform transform, ParticleScaling scaling)
    {
        Matrix3x2 whole = Planar.ToWorld(transform);
        ToWorld = scaling switch
        {
            ParticleScaling.Hierarchy => whole,
            ParticleScaling.Local => Resized(transform, whole, transform.LocalScale),
            _ => Resized(transform, whole, Vector3.One),
        };
        Depth = transform.Z;
        ShapeScale = scaling != ParticleScaling.Shape ? Vector2.One
            : IsMirrored(whole) ? Vector2.Abs(transform.WorldScale.XY())
            : transform.WorldScale.XY();
        SizeScale = Vector2.Sum(Planar.Stretch(ToWorld)) / 2f;
    }

    public Matrix3x2 ToWorld { get; }

    public float Depth { get; }

    public Vector2 ShapeScale { get; }

    public float SizeScale { get; }

    /// <summary>From the space that particles live in to the world.</summary>
    public Matrix3x2 From(ParticleSpace space) => space == ParticleSpace.Local ? ToWorld : Matrix3x2.Identity;

    /// <summary>A pull along the world's axes, as particles in that space feel it; none for a system squashed flat.</summary>
    public Vector2 AccelerationIn(ParticleSpace space, Vector2 pull) =>
        Matrix3x2.Invert(From(space), out Matrix3x2 toSpace) ? Vector2.TransformNormal(pull * SizeScale, toSpace) : Vector2.Zero;

    private static bool IsMirrored(in Matrix3x2 world) => world.GetDeterminant() < 0;

    // A mirror is no matter of size: what blows to the right blows to the left in it.
    private static Matrix3x2 Resized(Transform transform, in Matrix3x2 whole, Vector3 scale) => IsMirrored(whole)
        ? Matrix3x2.CreateScale(Vector2.Abs(scale.XY()) / Planar.Stretch(whole)) * whole
        : Planar.Flatten(Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateFromQuaternion(transform.Rotation)
            * Matrix4x4.CreateTranslation(transform.Position));
}

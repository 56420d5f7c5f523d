namespace Engine;

/// <summary>Where a system stands in the flat world, with the scale that its scaling mode lets count.</summary>
internal readonly struct EmitterPose
{
    public EmitterPose(Transform transform, ParticleScaling scaling)
    {
        Matrix4x4 world = scaling switch
        {
            ParticleScaling.Hierarchy => transform.LocalToWorld,
            ParticleScaling.Local => Unscaled(transform, transform.LocalScale),
            _ => Unscaled(transform, Vector3.One),
        };
        ToWorld = Planar.Flatten(world);
        Depth = world.M43;
        ShapeScale = scaling == ParticleScaling.Shape ? transform.WorldScale.XY() : Vector2.One;
        SizeScale = Vector2.Sum(Planar.Stretch(ToWorld)) / 2f;
    }

    public Matrix3x2 ToWorld { get; }

    public float Depth { get; }

    public Vector2 ShapeScale { get; }

    public float SizeScale { get; }

    /// <summary>From the space that particles live in to the world.</summary>
    public Matrix3x2 From(ParticleSpace space) => space == ParticleSpace.Local ? ToWorld : Matrix3x2.Identity;

    /// <summary>A pull along the world's axes, as particles in that space feel it; none for a system squashed flat.</summary>
    public Vector2 PullIn(ParticleSpace space, Vector2 pull) =>
        Matrix3x2.Invert(From(space), out Matrix3x2 toSpace) ? Vector2.TransformNormal(pull * SizeScale, toSpace) : Vector2.Zero;

    private static Matrix4x4 Unscaled(Transform transform, Vector3 ownScale) =>
        Matrix4x4.CreateScale(ownScale)
        * Matrix4x4.CreateFromQuaternion(transform.Rotation)
        * Matrix4x4.CreateTranslation(transform.Position);
}

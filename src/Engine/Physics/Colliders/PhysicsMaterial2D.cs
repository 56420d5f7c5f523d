namespace Engine;

/// <summary>How a surface grips and bounces. Of two that meet the bouncier counts, and the grips' geometric mean.</summary>
public sealed class PhysicsMaterial2D : Object
{
    internal const float DEFAULT_FRICTION = 0.4f;

    [Saved] private float _bounciness;
    [Saved] private float _friction = DEFAULT_FRICTION;

    /// <summary>The share of its speed that a thing keeps when it hits.</summary>
    public float Bounciness { get => _bounciness; set => _bounciness = MathF.Max(value, 0); }

    public float Friction { get => _friction; set => _friction = MathF.Max(value, 0); }
}

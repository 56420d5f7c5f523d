namespace Engine;

/// <summary>
/// How slippery and how bouncy a surface is. Where two surfaces touch, the greater bounciness counts, and the geometric mean of
/// their frictions.
/// </summary>
public sealed class PhysicsMaterial2D : Object
{
    /// <summary>The friction of colliders without a material.</summary>
    internal const float DEFAULT_FRICTION = 0.4f;

    [Saved] private float _bounciness;
    [Saved] private float _friction = DEFAULT_FRICTION;

    /// <summary>The share of its speed with which a thing bounces back: 0 for not at all, 1 for all of it.</summary>
    public float Bounciness { get => _bounciness; set => _bounciness = MathF.Max(value, 0); }

    /// <summary>0 for ice. If both surfaces have a friction of 1, nothing slides down a slope of less than 45 degrees.</summary>
    public float Friction { get => _friction; set => _friction = MathF.Max(value, 0); }
}

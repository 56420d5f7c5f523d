namespace Engine;

/// <summary>One living particle. Place and velocity are in its system's space.</summary>
public struct Particle
{
    public Vector2 Position, Velocity;
    public float Age, Lifetime;
    public float Size, Angle, Spin, GravityModifier;
    public Color Color;

    /// <summary>Counts up from birth to birth, and so picks one of the renderer's sprites.</summary>
    public int Serial;

    /// <summary>How much of its life is over, 0…1.</summary>
    public readonly float Progress => Age / Lifetime;
}

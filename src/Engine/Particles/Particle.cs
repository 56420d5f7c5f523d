namespace Engine;

/// <summary>One living particle. Place and velocity are in its system's space.</summary>
public struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Angle;
    public float Spin;
    public float GravityModifier;
    public Color Color;

    /// <summary>Counts up from birth to birth, and so picks one of the renderer's sprites.</summary>
    public int Serial;

    /// <summary>How much of its life is over, 0…1.</summary>
    public readonly float Progress => Age / Lifetime;
}

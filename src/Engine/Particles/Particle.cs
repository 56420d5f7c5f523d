namespace Engine;

/// <summary>
/// One living particle of a <see cref="ParticleSystem"/>. Position and velocity are in the world or in the system's own space,
/// whichever <see cref="ParticleMain.Space"/> says.
/// </summary>
public struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity; // units a second
    public float Age; // seconds
    public float Lifetime; // seconds
    public float Size; // width in units
    public float Angle; // degrees, counter-clockwise
    public float Spin; // degrees a second, counter-clockwise
    public float GravityModifier; // multiplies gravity: 0 for none, below 0 to rise
    public Color Color;

    /// <summary>Counts up from particle to particle. The renderer uses it to give them different sprites.</summary>
    public int Serial;

    /// <summary>The part of its life that is over, from 0 to 1.</summary>
    public readonly float Progress => Age / Lifetime;
}

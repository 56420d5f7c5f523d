namespace Engine;

/// <summary>A steady push on all living particles, such as a wind.</summary>
public sealed class ParticleForce
{
    public bool IsEnabled;

    /// <summary>Units a second gained each second, along the world's axes.</summary>
    public Vector2 Acceleration;
}

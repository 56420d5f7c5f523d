namespace Engine;

/// <summary>Pushes all living particles of a <see cref="ParticleSystem"/> steadily in one direction, as a wind does.</summary>
public sealed class ParticleForce
{
    public bool IsEnabled;

    /// <summary>The speed that a particle gains each second, in units a second along the world's axes.</summary>
    public Vector2 Acceleration;
}

namespace Engine;

/// <summary>How many particles a <see cref="ParticleSystem"/> emits. This can be changed while the system runs.</summary>
public sealed class ParticleEmission
{
    public bool IsEnabled = true;

    /// <summary>Particles a second.</summary>
    public ParticleValue RateOverTime = 10f;

    /// <summary>Particles for each unit that the system moves.</summary>
    public ParticleValue RateOverDistance;

    /// <summary>Particles that are emitted all at once when the system is played, and again at the start of each loop.</summary>
    public ParticleValue Burst;
}

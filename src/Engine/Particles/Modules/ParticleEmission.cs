namespace Engine;

/// <summary>How many particles are born; it may be changed while the system runs.</summary>
public sealed class ParticleEmission
{
    public bool IsEnabled = true;

    /// <summary>Particles a second.</summary>
    public ParticleValue RateOverTime = 10f;

    /// <summary>Particles for each unit that the system moves.</summary>
    public ParticleValue RateOverDistance;

    /// <summary>Particles born all at once when it is played, and again with each loop: a puff.</summary>
    public ParticleValue Burst;
}

namespace Engine;

// These enums are saved as numbers.

/// <summary>Whether living particles move along with their system (local), or stay where they are in the world.</summary>
public enum ParticleSpace { Local = 0, World = 1 }

/// <summary>
/// Which scale makes a system larger: that of its object and all objects above (hierarchy), or only its object's own (local).
/// With shape, the former spreads out where particles start, but the particles keep their size.
/// </summary>
public enum ParticleScaling { Hierarchy = 0, Local = 1, Shape = 2 }

/// <summary>What happens to a system's object when the system has stopped and its last particle is gone.</summary>
public enum ParticleStopAction { None = 0, Disable = 1, Destroy = 2 }

/// <summary>
/// How long a <see cref="ParticleSystem"/> runs, and what each particle starts with. A change of a start value doesn't affect living
/// particles.
/// </summary>
public sealed class ParticleMain
{
    /// <summary>Seconds.</summary>
    public ParticleValue StartLifetime = 5f;

    /// <summary>Units a second.</summary>
    public ParticleValue StartSpeed = 5f;

    /// <summary>The width of a particle in units.</summary>
    public ParticleValue StartSize = 1f;

    /// <summary>Degrees, counter-clockwise.</summary>
    public ParticleValue StartAngle;

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public ParticleValue StartSpin;

    public ParticleColor StartColor = Color.White;

    /// <summary>Multiplies gravity: 0 for none, below 0 for particles that rise.</summary>
    public ParticleValue GravityModifier;

    public ParticleSpace Space;
    public ParticleScaling Scaling;

    /// <summary>Multiplies the speed of everything in the system: 2 makes time pass twice as fast.</summary>
    public float SimulationSpeed = 1f;

    /// <summary>For how many seconds the system emits, or the length of one loop.</summary>
    public float Duration = 5f;

    /// <summary>Whether the system emits until it is stopped.</summary>
    public bool Loops = true;

    /// <summary>Whether the system is played whenever its object is switched on.</summary>
    public bool PlaysOnStart = true;

    public ParticleStopAction StopAction;

    /// <summary>No new particles are emitted while this many are alive.</summary>
    public int MaxParticles = 1000;
}

namespace Engine;

/// <summary>Whether particles go along with their system or are left behind. The numbers are saved.</summary>
public enum ParticleSpace { Local = 0, World = 1 }

/// <summary>Which scale counts: the world's, its own, or the world's for the shape alone. The numbers are saved.</summary>
public enum ParticleScaling { Hierarchy = 0, Local = 1, Shape = 2 }

/// <summary>What becomes of a system's object when its last particle has gone. The numbers are saved.</summary>
public enum ParticleStopAction { None = 0, Disable = 1, Destroy = 2 }

/// <summary>How a system runs, and what each particle is given at birth; changing that leaves the living as they are.</summary>
public sealed class ParticleMain
{
    /// <summary>Seconds.</summary>
    public ParticleValue StartLifetime = 5f;

    /// <summary>Units a second.</summary>
    public ParticleValue StartSpeed = 5f;

    /// <summary>Width in units.</summary>
    public ParticleValue StartSize = 1f;

    /// <summary>Degrees, and degrees a second, counter-clockwise.</summary>
    public ParticleValue StartAngle;
    public ParticleValue StartSpin;

    public ParticleColor StartColor = Color.White;
    public ParticleValue GravityModifier;

    public ParticleSpace Space;
    public ParticleScaling Scaling;
    public float SimulationSpeed = 1f;

    /// <summary>Seconds of emitting, or of one loop.</summary>
    public float Duration = 5f;

    public bool Loops = true;

    /// <summary>Plays whenever its object is switched on.</summary>
    public bool PlaysOnStart = true;

    public ParticleStopAction StopAction;
    public int MaxParticles = 1000;
}

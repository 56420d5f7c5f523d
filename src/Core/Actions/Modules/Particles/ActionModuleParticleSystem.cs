namespace Framework.Actions;

/// <summary>An effect that works on all particle systems at and below its target, such as sparks or steam.</summary>
public abstract class ActionModuleParticleSystem : ActionModule
{
    // Init finds both. Until then, there are none.
    protected ParticleSystem? particleSystem; // the first of particleSystems
    protected ParticleSystem[] particleSystems = [];

    public bool HasLoop => GetParticleSystem()?.Main.Loops ?? false;

    /// <summary>Whether the first particle system has been hidden since it was found, and so can't play now.</summary>
    public bool IsSystemHidden => GetParticleSystem() is { GameObject.IsActiveInHierarchy: false };

    protected bool inited => particleSystem != null;

    /// <summary>Finds the particle systems at and below a target, except hidden ones.</summary>
    /// <returns>Whether there is any.</returns>
    public virtual bool Init(Transform? target)
    {
        particleSystems = target == null ? [] : [.. target.GetComponentsBelow<ParticleSystem>()];
        particleSystem = particleSystems.FirstOrDefault();
        return inited;
    }

    /// <summary>Returns the first particle system, or null if it was not found or no longer exists.</summary>
    public virtual ParticleSystem? GetParticleSystem() => particleSystem.OrNone();
}

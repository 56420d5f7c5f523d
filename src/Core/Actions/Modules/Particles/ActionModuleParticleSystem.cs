namespace Framework.Actions;

/// <summary>An effect that works on all particle systems at and below its target, such as sparks or steam.</summary>
public abstract class ActionModuleParticleSystem : ActionModule
{
    protected ParticleSystem? particleSystem; // the first of those below
    protected ParticleSystem[] particleSystems = [];

    public bool HasLoop => GetParticleSystem()?.Main.Loops ?? false;

    /// <summary>Whether the particle system was found, but is hidden and can't play now.</summary>
    public bool IsSystemHidden => GetParticleSystem() is { GameObject.IsActiveInHierarchy: false };

    protected bool inited => particleSystem != null;

    /// <summary>Finds the particle systems that aren't hidden.</summary>
    /// <returns>Whether there is one.</returns>
    public virtual bool Init(Transform? target)
    {
        particleSystems = target == null ? [] : [.. target.GetComponentsBelow<ParticleSystem>()];
        particleSystem = particleSystems.FirstOrDefault();
        return inited;
    }

    public virtual ParticleSystem? GetParticleSystem() => particleSystem.OrNone();
}

namespace Framework.Actions;

/// <summary>An effect on the particle systems at and below its target.</summary>
public abstract class ActionModuleParticleSystem : ActionModule
{
    protected ParticleSystem? particleSystem;
    protected ParticleSystem[] particleSystems = [];

    public bool HasLoop => GetParticleSystem()?.Main.Loops ?? false;

    /// <summary>It has found a system, but that cannot play now.</summary>
    public bool IsSystemHidden => GetParticleSystem() is { GameObject.IsActiveInHierarchy: false };

    protected bool inited => particleSystem != null;

    /// <returns>Whether there is an active system.</returns>
    public virtual bool Init(Transform? target)
    {
        particleSystems = target == null ? [] : [.. target.GetComponentsBelow<ParticleSystem>()];
        particleSystem = particleSystems.FirstOrDefault();
        return inited;
    }

    public virtual ParticleSystem? GetParticleSystem() => particleSystem.OrNone();
}

namespace Framework.Actions;

/// <summary>
/// Starts particles, such as steam or sparks, and stops them again. The delay of the timing comes before that. Its duration only says after
/// how many seconds the end of the run is told; if it is 0, the end is never told.
/// </summary>
[Saved]
public class ActionModuleParticleSystemControl : ActionModuleParticleSystem
{
    public bool controlChildren; // all particle systems below the target, not only the first
    public bool inversed; // an execute stops the particles, and a revert starts them

    private Tween? _switchTimer;
    private Tween? _endTimer;

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (!inited && !Init(target)) return;
        base.Execute(target, property);
        StartTimers(property, isExecute: true);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (!inited && !Init(OrLastTarget(target))) return;
        base.Revert(target, property);
        StartTimers(property, isExecute: false);
    }

    /// <summary>Stops the particles now. The timers of the present run go on, so it can still start particles and tell its end.</summary>
    public void Halt()
    {
        StopParticleSystems();
        DispatchHaltEvent();
    }

    /// <summary>Removes the particles that are in the air.</summary>
    public void Clear() => GetParticleSystem()?.Clear();

    public void StopParticleSystems()
    {
        foreach (ParticleSystem system in particleSystems)
        {
            if (IsControlled(system)) system.Stop(controlChildren);
        }
    }

    /// <summary>Stops the timers, so that the present run starts and stops nothing any more, and tells no end.</summary>
    public void KillAllTweens()
    {
        _switchTimer?.Kill();
        _endTimer?.Kill();
    }

    private void StartTimers(ActionBasicProperty? property, bool isExecute)
    {
        KillAllTweens();
        (float duration, float delay, _) = RunTiming.Of(property, isExecute);
        bool startsParticles = isExecute != inversed;
        _switchTimer = Tweens.Timer(particleSystem, delay).WhenComplete(startsParticles ? PlayParticleSystems : StopParticleSystems);
        if (duration > 0) _endTimer = Tweens.Timer(particleSystem, duration).WhenComplete(isExecute ? ExecuteEnd : RevertEnd);
    }

    private void PlayParticleSystems()
    {
        foreach (ParticleSystem system in particleSystems)
        {
            if (IsControlled(system)) system.Play(controlChildren);
        }
    }

    private bool IsControlled(ParticleSystem system) => system != null && (controlChildren || system == particleSystem);
}

namespace Framework.Actions;

/// <summary>
/// Starts particles, such as steam or sparks, and stops them again, after the delay that the timing sets. The duration of the timing only
/// says when the event for the end of the run is raised. It is also counted from the call, and not from the end of the delay. If it is 0,
/// that event is never raised.
/// </summary>
[Saved]
public class ActionModuleParticleSystemControl : ActionModuleParticleSystem
{
    public bool controlChildren; // all particle systems below the target, not only the first
    public bool inversed; // an execute stops the particles, and a revert starts them

    private Tween? _switchTimer; // starts or stops the particles
    private Tween? _endTimer; // ends the run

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

    /// <summary>
    /// Stops the particles now. The timers of the present run go on, and may start the particles again. To prevent that, call
    /// <see cref="KillAllTweens"/> too.
    /// </summary>
    public void Halt()
    {
        StopParticleSystems();
        DispatchHaltEvent(); // and not FinishHalt, because the run goes on
    }

    /// <summary>Removes the particles of the first system that are in the air.</summary>
    public void Clear() => GetParticleSystem()?.Clear();

    public void StopParticleSystems()
    {
        foreach (ParticleSystem system in particleSystems)
        {
            if (IsControlled(system)) system.Stop(controlChildren);
        }
    }

    /// <summary>Stops the timers, so that the present run starts and stops nothing any more, and never ends.</summary>
    public void KillAllTweens()
    {
        _switchTimer?.Kill();
        _endTimer?.Kill();
    }

    private void StartTimers(ActionBasicProperty? property, bool isExecute)
    {
        KillAllTweens();
        var timing = RunTiming.Of(property, isExecute);
        bool startsParticles = isExecute != inversed;
        _switchTimer = Tweens.Timer(particleSystem, timing.Delay).WhenComplete(startsParticles ? PlayParticleSystems : StopParticleSystems);
        if (timing.Duration > 0)
            _endTimer = Tweens.Timer(particleSystem, timing.Duration).WhenComplete(isExecute ? ExecuteEnd : RevertEnd);
    }

    // With controlChildren, a system below another is played twice in a row, which makes no difference.
    private void PlayParticleSystems()
    {
        foreach (ParticleSystem system in particleSystems)
        {
            if (IsControlled(system)) system.Play(controlChildren);
        }
    }

    private bool IsControlled(ParticleSystem system) => system != null && (controlChildren || system == particleSystem);
}

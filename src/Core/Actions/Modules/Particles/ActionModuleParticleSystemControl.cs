namespace Framework.Actions;

/// <summary>Starts and stops particles after a delay. The duration only says when the end is told; with 0 it never is.</summary>
[Saved]
public class ActionModuleParticleSystemControl : ActionModuleParticleSystem
{
    public bool controlChildren;
    public bool inversed; // an execute stops them

    private bool activate;
    private Tween? executeRevertDelayTween;
    private Tween? executeRevertEndEventsTween;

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

    /// <summary>Stops the particles; a start or an end that is still to come does come.</summary>
    public void Halt()
    {
        StopParticleSystems();
        DispatchHaltEvent();
    }

    public void Clear() => GetParticleSystem()?.Clear();

    public void StopParticleSystems() => ForEachSystem(system => system.Stop(controlChildren));

    public void KillAllTweens()
    {
        executeRevertDelayTween?.Kill();
        executeRevertEndEventsTween?.Kill();
    }

    private void StartTimers(ActionBasicProperty? property, bool isExecute)
    {
        KillAllTweens();
        activate = isExecute;
        var (duration, delay, _) = RunTiming.Of(property, isExecute);
        executeRevertDelayTween = Tweens.Timer(particleSystem, delay).WhenComplete(ExecuteRevertDelayTween_OnComplete);
        if (duration <= 0) return;
        executeRevertEndEventsTween = Tweens.Timer(particleSystem, duration).WhenComplete(isExecute ? ExecuteEnd : RevertEnd);
    }

    private void ExecuteRevertDelayTween_OnComplete()
    {
        if (activate == inversed) StopParticleSystems();
        else ForEachSystem(system => system.Play(controlChildren));
    }

    private void ForEachSystem(Action<ParticleSystem> order)
    {
        foreach (ParticleSystem system in particleSystems)
        {
            if (system != null && (controlChildren || system == particleSystem)) order(system);
        }
    }
}

namespace Framework.Actions;

/// <summary>An effect that changes a transform by one tween. Each run replaces the tween of the run before.</summary>
public abstract class ActionModuleTween : ActionModule
{
    protected Tween? _tweener;
    protected Transform? _target;

    // Kept, so that the hand of a clock or a windmill, which starts run after run, allocates nothing.
    private Action ExecuteEndHandler => field ??= ExecuteEnd;
    private Action RevertEndHandler => field ??= RevertEnd;

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (target != null) StartRun(target, property, isExecute: true)?.WhenComplete(ExecuteEndHandler);
        base.Execute(target, property);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is { } moved) StartRun(moved, property, isExecute: false)?.WhenComplete(RevertEndHandler);
        base.Revert(target, property);
    }

    /// <summary>Starts the tween of a run. Subclasses call <see cref="ReplaceRun"/> before they make a new tween.</summary>
    /// <returns>The tween, or null if the run changes nothing. The end of such a run is never told.</returns>
    protected abstract Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute);

    /// <summary>Stops the tween of the last run, and remembers the target of the new one.</summary>
    protected void ReplaceRun(Transform target)
    {
        _tweener?.Kill();
        _target = target;
    }

    /// <summary>Stops all tweens of the target, also those that other modules have started.</summary>
    /// <param name="finish">Whether the target jumps to where the tweens would have ended.</param>
    protected void HaltTarget(bool finish)
    {
        _target.KillTweens(finish);
        _tweener?.Kill(); // a listener of the end may have started a new one
        FinishHalt();
    }
}

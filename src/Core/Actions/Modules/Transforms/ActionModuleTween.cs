namespace Framework.Actions;

/// <summary>An effect that is one tween of a transform; each run replaces that of the run before.</summary>
public abstract class ActionModuleTween : ActionModule
{
    protected Tween? _tweener;
    protected Transform? _target;

    // Kept, for a clock's hand or a windmill begins run after run.
    private Action WhenExecuted => field ??= ExecuteEnd;
    private Action WhenReverted => field ??= RevertEnd;

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (target != null) StartRun(target, property, isExecute: true)?.WhenComplete(WhenExecuted);
        base.Execute(target, property);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is { } moved) StartRun(moved, property, isExecute: false)?.WhenComplete(WhenReverted);
        base.Revert(target, property);
    }

    /// <returns>The tween that ends the run, or none if it has no end.</returns>
    protected abstract Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute);

    protected void TakeOver(Transform target)
    {
        _tweener?.Kill();
        _target = target;
    }

    /// <summary>Stops all tweens of the target, also those of other modules.</summary>
    protected void HaltTarget(bool finish)
    {
        _target.KillTweens(finish);
        _tweener?.Kill(); // one that a listener of the end has started meanwhile
        FinishHalt();
    }
}

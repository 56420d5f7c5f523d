namespace Framework.Actions;

/// <summary>An effect that is one tween of a transform; each run replaces that of the run before.</summary>
public abstract class ActionModuleTween : ActionModule
{
    protected Tween? _tweener;
    protected Transform? _target;

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        if (target != null) StartRun(target, property, isExecute: true)?.WhenComplete(ExecuteEnd);
        base.Execute(target, property);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        if (OrLastTarget(target) is { } moved) StartRun(moved, property, isExecute: false)?.WhenComplete(RevertEnd);
        base.Revert(target, property);
    }

    /// <returns>The tween that ends the run, or none if it has no end.</returns>
    protected abstract Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute);

    protected void TakeOver(Transform target)
    {
        _tweener?.Kill();
        (_tweener, _target) = (null, target);
    }

    /// <summary>Stops all tweens of the target, also those of other modules.</summary>
    protected void HaltTarget(bool finish)
    {
        _target.KillTweens(finish);
        _tweener?.Kill(); // one that a listener of the end has started meanwhile
        FinishHalt();
    }
}

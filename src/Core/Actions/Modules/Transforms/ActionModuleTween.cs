namespace Framework.Actions;

/// <summary>
/// An effect that changes a transform by one tween. Each run stops the tween of the run before, and starts another.
/// </summary>
public abstract class ActionModuleTween : ActionModule
{
    protected Tween? _tweener; // of the last run; subclasses set this
    protected Transform? _target; // of the last run

    // The delegates are kept, because the hand of a clock starts a run every second, and must allocate nothing.
    private Action ExecuteEndHandler => field ??= ExecuteEnd;
    private Action RevertEndHandler => field ??= RevertEnd;

    // Execute and Revert start the tween before the base method notes that a run has begun. This is safe, because no tween completes before
    // the next frame.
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

    /// <summary>Calls <see cref="ReplaceRun"/>, and then starts the tween of a new run and keeps it in <see cref="_tweener"/>.</summary>
    /// <returns>The tween, or null if the run changes nothing. Such a run never ends.</returns>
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
        _tweener?.Kill(); // the line above may have ended a run, and a listener of that end may have started another
        FinishHalt();
    }
}

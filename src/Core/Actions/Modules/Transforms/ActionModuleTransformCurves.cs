namespace Framework.Actions;

/// <summary>What a curve changes. The numbers are saved.</summary>
public enum AnimationType { Position = 0, LocalPosition = 1, Rotation = 2, LocalRotation = 3, UniformScale = 4, FreeScale = 5 }

/// <summary>
/// Moves, turns or scales a transform along curves, for movements that no ease describes, such as a hop. Each of the <see cref="modules"/>
/// changes one property. A run ends when the module at index 0 ends. If that one is disabled, the run never ends.
/// </summary>
/// <remarks>
/// If the room is saved during a run, <see cref="BeforeSave"/> notes how far each module has got. <see cref="AfterLoad"/> begins the run
/// again: each module is put to where it had begun, and then skips the time that had passed.
/// </remarks>
[Saved]
public partial class ActionModuleTransformCurves : ActionModule
{
    public Module[]? modules;
    public float[]? tweenProgresses; // nothing reads this; only the save format asks for it
    public bool wasPaused; // a run was halted; the next module to start does so without its delay, and switches this off

    private Transform? _target;
    private ActionBasicProperty? _property;
    private bool _isResuming; // the run that is being started is one that was saved

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        base.Execute(target, property);
        Play(target, property, isExecute: true);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        base.Revert(target, property);
        Play(OrLastTarget(target), property, isExecute: false);
    }

    /// <summary>Starts the run of all modules.</summary>
    /// <param name="isExecute">False for a revert.</param>
    public void PlayAll(bool isExecute)
    {
        for (int i = 0; i < modules?.Length; i++)
        {
            if (modules[i] is not { enabled: true } module) continue;
            Tween? tween = PlayOne(module, isExecute, module.rotateMode);
            if (i == 0) tween?.WhenComplete(isExecute ? ExecuteEnd : RevertEnd);
        }
    }

    /// <summary>Starts the run of one module, with the target and the timing of the last execute or revert.</summary>
    /// <param name="isExecute">False for a revert.</param>
    /// <returns>The tween of the module, or null if there is no target.</returns>
    public Tween? PlayOne(Module module, bool isExecute, RotateMode mode)
    {
        module.Kill();
        float secondsToSkip = _isResuming ? module.savedProgress : 0;
        module.savedProgress = 0;
        if (_target == null) return null;

        if (secondsToSkip > 0) PlaceAtStart(module, isExecute, _target);
        StartTweens(module, isExecute, mode);
        if (secondsToSkip > 0) module.GoTo(secondsToSkip);
        return module.tweener;
    }

    public void StartMoveTweener(Module module, Vector2 goal, Curves curves, float duration, float delay)
    {
        Tween? tweenX = _target?.TweenX(goal.X, duration, delay).Eased(curves.curveX);
        Tween? tweenY = _target?.TweenY(goal.Y, duration, delay).Eased(curves.curveY);
        module.TrackTweens(tweenX, tweenY);
    }

    public void StartLocalMoveTweener(Module module, Vector2 goal, Curves curves, float duration, float delay)
    {
        Tween? tweenX = _target?.TweenLocalX(goal.X, duration, delay).Eased(curves.curveX);
        Tween? tweenY = _target?.TweenLocalY(goal.Y, duration, delay).Eased(curves.curveY);
        module.TrackTweens(tweenX, tweenY);
    }

    public void StartLocalFreeScale(Module module, Vector2 goal, Curves curves, float duration, float delay)
    {
        Tween? tweenX = _target?.TweenScaleX(goal.X, duration, delay).Eased(curves.curveX);
        Tween? tweenY = _target?.TweenScaleY(goal.Y, duration, delay).Eased(curves.curveY);
        module.TrackTweens(tweenX, tweenY);
    }

    public override void AfterLoad(Room room)
    {
        _isResuming = true;
        base.AfterLoad(room);
        _isResuming = false;
    }

    public override void BeforeSave(Room room)
    {
        base.BeforeSave(room);
        foreach (Module? module in modules ?? [])
        {
            if (module?.tweener is { } tween) module.savedProgress = tween.Elapsed;
        }
    }

    /// <summary>Stops all tweens of the target, also those that other modules have started.</summary>
    /// <param name="finish">Whether the target jumps to where the tweens would have ended.</param>
    public void Halt(bool finish)
    {
        wasPaused = true;
        _target.KillTweens(finish);
        foreach (Module? module in modules ?? []) module?.Kill(); // a listener of the end may have started new tweens
        FinishHalt();
    }

    /// <summary>Finds where an execute or a revert ends.</summary>
    /// <returns>A position, a scale, or an angle in x, which is in degrees counter-clockwise.</returns>
    private static Vector2 FindGoal(Module module, bool isExecute)
    {
        Vector2 goal = isExecute ? module.value : module.origin;
        return module.type switch
        {
            AnimationType.Rotation or AnimationType.LocalRotation => -goal, // the module counts clockwise
            AnimationType.UniformScale or AnimationType.FreeScale when !isExecute => Vector2.One, // whatever the origin is
            AnimationType.UniformScale => new Vector2(goal.X),
            _ => goal,
        };
    }

    /// <summary>Puts the target to where a run begins. An execute begins where a revert ends, and the other way round.</summary>
    private static void PlaceAtStart(Module module, bool isExecute, Transform target)
    {
        Vector2 start = FindGoal(module, !isExecute);
        switch (module.type)
        {
            case AnimationType.Position: target.Position = start.WithZ(0); break;
            case AnimationType.LocalPosition: target.LocalPosition = start.WithZ(0); break;
            case AnimationType.Rotation: target.Angle = start.X; break;
            case AnimationType.LocalRotation: target.LocalAngle = start.X; break;
            case AnimationType.UniformScale or AnimationType.FreeScale: target.LocalScale = start.WithZ(0); break;
        }
    }

    private void Play(Transform? target, ActionBasicProperty? property, bool isExecute)
    {
        if (target == null) return;
        _target = target;
        _property = property;
        PlayAll(isExecute);
    }

    private void StartTweens(Module module, bool isExecute, RotateMode mode)
    {
        (float duration, float delay, _) = RunTiming.Of(_property, isExecute);
        if (wasPaused) delay = 0;
        wasPaused = false;

        bool hasOwnCurves = !isExecute && module.separateSets;
        Curves curves = (hasOwnCurves ? module.curveRevert : module.curveExecute) ?? new Curves();
        Vector2 goal = FindGoal(module, isExecute);
        switch (module.type)
        {
            case AnimationType.Position:
                StartMoveTweener(module, goal, curves, duration, delay);
                break;
            case AnimationType.LocalPosition:
                StartLocalMoveTweener(module, goal, curves, duration, delay);
                break;
            case AnimationType.Rotation:
                module.TrackTween(_target?.TweenRotation(goal.X, duration, delay, mode).Eased(curves.curveX));
                break;
            case AnimationType.LocalRotation:
                module.TrackTween(_target?.TweenLocalRotation(goal.X, duration, delay, mode).Eased(curves.curveX));
                break;
            case AnimationType.UniformScale:
                module.TrackTween(_target?.TweenScale(goal.X, duration, delay).Eased(curves.curveX));
                break;
            case AnimationType.FreeScale:
                StartLocalFreeScale(module, goal, curves, duration, delay);
                break;
        }
    }
}

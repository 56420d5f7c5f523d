namespace Framework.Actions;

/// <summary>What a curve changes. The numbers are saved.</summary>
public enum AnimationType { Position = 0, LocalPosition = 1, Rotation = 2, LocalRotation = 3, UniformScale = 4, FreeScale = 5 }

/// <summary>
/// Moves, turns or scales a transform along curves, for movements that no ease describes, such as a hop. Each entry of
/// <see cref="modules"/> changes one property. The end of a run is told when the first entry ends.
/// </summary>
[Saved]
public partial class ActionModuleTransformCurves : ActionModule
{
    public Module[]? modules;
    public float[]? tweenProgresses; // only the save format asks for this
    public bool wasPaused; // after a halt, the next run starts without its delay

    private Transform? _target;
    private ActionBasicProperty? _property;
    private bool _isResuming; // the run that is being started goes on where it was when the room was saved

    public override void Execute(Transform? target, ActionBasicProperty? property)
    {
        base.Execute(target, property);
        Play(target, property, on: true);
    }

    public override void Revert(Transform? target, ActionBasicProperty? property)
    {
        base.Revert(target, property);
        Play(OrLastTarget(target), property, on: false);
    }

    /// <param name="on">Whether this is an execute, and not a revert.</param>
    public void PlayAll(bool on)
    {
        for (int i = 0; i < modules?.Length; i++)
        {
            if (modules[i] is not { enabled: true } module) continue;
            Tween? tween = PlayOne(module, on, module.rotateMode);
            if (i == 0) tween?.WhenComplete(on ? ExecuteEnd : RevertEnd);
        }
    }

    /// <param name="on">Whether this is an execute, and not a revert.</param>
    /// <returns>The tween of the module, or null if there is no target.</returns>
    public Tween? PlayOne(Module module, bool on, RotateMode mode)
    {
        module.Kill();
        if (!_isResuming) module.savedProgress = 0; // of a run that went on after the save
        if (_target == null) return null;

        (float duration, float delay, _) = RunTiming.Of(_property, on);
        bool isResumed = module.savedProgress != 0;
        if (isResumed) PlaceAt(FindGoal(module, !on), _target, module.type); // the run had begun where the opposite one ends
        StartTweens(module, on, mode, duration, wasPaused ? 0 : delay);
        module.SkipSavedProgress();
        wasPaused = false;
        return module.tweener;
    }

    public void StartMoveTweener(
        Module module, float duration, float delay, AnimationCurve? curveX, AnimationCurve? curveY, float x, float y)
    {
        Tween? tweenX = _target?.TweenX(x, duration, delay).Eased(curveX);
        Tween? tweenY = _target?.TweenY(y, duration, delay).Eased(curveY);
        module.TrackTweens(tweenX, tweenY);
    }

    public void StartLocalMoveTweener(
        Module module, float duration, float delay, AnimationCurve? curveX, AnimationCurve? curveY, float x, float y)
    {
        Tween? tweenX = _target?.TweenLocalX(x, duration, delay).Eased(curveX);
        Tween? tweenY = _target?.TweenLocalY(y, duration, delay).Eased(curveY);
        module.TrackTweens(tweenX, tweenY);
    }

    public void StartLocalFreeScale(
        Module module, float duration, float delay, AnimationCurve? curveX, AnimationCurve? curveY, float x, float y)
    {
        Tween? tweenX = _target?.TweenScaleX(x, duration, delay).Eased(curveX);
        Tween? tweenY = _target?.TweenScaleY(y, duration, delay).Eased(curveY);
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
        foreach (Module? module in modules ?? []) module?.Kill(); // a listener of the end may have started new ones
        FinishHalt();
    }

    /// <param name="on">Whether this is an execute, and not a revert.</param>
    /// <returns>Where the run ends: a position, a scale, or in x an angle in degrees counter-clockwise.</returns>
    private static Vector2 FindGoal(Module module, bool on)
    {
        Vector2 goal = on ? module.value : module.origin;
        return module.type switch
        {
            AnimationType.Rotation or AnimationType.LocalRotation => -goal, // the module counts clockwise
            AnimationType.UniformScale => on ? new Vector2(goal.X) : Vector2.One,
            AnimationType.FreeScale => on ? goal : Vector2.One,
            _ => goal,
        };
    }

    private static void PlaceAt(Vector2 goal, Transform target, AnimationType type)
    {
        switch (type)
        {
            case AnimationType.Position: target.Position = goal.WithZ(0); break;
            case AnimationType.LocalPosition: target.LocalPosition = goal.WithZ(0); break;
            case AnimationType.Rotation: target.Angle = goal.X; break;
            case AnimationType.LocalRotation: target.LocalAngle = goal.X; break;
            case AnimationType.UniformScale or AnimationType.FreeScale: target.LocalScale = goal.WithZ(0); break;
        }
    }

    private void Play(Transform? target, ActionBasicProperty? property, bool on)
    {
        if (target == null) return;
        _target = target;
        _property = property;
        PlayAll(on);
    }

    private void StartTweens(Module module, bool on, RotateMode mode, float duration, float delay)
    {
        bool hasOwnRevert = !on && module.separateSets;
        Curves curves = (hasOwnRevert ? module.curveRevert : module.curveExecute) ?? new Curves();
        AnimationCurve? x = curves.curveX;
        AnimationCurve? y = curves.curveY;
        Vector2 goal = FindGoal(module, on);
        switch (module.type)
        {
            case AnimationType.Position:
                StartMoveTweener(module, duration, delay, x, y, goal.X, goal.Y);
                break;
            case AnimationType.LocalPosition:
                StartLocalMoveTweener(module, duration, delay, x, y, goal.X, goal.Y);
                break;
            case AnimationType.Rotation:
                module.TrackTween(_target?.TweenRotation(goal.X, duration, delay, mode).Eased(x));
                break;
            case AnimationType.LocalRotation:
                module.TrackTween(_target?.TweenLocalRotation(goal.X, duration, delay, mode).Eased(x));
                break;
            case AnimationType.UniformScale:
                module.TrackTween(_target?.TweenScale(goal.X, duration, delay).Eased(x));
                break;
            case AnimationType.FreeScale:
                StartLocalFreeScale(module, duration, delay, x, y, goal.X, goal.Y);
                break;
        }
    }
}

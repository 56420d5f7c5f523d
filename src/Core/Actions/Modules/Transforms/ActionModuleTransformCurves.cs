namespace Framework.Actions;

/// <summary>What a curve drives. The numbers are saved.</summary>
public enum AnimationType { Position = 0, LocalPosition = 1, Rotation = 2, LocalRotation = 3, UniformScale = 4, FreeScale = 5 }

/// <summary>Drives a transform along drawn curves. It ends when the first of its entries does.</summary>
[Saved]
public partial class ActionModuleTransformCurves : ActionModule
{
    public Module[]? modules;
    public float[]? tweenProgresses; // only the save format asks for it
    public bool wasPaused; // after a halt it starts without its delay

    private Transform? _target;
    private ActionBasicProperty? _property;
    private bool _isTakenUp; // the present run goes on with one from before the load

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

    public void PlayAll(bool on)
    {
        for (int i = 0; i < modules?.Length; i++)
        {
            if (modules[i] is not { enabled: true } module) continue;
            Tween? tween = PlayOne(module, on, module.rotateMode);
            if (i == 0) tween?.WhenComplete(on ? ExecuteEnd : RevertEnd);
        }
    }

    /// <returns>The tween that ends last; none without a target.</returns>
    public Tween? PlayOne(Module module, bool on, RotateMode mode)
    {
        module.Kill();
        if (!_isTakenUp) module.savedProgress = 0; // that of a run which the save did not end
        if (_target == null) return null;

        var (duration, delay, _) = RunTiming.Of(_property, on);
        if (module.savedProgress != 0) Place(_target, module.type, on ? module.origin : module.value);
        StartTweens(module, on, mode, duration, wasPaused ? 0 : delay);
        module.SkipSavedProgress();
        wasPaused = false;
        return module.tweener;
    }

    public void StartMoveTweener(
        Module module, float duration, float delay, AnimationCurve? curveX, AnimationCurve? curveY, float x, float y) =>
        module.Keep(_target?.TweenX(x, duration, delay).Eased(curveX), _target?.TweenY(y, duration, delay).Eased(curveY));

    public void StartLocalMoveTweener(
        Module module, float duration, float delay, AnimationCurve? curveX, AnimationCurve? curveY, float x, float y) =>
        module.Keep(
            _target?.TweenLocalX(x, duration, delay).Eased(curveX), _target?.TweenLocalY(y, duration, delay).Eased(curveY));

    public void StartLocalFreeScale(
        Module module, float duration, float delay, AnimationCurve? curveX, AnimationCurve? curveY, float x, float y) =>
        module.Keep(
            _target?.TweenScaleX(x, duration, delay).Eased(curveX), _target?.TweenScaleY(y, duration, delay).Eased(curveY));

    public override void AfterLoad(Room room)
    {
        _isTakenUp = true;
        base.AfterLoad(room);
        _isTakenUp = false;
    }

    public override void BeforeSave(Room room)
    {
        base.BeforeSave(room);
        foreach (Module? module in modules ?? [])
        {
            if (module?.tweener is { } tween) module.savedProgress = tween.Elapsed;
        }
    }

    /// <summary>Stops all tweens of the target, also those of other modules.</summary>
    public void Halt(bool finish)
    {
        wasPaused = true;
        _target.KillTweens(finish);
        foreach (Module? module in modules ?? []) module?.Kill(); // those that a listener of the end has started meanwhile
        FinishHalt();
    }

    private static void Place(Transform target, AnimationType type, Vector2 value)
    {
        switch (type)
        {
            case AnimationType.Position: target.Position = value.WithZ(0); break;
            case AnimationType.LocalPosition: target.LocalPosition = value.WithZ(0); break;
            case AnimationType.Rotation: target.Angle = value.X; break;
            case AnimationType.LocalRotation: target.LocalAngle = value.X; break;
            case AnimationType.UniformScale or AnimationType.FreeScale: target.LocalScale = value.WithZ(0); break;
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
        Curves? curves = !on && module.separateSets ? module.curveRevert : module.curveExecute;
        curves ??= new Curves();
        AnimationCurve? x = curves.curveX;
        AnimationCurve? y = curves.curveY;
        Vector2 to = on ? module.value : module.origin;
        Vector2 size = on ? module.value : Vector2.One;
        switch (module.type)
        {
            case AnimationType.Position: StartMoveTweener(module, duration, delay, x, y, to.X, to.Y); break;
            case AnimationType.LocalPosition: StartLocalMoveTweener(module, duration, delay, x, y, to.X, to.Y); break;
            case AnimationType.FreeScale: StartLocalFreeScale(module, duration, delay, x, y, size.X, size.Y); break;
            case AnimationType.Rotation: module.Keep(_target?.TweenRotation(-to.X, duration, delay, mode).Eased(x)); break;
            case AnimationType.LocalRotation:
                module.Keep(_target?.TweenLocalRotation(-to.X, duration, delay, mode).Eased(x));
                break;
            case AnimationType.UniformScale: module.Keep(_target?.TweenScale(size.X, duration, delay).Eased(x)); break;
        }
    }
}

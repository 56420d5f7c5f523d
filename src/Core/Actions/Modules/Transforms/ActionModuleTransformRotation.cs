namespace Framework.Actions;

/// <summary>Swings a transform about z, out and back.</summary>
[Saved]
public class ActionModuleTransformRotation : ActionModuleTransformPart
{
    public PosRotType type;
    public RotateMode mode;
    public AnimateType animationType;
    public float rotation = 90; // degrees clockwise; but counter-clockwise when it changes by them
    public float origin; // degrees counter-clockwise, where a revert goes
    public float difference; // the step of the accumulating types

    /// <param name="value">Degrees clockwise.</param>
    /// <returns>A handle that holds only until the next run, which may reuse it.</returns>
    public Tween StartRotateTween(Transform target, PosRotType type, float value, float duration, float delay, Ease ease) =>
        Turn(target, type, -value, resumedFrom: value, new RunTiming(duration, delay, ease));

    public Tween StartRotateByValueTween(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        float to = (type == PosRotType.World ? target.Angle : target.LocalAngle) + (isExecute ? rotation : -rotation);
        return Turn(target, type, to, resumedFrom: to, RunTiming.Of(property, isExecute));
    }

    public void UpdateByAnimateType(int multiplier)
    {
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) rotation += multiplier * difference;
        if (animationType is AnimateType.Shifting) origin += multiplier * difference;
    }

    protected override Tween StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        if (animationType == AnimateType.ChangeBy) return StartRotateByValueTween(target, property, isExecute);

        var (duration, delay, ease) = RunTiming.Of(property, isExecute);
        Tween tween = StartRotateTween(target, type, isExecute ? rotation : -origin, duration, delay, ease);
        UpdateByAnimateType(isExecute ? 1 : -1);
        return tween;
    }

    private Tween Turn(Transform target, PosRotType space, float to, float resumedFrom, RunTiming timing)
    {
        TakeOver(target);
        if (space == PosRotType.World)
        {
            if (savedProgress != 0) target.Angle = resumedFrom;
            return Keep(target.TweenRotation(to, timing.Duration, timing.Delay, mode, reuse: _tweener).Eased(timing.Ease));
        }
        if (savedProgress != 0) target.LocalAngle = resumedFrom;
        return Keep(target.TweenLocalRotation(to, timing.Duration, timing.Delay, mode, reuse: _tweener).Eased(timing.Ease));
    }
}

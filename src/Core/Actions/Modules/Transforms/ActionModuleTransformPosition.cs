namespace Framework.Actions;

/// <summary>Slides a transform out and back.</summary>
[Saved]
public class ActionModuleTransformPosition : ActionModuleTransformPart
{
    public PosRotType type;
    public AnimateType animationType;
    public Vector2 offset; // where an execute goes, or by how much
    public Vector2 origin; // where a revert goes
    public Vector2 difference; // the step of the accumulating types

    /// <returns>A handle that holds only until the next run, which may reuse it.</returns>
    public Tween StartMoveTween(Transform target, PosRotType type, Vector2 value, float duration, float delay, Ease ease)
    {
        TakeOver(target);
        Vector3 to = value.WithZ(0);
        if (type == PosRotType.World)
        {
            if (savedProgress != 0) target.Position = to;
            return Keep(target.TweenPosition(to, duration, delay, reuse: _tweener).Eased(ease));
        }
        if (savedProgress != 0) target.LocalPosition = to;
        return Keep(target.TweenLocalPosition(to, duration, delay, reuse: _tweener).Eased(ease));
    }

    public void CalculateOffset(int multiplier)
    {
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) offset += multiplier * difference;
        if (animationType is AnimateType.Shifting) origin += multiplier * difference;
    }

    protected override Tween StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        var (duration, delay, ease) = RunTiming.Of(property, isExecute);
        int sign = isExecute ? 1 : -1;
        Vector2 to = isExecute ? offset : origin;
        if (animationType == AnimateType.ChangeBy)
            to = (type == PosRotType.World ? target.PositionXY : target.LocalXY) + sign * offset;

        Tween tween = StartMoveTween(target, type, to, duration, delay, ease);
        CalculateOffset(sign);
        return tween;
    }
}

namespace Framework.Actions;

/// <summary>Slides a transform to another position when executed, and back when reverted, like a drawer.</summary>
[Saved]
public class ActionModuleTransformPosition : ActionModuleTransformPart
{
    public PosRotType type;
    public AnimateType animationType;

    // In units. Runs change the first two if the animation type asks for that.
    public Vector2 offset; // where an execute goes; for AnimateType.ChangeBy, by how much a run moves the target
    public Vector2 origin; // where a revert goes
    public Vector2 difference; // the step for AnimateType.AccumulativeOffset and Shifting

    /// <returns>The tween. Don't keep it, because the next run reuses the object.</returns>
    public Tween StartMoveTween(Transform target, PosRotType space, Vector2 goal, float duration, float delay, Ease ease)
    {
        ReplaceRun(target);
        _tweener = space == PosRotType.World
            ? target.TweenPosition(goal.WithZ(0), duration, delay, reuse: _tweener)
            : target.TweenLocalPosition(goal.WithZ(0), duration, delay, reuse: _tweener);
        return _tweener.Eased(ease);
    }

    /// <summary>Moves the ends of the slide for the next run, if the animation type asks for that.</summary>
    /// <param name="steps">1 after an execute, -1 after a revert.</param>
    public void CalculateOffset(int steps)
    {
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) offset += steps * difference;
        if (animationType is AnimateType.Shifting) origin += steps * difference;
    }

    protected override Tween StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        (float duration, float delay, Ease ease) = RunTiming.Of(property, isExecute);
        int direction = isExecute ? 1 : -1;
        Vector2 goal = isExecute ? offset : origin;
        if (animationType == AnimateType.ChangeBy)
        {
            Vector2 present = type == PosRotType.World ? target.PositionXY : target.LocalXY;
            goal = present + direction * offset; // a revert moves the target back by the same way
        }
        Tween tween = StartMoveTween(target, type, goal, duration, delay, ease);
        CalculateOffset(direction);
        return tween;
    }
}

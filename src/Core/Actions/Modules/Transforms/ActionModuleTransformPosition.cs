namespace Framework.Actions;

/// <summary>Slides a transform to another position when executed, and back when reverted, like a drawer.</summary>
[Saved]
public class ActionModuleTransformPosition : ActionModuleTransformPart
{
    public PosRotType type;
    public AnimateType animationType;
    public Vector2 offset; // units: where an execute goes, or by how much for AnimateType.ChangeBy
    public Vector2 origin; // units: where a revert goes
    public Vector2 difference; // units: the step for AnimateType.AccumulativeOffset and Shifting

    /// <returns>The tween. The next run may use the same object again, so don't keep it.</returns>
    public Tween StartMoveTween(Transform target, PosRotType type, Vector2 value, float duration, float delay, Ease ease)
    {
        ReplaceRun(target);
        Vector3 goal = value.WithZ(0);
        _tweener = type == PosRotType.World
            ? target.TweenPosition(goal, duration, delay, reuse: _tweener)
            : target.TweenLocalPosition(goal, duration, delay, reuse: _tweener);
        return _tweener.Eased(ease);
    }

    /// <summary>Moves the ends of the slide for the next run, if the animation type asks for that.</summary>
    /// <param name="multiplier">How many steps: 1 after an execute, -1 after a revert.</param>
    public void CalculateOffset(int multiplier)
    {
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) offset += multiplier * difference;
        if (animationType is AnimateType.Shifting) origin += multiplier * difference;
    }

    protected override Tween StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        (float duration, float delay, Ease ease) = RunTiming.Of(property, isExecute);
        int direction = isExecute ? 1 : -1;
        Vector2 goal = isExecute ? offset : origin;
        if (animationType == AnimateType.ChangeBy)
        {
            Vector2 present = type == PosRotType.World ? target.PositionXY : target.LocalXY;
            goal = present + direction * offset;
        }
        Tween tween = StartMoveTween(target, type, goal, duration, delay, ease);
        CalculateOffset(direction);
        return tween;
    }
}

namespace Framework.Actions;

/// <summary>
/// Turns a transform to another angle when executed, and back when reverted, like a door or a lever. All angles are in degrees, and
/// counter-clockwise unless it says otherwise.
/// </summary>
[Saved]
public class ActionModuleTransformRotation : ActionModuleTransformPart
{
    public PosRotType type;
    public RotateMode mode;
    public AnimateType animationType;

    public float rotation = 90; // where an execute goes, clockwise; for AnimateType.ChangeBy, by how much it turns, counter-clockwise
    public float origin; // where a revert goes
    public float difference; // the step for AnimateType.AccumulativeOffset and Shifting; see UpdateByAnimateType

    /// <returns>The tween. Don't keep it, because the next run reuses the object.</returns>
    public Tween StartRotateTween(
        Transform target, PosRotType space, float clockwiseAngle, float duration, float delay, Ease ease) =>
        TurnTo(-clockwiseAngle, target, space, new RunTiming(duration, delay, ease));

    /// <summary>
    /// Turns the target by <see cref="rotation"/> from its present angle: counter-clockwise for an execute, clockwise for a revert.
    /// </summary>
    /// <returns>The tween. Don't keep it, because the next run reuses the object.</returns>
    public Tween StartRotateByValueTween(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        float present = type == PosRotType.World ? target.Angle : target.LocalAngle;
        float goal = isExecute ? present + rotation : present - rotation;
        return TurnTo(goal, target, type, RunTiming.Of(property, isExecute));
    }

    /// <summary>
    /// Moves the ends of the turn for the next run, if the animation type asks for that. A step moves the end of the executes clockwise,
    /// but that of the reverts counter-clockwise. So <see cref="ActionModule.AnimateType.Shifting"/> makes the whole turn wider at both
    /// ends.
    /// </summary>
    /// <param name="steps">1 after an execute, -1 after a revert.</param>
    public void UpdateByAnimateType(int steps)
    {
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) rotation += steps * difference;
        if (animationType is AnimateType.Shifting) origin += steps * difference;
    }

    protected override Tween StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        if (animationType == AnimateType.ChangeBy) return StartRotateByValueTween(target, property, isExecute);

        float goal = isExecute ? -rotation : origin;
        Tween tween = TurnTo(goal, target, type, RunTiming.Of(property, isExecute));
        UpdateByAnimateType(isExecute ? 1 : -1);
        return tween;
    }

    private Tween TurnTo(float angle, Transform target, PosRotType space, RunTiming timing)
    {
        ReplaceRun(target);
        _tweener = space == PosRotType.World
            ? target.TweenRotation(angle, timing.Duration, timing.Delay, mode, reuse: _tweener)
            : target.TweenLocalRotation(angle, timing.Duration, timing.Delay, mode, reuse: _tweener);
        return _tweener.Eased(timing.Ease);
    }
}

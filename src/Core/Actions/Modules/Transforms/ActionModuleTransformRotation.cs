namespace Framework.Actions;

/// <summary>Turns a transform to another angle when executed, and back when reverted, like a door or a lever.</summary>
[Saved]
public class ActionModuleTransformRotation : ActionModuleTransformPart
{
    public PosRotType type;
    public RotateMode mode;
    public AnimateType animationType;

    // Degrees. Mind the directions: an execute goes to `rotation`, which counts clockwise. Only for AnimateType.ChangeBy it counts
    // counter-clockwise. A revert goes to `origin`, which counts counter-clockwise.
    public float rotation = 90;
    public float origin;
    public float difference; // the step for AnimateType.AccumulativeOffset and Shifting

    /// <param name="value">Degrees clockwise.</param>
    /// <returns>The tween. The next run may use the same object again, so don't keep it.</returns>
    public Tween StartRotateTween(Transform target, PosRotType type, float value, float duration, float delay, Ease ease) =>
        Turn(target, type, goal: -value, startIfAhead: value, new RunTiming(duration, delay, ease));

    /// <summary>
    /// Turns the target by <see cref="rotation"/> from its present angle: counter-clockwise for an execute, clockwise for a revert.
    /// </summary>
    /// <returns>The tween. The next run may use the same object again, so don't keep it.</returns>
    public Tween StartRotateByValueTween(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        float present = type == PosRotType.World ? target.Angle : target.LocalAngle;
        float goal = isExecute ? present + rotation : present - rotation;
        return Turn(target, type, goal, startIfAhead: goal, RunTiming.Of(property, isExecute));
    }

    /// <summary>Moves the ends of the turn for the next run, if the animation type asks for that.</summary>
    /// <param name="multiplier">How many steps: 1 after an execute, -1 after a revert.</param>
    public void UpdateByAnimateType(int multiplier)
    {
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) rotation += multiplier * difference;
        if (animationType is AnimateType.Shifting) origin += multiplier * difference;
    }

    protected override Tween StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        if (animationType == AnimateType.ChangeBy) return StartRotateByValueTween(target, property, isExecute);

        (float duration, float delay, Ease ease) = RunTiming.Of(property, isExecute);
        float clockwiseGoal = isExecute ? rotation : -origin;
        Tween tween = StartRotateTween(target, type, clockwiseGoal, duration, delay, ease);
        UpdateByAnimateType(isExecute ? 1 : -1);
        return tween;
    }

    /// <param name="goal">Degrees counter-clockwise.</param>
    /// <param name="startIfAhead">
    /// The angle at which the target starts if <see cref="ActionModuleTransformPart.savedProgress"/> is set.
    /// </param>
    private Tween Turn(Transform target, PosRotType space, float goal, float startIfAhead, RunTiming timing)
    {
        ReplaceRun(target);
        if (space == PosRotType.World)
        {
            if (savedProgress != 0) target.Angle = startIfAhead;
            return TrackTween(target.TweenRotation(goal, timing.Duration, timing.Delay, mode, reuse: _tweener).Eased(timing.Ease));
        }
        if (savedProgress != 0) target.LocalAngle = startIfAhead;
        return TrackTween(target.TweenLocalRotation(goal, timing.Duration, timing.Delay, mode, reuse: _tweener).Eased(timing.Ease));
    }
}

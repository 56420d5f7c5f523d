namespace Framework.Actions;

/// <summary>Turns a transform to another angle when executed, and back when reverted, like a door or a lever.</summary>
[Saved]
public class ActionModuleTransformRotation : ActionModuleTransformPart
{
    public PosRotType type;
    public RotateMode mode;
    public AnimateType animationType;

    public float rotation = 90; // where an execute goes: degrees clockwise. Only for AnimateType.ChangeBy, they are counter-clockwise.
    public float origin; // where a revert goes: degrees counter-clockwise
    public float difference; // degrees: the step for AnimateType.AccumulativeOffset and Shifting

    /// <param name="value">Degrees clockwise.</param>
    /// <returns>The tween. The next run may use the same object again, so don't keep it.</returns>
    public Tween StartRotateTween(Transform target, PosRotType type, float value, float duration, float delay, Ease ease) =>
        TurnTo(-value, target, type, new RunTiming(duration, delay, ease));

    /// <summary>
    /// Turns the target by <see cref="rotation"/> from its present angle: counter-clockwise for an execute, clockwise for a revert.
    /// </summary>
    /// <returns>The tween. The next run may use the same object again, so don't keep it.</returns>
    public Tween StartRotateByValueTween(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        float present = type == PosRotType.World ? target.Angle : target.LocalAngle;
        float goal = isExecute ? present + rotation : present - rotation;
        return TurnTo(goal, target, type, RunTiming.Of(property, isExecute));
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

        float goal = isExecute ? -rotation : origin;
        Tween tween = TurnTo(goal, target, type, RunTiming.Of(property, isExecute));
        UpdateByAnimateType(isExecute ? 1 : -1);
        return tween;
    }

    /// <param name="goal">Degrees counter-clockwise, as everywhere but in <see cref="rotation"/>.</param>
    private Tween TurnTo(float goal, Transform target, PosRotType space, RunTiming timing)
    {
        ReplaceRun(target);
        _tweener = space == PosRotType.World
            ? target.TweenRotation(goal, timing.Duration, timing.Delay, mode, reuse: _tweener)
            : target.TweenLocalRotation(goal, timing.Duration, timing.Delay, mode, reuse: _tweener);
        return _tweener.Eased(timing.Ease);
    }
}

namespace Framework.Actions;

/// <summary>Makes a transform larger or smaller when executed, by a factor or to a size in units, and undoes it when reverted.</summary>
[Saved]
public class ActionModuleTransformScale : ActionModuleTransformPart
{
    public ScaleType scaleType; // what the numbers of `scale` mean
    public SizingType sizeType; // for UniformWidthSize and UniformHeightSize only
    public DynamicType dynamicType; // only the save format asks for this
    public AnimateType animationType;
    public Vector3 scale = Vector3.One; // the factors or units to which an execute goes
    public Vector3 origin = Vector3.One; // the factors to which a revert goes
    public Vector3 difference; // the step for AnimateType.AccumulativeOffset and Shifting

    /// <summary>Returns the width and height of the target's sprites.</summary>
    public static Vector3 OriginalSize(Transform target) => target.GameObject.CalculateBoundsFromRenderers().Size.WithZ(1);

    /// <summary>Whether the sizing type allows a change from one value to the other.</summary>
    public bool Valid(float oldValue, float newValue) => sizeType switch
    {
        SizingType.ShrinkOnly => newValue <= oldValue,
        SizingType.StretchOnly => newValue >= oldValue,
        _ => true,
    };

    /// <summary>
    /// Moves the ends of the change for the next run, if the animation type asks for that. Unlike for positions and angles, the owner must
    /// call this.
    /// </summary>
    /// <param name="multiplier">How many steps: 1 after an execute, -1 after a revert.</param>
    public void UpdateByAnimateType(int multiplier)
    {
        Vector3 step = multiplier * difference;
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) scale = (scale + step).WithZ(1);
        if (animationType is AnimateType.Shifting) origin = (origin + step).WithZ(1);
    }

    protected override Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        ReplaceRun(target);
        if (isExecute) scale.Z = 1;
        Vector3? goal = isExecute ? FindExecutedScale(target) : origin;
        if (goal is null) return null;

        (float duration, float delay, Ease ease) = RunTiming.Of(property, isExecute);
        if (isExecute && scaleType == ScaleType.FreeScale) ease = Ease.Default; // this scale type ignores the chosen ease
        _tweener = target.TweenScale(goal.Value, duration, delay, reuse: _tweener);
        return _tweener.Eased(ease);
    }

    /// <returns>The factors to which an execute goes, or null if it changes nothing.</returns>
    private Vector3? FindExecutedScale(Transform target)
    {
        switch (scaleType)
        {
            case ScaleType.UniformScale: return new Vector3(scale.X);
            case ScaleType.FreeScale: return scale;
            case ScaleType.UniformWidthSize: return FindFactor(scale.X, OriginalSize(target).X);
            case ScaleType.UniformHeightSize: return FindFactor(scale.Y, OriginalSize(target).Y);
            case ScaleType.FixedSize: return OriginalSize(target) is { X: > 0, Y: > 0 } size ? scale / size : null;
            default:
                Warn($"{GetType().Name} scale {scaleType} not implemented!");
                return null;
        }
    }

    /// <returns>The factor, the same for all axes, that gives a sprite the wanted size, or null if the sizing type forbids it.</returns>
    private Vector3? FindFactor(float wantedSize, float size)
    {
        float factor = wantedSize / size;
        bool isAllowed = size > 0 && Valid(size, factor); // mind that this compares the size with the factor, and not with the wanted size
        return isAllowed ? new Vector3(factor) : null;
    }
}

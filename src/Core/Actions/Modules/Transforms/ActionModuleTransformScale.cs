namespace Framework.Actions;

/// <summary>Makes a transform larger or smaller when executed, by a factor or to a size in units, and undoes it when reverted.</summary>
[Saved]
public class ActionModuleTransformScale : ActionModuleTransformPart
{
    public ScaleType scaleType; // what the numbers of "scale" mean
    public SizingType sizeType; // for UniformWidthSize and UniformHeightSize only
    public DynamicType dynamicType; // nothing reads this; only the save format asks for it
    public AnimateType animationType; // without effect on runs, because only UpdateByAnimateType reads this, and nothing calls it

    // Only x and y count in these.
    public Vector3 scale = Vector3.One; // the goal of an execute: factors or units, as scaleType says
    public Vector3 origin = Vector3.One; // the goal of a revert: always factors
    public Vector3 difference; // the step of UpdateByAnimateType

    /// <summary>Returns the width and height that the target's sprites have at a scale of 1, in units.</summary>
    public static Vector3 OriginalSize(Transform target)
    {
        Vector3 present = target.LocalScale;
        target.LocalScale = Vector3.One;
        Vector2 size = target.GameObject.CalculateBoundsFromRenderers().Size;
        target.LocalScale = present;
        return size.WithZ(1);
    }

    /// <summary>Returns whether the sizing type allows a change from one value to the other.</summary>
    public bool Valid(float oldValue, float newValue) => sizeType switch
    {
        SizingType.ShrinkOnly => newValue <= oldValue,
        SizingType.StretchOnly => newValue >= oldValue,
        _ => true,
    };

    /// <summary>
    /// Moves the goals by a step, if the animation type asks for that. Unlike other parts, a scale doesn't do so at each run.
    /// </summary>
    /// <param name="steps">1 after an execute, -1 after a revert.</param>
    public void UpdateByAnimateType(int steps)
    {
        Vector3 step = steps * difference;
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) scale = (scale + step).WithZ(1);
        if (animationType is AnimateType.Shifting) origin = (origin + step).WithZ(1);
    }

    protected override Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        ReplaceRun(target);
        if (isExecute) scale.Z = 1; // pictures are flat
        Vector3? goal = isExecute ? FindExecutedScale(target) : origin;
        if (goal is null) return null;

        (float duration, float delay, Ease ease) = RunTiming.Of(property, isExecute);
        bool ignoresEase = isExecute && scaleType == ScaleType.FreeScale;
        if (ignoresEase) ease = Ease.Default;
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

    /// <summary>Finds the factor that gives a sprite the wanted width or height.</summary>
    /// <param name="size">The width or height at a scale of 1. 0 if there is no sprite.</param>
    /// <returns>The factor for all axes, or null if the sizing type forbids it or there is no sprite.</returns>
    private Vector3? FindFactor(float wantedSize, float size)
    {
        if (size <= 0) return null;
        float factor = wantedSize / size;

        // This compares the factor with the size, and not with 1: a picture of 4 units may "shrink" to three times its size.
        bool isAllowed = Valid(size, factor);
        return isAllowed ? new Vector3(factor) : null;
    }
}

namespace Framework.Actions;

/// <summary>Grows or shrinks a transform, by a factor or to a size in the world, and back.</summary>
[Saved]
public class ActionModuleTransformScale : ActionModuleTransformPart
{
    public ScaleType scaleType;
    public SizingType sizeType;
    public DynamicType dynamicType; // only the save format asks for it
    public AnimateType animationType;
    public Vector3 scale = Vector3.One; // a factor or a size, by the scale type
    public Vector3 origin = Vector3.One; // where a revert goes
    public Vector3 difference;

    /// <summary>The width and height of the target's sprites at scale 1.</summary>
    public static Vector3 OriginalSize(Transform target) => target.GameObject.CalculateBoundsFromRenderers().Size.WithZ(1);

    /// <summary>Whether the sizing type allows a change from one value to the other.</summary>
    public bool Valid(float oldValue, float newValue) => sizeType switch
    {
        SizingType.ShrinkOnly => newValue <= oldValue,
        SizingType.StretchOnly => newValue >= oldValue,
        _ => true,
    };

    /// <summary>Steps the values of an accumulating type. Runs do not call it; an owner may.</summary>
    public void UpdateByAnimateType(int multiplier)
    {
        Vector3 step = multiplier * difference;
        if (animationType is AnimateType.AccumulativeOffset or AnimateType.Shifting) scale = (scale + step).WithZ(1);
        if (animationType is AnimateType.Shifting) origin = (origin + step).WithZ(1);
    }

    protected override Tween? StartRun(Transform target, ActionBasicProperty? property, bool isExecute)
    {
        TakeOver(target);
        if (isExecute) scale.Z = 1;
        if ((isExecute ? ExecutedScale(target) : origin) is not { } to) return null;

        var (duration, delay, ease) = RunTiming.Of(property, isExecute);
        if (isExecute && scaleType == ScaleType.FreeScale) ease = Ease.Default;
        if (savedProgress != 0) target.LocalScale = isExecute ? origin : scale;
        return Keep(target.TweenScale(to, duration, delay, reuse: _tweener).Eased(ease));
    }

    private Vector3? ExecutedScale(Transform target)
    {
        switch (scaleType)
        {
            case ScaleType.UniformScale: return new Vector3(scale.X);
            case ScaleType.FreeScale: return scale;
            case ScaleType.UniformWidthSize: return Fitted(scale.X, OriginalSize(target).X);
            case ScaleType.UniformHeightSize: return Fitted(scale.Y, OriginalSize(target).Y);
            case ScaleType.FixedSize: return OriginalSize(target) is { X: > 0, Y: > 0 } size ? scale / size : null;
            default:
                Warn($"{GetType().Name} scale {scaleType} not implemented!");
                return null;
        }
    }

    private Vector3? Fitted(float wanted, float size) =>
        size > 0 && Valid(size, wanted / size) ? new Vector3(wanted / size) : null;
}

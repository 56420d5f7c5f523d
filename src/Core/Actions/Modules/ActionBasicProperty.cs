namespace Framework.Actions;

/// <summary>How an effect gathers and loses speed. The numbers are saved.</summary>
public enum EaseType
{
    EaseInOut = 0, EaseIn = 10, EaseOut = 20,
    BackInOut = 30, BackIn = 31, BackOut = 32,
    ElasticInOut = 40, ElasticIn = 41, ElasticOut = 42,
    BounceInOut = 50, BounceIn = 51, BounceOut = 52,
    Linear = 100,
}

/// <summary>The timing of an effect, in seconds: "in" is for executing, "out" for reverting.</summary>
[Saved]
public class ActionBasicProperty
{
    public float duration;
    public float inDelay;
    public EaseType inEase;
    public float outDelay;
    public EaseType outEase;

    public ActionBasicProperty() { }

    public ActionBasicProperty(ActionBasicProperty other) : this(other.duration, other.inDelay, 0)
    {
        inEase = other.inEase;
        outDelay = other.outDelay;
        outEase = other.outEase;
    }

    /// <param name="outDelay">If negative, the same as the other delay.</param>
    public ActionBasicProperty(float duration, float inDelay, float outDelay)
    {
        this.duration = duration;
        this.inDelay = inDelay;
        this.outDelay = outDelay < 0 ? inDelay : outDelay;
    }

    public float totalDuration => duration + inDelay + outDelay;

    public static Ease GetEase(EaseType type) => type switch
    {
        EaseType.EaseInOut => Ease.InOutCirc,
        EaseType.EaseIn => Ease.InCirc,
        EaseType.EaseOut => Ease.OutCirc,
        EaseType.BackInOut => Ease.InOutBack,
        EaseType.BackIn => Ease.InBack,
        EaseType.BackOut => Ease.OutBack,
        EaseType.ElasticInOut => Ease.InOutElastic,
        EaseType.ElasticIn => Ease.InElastic,
        EaseType.ElasticOut => Ease.OutElastic,
        EaseType.BounceInOut => Ease.InOutBounce,
        EaseType.BounceIn => Ease.InBounce,
        EaseType.BounceOut => Ease.OutBounce,
        _ => Ease.Linear,
    };

    /// <summary>Takes as much of the cut from the value as it has, and returns what is left of the cut.</summary>
    public static float Cut(ref float value, float cut)
    {
        float taken = MathF.Min(value, cut);
        value -= taken;
        return cut - taken;
    }

    public Ease GetInEase() => GetEase(inEase);

    public Ease GetOutEase() => GetEase(outEase);

    /// <summary>Takes time away in the order in which an execute spends it.</summary>
    public void CutExecuteDuration(float cut)
    {
        if (cut > 0) Cut(ref outDelay, Cut(ref duration, Cut(ref inDelay, cut)));
    }

    /// <summary>Takes time away in the order in which a revert spends it.</summary>
    public void CutRevertDuration(float cut)
    {
        if (cut > 0) Cut(ref inDelay, Cut(ref duration, Cut(ref outDelay, cut)));
    }
}

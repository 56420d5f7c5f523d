namespace Framework.Actions;

/// <summary>
/// How an effect gathers speed (in) and loses it (out). The first three follow a circle, as <see cref="Ease.InCirc"/> does. The numbers are
/// saved, so they can't change.
/// </summary>
public enum EaseType
{
    EaseInOut = 0, EaseIn = 10, EaseOut = 20,
    BackInOut = 30, BackIn = 31, BackOut = 32,
    ElasticInOut = 40, ElasticIn = 41, ElasticOut = 42,
    BounceInOut = 50, BounceIn = 51, BounceOut = 52,
    Linear = 100,
}

/// <summary>
/// The timing of an effect, in seconds. Executing and reverting take equally long, but each has a delay and an ease of its own: those named
/// "in" are for executing, and those named "out" for reverting.
/// </summary>
[Saved]
public class ActionBasicProperty
{
    public float duration; // without the delay
    public float inDelay;
    public EaseType inEase;
    public float outDelay;
    public EaseType outEase;

    public ActionBasicProperty() { }

    public ActionBasicProperty(ActionBasicProperty other)
    {
        duration = other.duration;
        inDelay = other.inDelay;
        inEase = other.inEase;
        outDelay = other.outDelay;
        outEase = other.outEase;
    }

    /// <param name="outDelay">If negative, <paramref name="inDelay"/> is used for both.</param>
    public ActionBasicProperty(float duration, float inDelay, float outDelay)
    {
        this.duration = duration;
        this.inDelay = inDelay;
        this.outDelay = outDelay < 0 ? inDelay : outDelay;
    }

    /// <summary>
    /// The duration and both delays. <see cref="ActionModule.tweenProgress"/> is a share of this time. A run has only one of the
    /// delays, so if the other isn't 0, the run ends before that share is 1.
    /// </summary>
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

    /// <summary>Shortens a time by a number of seconds, but not below zero.</summary>
    /// <returns>How many of these seconds are left to be cut from another time.</returns>
    public static float Cut(ref float value, float cut)
    {
        float taken = MathF.Min(value, cut);
        value -= taken;
        return cut - taken;
    }

    public Ease GetInEase() => GetEase(inEase);

    public Ease GetOutEase() => GetEase(outEase);

    /// <summary>
    /// Skips the first seconds of executing: first those of its delay, then those of the effect. What is left shortens the other delay.
    /// </summary>
    public void CutExecuteDuration(float cut)
    {
        if (cut <= 0) return;
        float left = Cut(ref inDelay, cut);
        left = Cut(ref duration, left);
        Cut(ref outDelay, left);
    }

    /// <summary>
    /// Skips the first seconds of reverting: first those of its delay, then those of the effect. What is left shortens the other delay.
    /// </summary>
    public void CutRevertDuration(float cut)
    {
        if (cut <= 0) return;
        float left = Cut(ref outDelay, cut);
        left = Cut(ref duration, left);
        Cut(ref inDelay, left);
    }
}

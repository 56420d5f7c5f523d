namespace Engine;

// What is set on the handle directly after making a tween. Each call gives the tween back, so that they chain.
public abstract partial class Tween
{
    private Ease _ease;
    private float _amplitude = 1f;
    private AnimationCurve? _curve;

    /// <summary>How often it plays, or <see cref="ENDLESS"/>.</summary>
    public int Loops { get; private set; } = 1;

    public LoopKind LoopKind { get; private set; }

    public bool IsEndless => Loops == ENDLESS;

    public bool IsSpeedBased { get; private set; }

    public bool IsUnscaled { get; private set; }

    /// <summary>A second object whose tweens it counts among.</summary>
    internal Object? Owner { get; set; }

    /// <summary>It stays active after completing, so that it can be rewound.</summary>
    internal bool IsKept { get; set; }

    /// <summary>The value given is added to the start value.</summary>
    internal bool IsRelative { get; set; }

    /// <summary>It runs from the value given to the one that it finds.</summary>
    internal bool IsFromEnd { get; set; }

    /// <inheritdoc cref="Easing.Evaluate" path="/param"/>
    public Tween Eased(Ease ease, float amplitude = 1f)
    {
        _ease = ease;
        _amplitude = amplitude;
        _curve = null;
        return this;
    }

    /// <summary>Follows a curve over 0…1, and so ends wherever the curve does. None leaves the ease as it is.</summary>
    public Tween Eased(AnimationCurve? curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Plays so many times, at least once; any number below 0 is endless. The delay comes only once.</summary>
    public Tween Looping(int loops = ENDLESS, LoopKind kind = LoopKind.Restart)
    {
        Loops = loops < 0 ? ENDLESS : Math.Max(loops, 1);
        LoopKind = kind;
        return this;
    }

    /// <summary>Takes the seconds given for a speed: units a second, or degrees for a rotation.</summary>
    public Tween SpeedBased(bool isSpeedBased = true)
    {
        IsSpeedBased = isSpeedBased;
        return this;
    }

    /// <summary>Runs whatever the time scale is.</summary>
    public Tween Unscaled(bool isUnscaled = true)
    {
        IsUnscaled = isUnscaled;
        return this;
    }

    public Tween WhenStepped(Action? handler)
    {
        Stepped += handler;
        return this;
    }

    public Tween WhenComplete(Action? handler)
    {
        Completed += handler;
        return this;
    }

    public Tween WhenKilled(Action? handler)
    {
        Killed += handler;
        return this;
    }

    /// <summary>A sequence that plays this tween and then the next; it belongs to this one's target.</summary>
    /// <remarks>
    /// Its parts must have a known length: none may be endless or speed-based. One of no length and no delay has written
    /// its end value when it was made, here as anywhere.
    /// </remarks>
    public virtual Tween Then(Tween next) => new SequenceTween(this).Launch().Then(next);

    private protected float Progress(float fraction) => _curve?.Evaluate(fraction) ?? _ease.Evaluate(fraction, _amplitude);

    private void ResetOptions()
    {
        Eased(default(Ease)).Looping(1);
        IsSpeedBased = IsUnscaled = IsKept = IsRelative = IsFromEnd = false;
        Owner = null;
    }
}

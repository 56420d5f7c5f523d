namespace Engine;

// How a tween runs. Set this directly after starting the tween, before its first frame. Each method returns the tween, for further calls.
public abstract partial class Tween
{
    private Ease _ease;
    private float _easeAmplitude = 1f;
    private AnimationCurve? _curve; // takes the place of the ease, unless it is null

    /// <summary>How often this tween plays, or <see cref="ENDLESS"/>.</summary>
    public int Loops { get; private set; } = 1;

    public LoopKind LoopKind { get; private set; }

    public bool IsEndless => Loops == ENDLESS;

    public bool IsSpeedBased { get; private set; }

    /// <summary>Whether this tween ignores <see cref="Time.Scale"/>, and so runs on while that is 0.</summary>
    public bool IsUnscaled { get; private set; }

    /// <summary>
    /// A second object to which this tween belongs, besides <see cref="Target"/>. Killing that object's tweens ends it too.
    /// </summary>
    internal Object? Owner { get; set; }

    /// <summary>Whether this tween stays active after completing, so that it can be rewound.</summary>
    internal bool IsKept { get; set; }

    /// <summary>Whether the given value is added to the start value, instead of being the end value itself.</summary>
    internal bool IsRelative { get; set; }

    /// <summary>Whether this tween runs from the given value to the one that it finds, instead of the other way round.</summary>
    internal bool IsFromEnd { get; set; }

    /// <summary>Sets how this tween gathers and loses speed. Without this call it is <see cref="Ease.OutQuad"/>.</summary>
    /// <inheritdoc cref="Easing.Evaluate" path="/param"/>
    public Tween Eased(Ease ease, float amplitude = 1f)
    {
        _ease = ease;
        _easeAmplitude = amplitude;
        _curve = null;
        return this;
    }

    /// <summary>Lets a curve say how far this tween has come, instead of an ease.</summary>
    /// <param name="curve">
    /// Gives the progress (0 is the start value, 1 the end value) at each time from 0 to 1. The tween ends where the curve ends, even if
    /// that is not at 1. Null keeps the ease.
    /// </param>
    public Tween Eased(AnimationCurve? curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Makes this tween play several times. The delay comes only before the first time.</summary>
    /// <param name="loops">At least 1. Any number below 0 is endless.</param>
    public Tween Looping(int loops = ENDLESS, LoopKind kind = LoopKind.Restart)
    {
        Loops = loops < 0 ? ENDLESS : Math.Max(loops, 1);
        LoopKind = kind;
        return this;
    }

    /// <summary>
    /// Makes the number that was given as seconds count as a speed: units a second, or degrees a second for a rotation.
    /// </summary>
    public Tween SpeedBased(bool isSpeedBased = true)
    {
        IsSpeedBased = isSpeedBased;
        return this;
    }

    /// <summary>Makes this tween ignore <see cref="Time.Scale"/>.</summary>
    public Tween Unscaled(bool isUnscaled = true)
    {
        IsUnscaled = isUnscaled;
        return this;
    }

    /// <summary>Adds a handler of <see cref="Stepped"/>: in each frame, after a new value was written.</summary>
    public Tween WhenStepped(Action? handler)
    {
        Stepped += handler;
        return this;
    }

    /// <summary>Adds a handler of <see cref="Completed"/>. It is not called if this tween is killed before its end.</summary>
    public Tween WhenComplete(Action? handler)
    {
        Completed += handler;
        return this;
    }

    /// <summary>Adds a handler of <see cref="Killed"/>.</summary>
    public Tween WhenKilled(Action? handler)
    {
        Killed += handler;
        return this;
    }

    /// <summary>Makes a sequence, which plays this tween and then the next one.</summary>
    /// <param name="next">
    /// Neither endless nor speed-based, as its length must be known. If it has neither a length nor a delay, it has already written its end
    /// value when it was made, and doesn't wait for its turn.
    /// </param>
    /// <returns>The sequence. It belongs to the target of its first tween.</returns>
    public virtual Tween Then(Tween next) => new SequenceTween(this).Launch().Then(next);

    /// <summary>Returns how far the value has come (0 is the start, 1 the end) after a fraction of the loop's time.</summary>
    private protected float Progress(float fraction) => _curve?.Evaluate(fraction) ?? _ease.Evaluate(fraction, _easeAmplitude);

    private void ResetOptions()
    {
        Eased(Ease.Default).Looping(1);
        IsSpeedBased = IsUnscaled = IsKept = IsRelative = IsFromEnd = false;
        Owner = null;
    }
}

namespace Engine;

/// <summary>Takes a property straight to a value.</summary>
internal sealed class ValueTween<TTarget>(TTarget target, AnimatedProperty<TTarget, Vector4> property, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly TTarget _target = target;
    private readonly AnimatedProperty<TTarget, Vector4> _property = property;
    private Vector4 _from;
    private Vector4 _to;

    /// <summary>All axes do the same, so a speed is that of one of them.</summary>
    private bool IsUniform { get; set; }

    private protected override float Distance => IsUniform ? MathF.Abs(_to.X - _from.X) : Vector4.Distance(_from, _to);

    public static Tween Start(
        TTarget target, AnimatedProperty<TTarget, Vector4> property, Vector4 to, float seconds, float delay, Tween? reuse,
        bool isUniform = false)
    {
        if (reuse is not ValueTween<TTarget> tween || tween._property != property || !tween.TryRenew(target, seconds, delay))
            tween = new ValueTween<TTarget>(target, property, seconds, delay);
        tween._to = to;
        tween.IsUniform = isUniform;
        return tween.Launch();
    }

    private protected override void ReadStart()
    {
        _from = _property.Read(_target);
        if (IsRelative) _to += _from;
        if (IsFromEnd) (_from, _to) = (_to, _from);
    }

    private protected override void Write(float fraction) =>
        _property.Write(_target, AnimatedProperties.Blend(_from, _to, Progress(fraction)));
}

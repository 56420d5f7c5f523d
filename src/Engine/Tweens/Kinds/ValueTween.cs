namespace Engine;

/// <summary>
/// Takes a property, such as a position or a colour, from its present value straight to another. Most tweens are of this kind.
/// </summary>
internal sealed class ValueTween<TTarget>(TTarget target, AnimatedProperty<TTarget, Vector4> property, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly TTarget _target = target;
    private readonly AnimatedProperty<TTarget, Vector4> _property = property;
    private Vector4 _from;
    private Vector4 _to;
    private bool _isUniform; // whether all axes change alike, so that the first one stands for all

    private protected override float Distance => _isUniform ? MathF.Abs(_to.X - _from.X) : Vector4.Distance(_from, _to);

    /// <param name="property">Values with fewer than four numbers have 0 in the others: see <see cref="AnimatedProperties"/>.</param>
    /// <param name="reuse">An earlier tween, which is used again if possible: see <see cref="Tween"/>.</param>
    /// <param name="isUniform">
    /// Whether all axes change alike, as when a thing grows. The speed of a speed-based tween is then that of one axis.
    /// </param>
    public static Tween Start(
        TTarget target, AnimatedProperty<TTarget, Vector4> property, Vector4 to, float seconds, float delay, Tween? reuse,
        bool isUniform = false)
    {
        var former = reuse as ValueTween<TTarget>;
        bool canReuse = former?._property == property && former.TryReuse(target, seconds, delay);
        ValueTween<TTarget> tween = canReuse ? former! : new ValueTween<TTarget>(target, property, seconds, delay);
        tween._to = to;
        tween._isUniform = isUniform;
        return tween.Launch();
    }

    private protected override void ReadStart()
    {
        _from = _property.Read(_target);
        if (IsRelative) _to += _from; // only once, because this is called once in the life of a tween
        if (IsFromEnd) (_from, _to) = (_to, _from);
    }

    private protected override void Write(float fraction) =>
        _property.Write(_target, AnimatedProperties.Blend(_from, _to, Progress(fraction)));
}

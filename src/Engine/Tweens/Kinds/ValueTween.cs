namespace Engine;

/// <summary>Takes a property straight to a value.</summary>
internal sealed class ValueTween<TTarget>(
    TTarget target, AnimatedProperty<TTarget, Vector4> property, Vector4 to, float seconds, float delay)
    : Tween(target, seconds, delay)
{
    private readonly TTarget _target = target;
    private Vector4 _from, _to = to;

    /// <summary>All axes do the same, so a speed is that of one of them.</summary>
    public bool IsUniform { get; init; }

    private protected override float Distance => IsUniform ? MathF.Abs(_to.X - _from.X) : Vector4.Distance(_from, _to);

    private protected override void ReadStart()
    {
        _from = property.Read(_target);
        if (IsRelative) _to += _from;
        if (IsFromEnd) (_from, _to) = (_to, _from);
    }

    private protected override void Write(float fraction) =>
        property.Write(_target, AnimatedProperties.Blend(_from, _to, Progress(fraction)));
}

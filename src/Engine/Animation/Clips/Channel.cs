namespace Engine;

internal delegate T Blend<T>(T from, T to, float progress);

/// <summary>One property of one object, as an animator drives it.</summary>
internal abstract class Channel
{
    public abstract bool IsAlive { get; }

    /// <summary>Notes the present value as the one that the next state blends away from.</summary>
    public abstract void Hold();

    /// <summary>Goes back, by the weight, to the value that it had before any clip drove it.</summary>
    public abstract void Rest(float weight);
}

internal sealed class Channel<TTarget, TValue>(TTarget target, AnimatedProperty<TTarget, TValue> property, Blend<TValue>? blend)
    : Channel where TTarget : class
{
    private readonly TValue _rest = property.Read(target);
    private TValue _held = property.Read(target);

    public override bool IsAlive => Object.IsAlive(target);

    public override void Hold()
    {
        if (IsAlive) _held = property.Read(target);
    }

    public override void Rest(float weight) => Write(_rest, weight);

    public void Write(TValue value, float weight)
    {
        if (IsAlive) property.Write(target, weight < 1f && blend is not null ? blend(_held, value, weight) : value);
    }
}

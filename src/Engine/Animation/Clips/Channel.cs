namespace Engine;

/// <summary>Returns the value between two others: <paramref name="from"/> at a progress of 0, <paramref name="to"/> at 1.</summary>
internal delegate T Blend<T>(T from, T to, float progress);

/// <summary>One property of one object that an animator changes, such as the angle of a dog's leg.</summary>
internal abstract class Channel
{
    /// <summary>False once the object was destroyed. Writing to it then does nothing.</summary>
    public abstract bool IsAlive { get; }

    /// <summary>Remembers the present value as the one from which the next clip is blended in.</summary>
    public abstract void BeginBlend();

    /// <summary>Gives the property back the value that it had before any clip.</summary>
    /// <param name="weight">How far the blend has come, from 0 (the value at its beginning) to 1 (the value before any clip).</param>
    public abstract void ReturnToRest(float weight);
}

/// <param name="blend">Mixes two values. Null for a property that can only jump, such as the picture that is shown.</param>
internal sealed class Channel<TTarget, TValue>(TTarget target, AnimatedProperty<TTarget, TValue> property, Blend<TValue>? blend)
    : Channel where TTarget : class
{
    private readonly TValue _restValue = property.Read(target); // before any clip
    private TValue _valueBeforeBlend = property.Read(target);

    public override bool IsAlive => Object.IsAlive(target);

    public override void BeginBlend()
    {
        if (IsAlive) _valueBeforeBlend = property.Read(target);
    }

    public override void ReturnToRest(float weight) => Write(_restValue, weight);

    /// <param name="weight">How far the blend has come, from 0 (the value at its beginning) to 1 (the given value).</param>
    public void Write(TValue value, float weight)
    {
        if (!IsAlive) return;
        if (weight < 1f && blend is not null) property.Write(target, blend(_valueBeforeBlend, value, weight));
        else property.Write(target, value);
    }
}

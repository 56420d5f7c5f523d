namespace Engine;

/// <summary>Reads and writes one property of an object, such as a transform's position, for tweens and animation clips.</summary>
internal sealed class AnimatedProperty<TTarget, TValue>(Func<TTarget, TValue> read, Action<TTarget, TValue> write)
{
    public TValue Read(TTarget target) => read(target);

    public void Write(TTarget target, TValue value) => write(target, value);
}

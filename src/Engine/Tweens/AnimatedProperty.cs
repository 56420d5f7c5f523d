namespace Engine;

/// <summary>Something about an object that tweens and clips can read and write.</summary>
internal sealed class AnimatedProperty<TTarget, TValue>(Func<TTarget, TValue> read, Action<TTarget, TValue> write)
{
    public TValue Read(TTarget target) => read(target);

    public void Write(TTarget target, TValue value) => write(target, value);
}

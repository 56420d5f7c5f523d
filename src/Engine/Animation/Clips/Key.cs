namespace Engine;

/// <summary>A value that a clip reaches at a time. Write <c>(0.5f, value)</c> or <c>(0.5f, value, Ease.OutBack)</c>.</summary>
/// <param name="Ease">Shapes the way from the key before to this one.</param>
public readonly record struct Key<T>(float Time, T Value, Ease Ease = Ease.InOutSine)
{
    public static implicit operator Key<T>((float Time, T Value) key) => new(key.Time, key.Value);

    public static implicit operator Key<T>((float Time, T Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}

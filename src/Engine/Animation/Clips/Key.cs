namespace Engine;

/// <summary>
/// A value that an animation clip reaches at a certain time. In code, write it as <c>(0.5f, value)</c> or <c>(0.5f, value,
/// Ease.OutBack)</c>.
/// </summary>
/// <param name="Time">Seconds since the clip began.</param>
/// <param name="Ease">How the value changes on its way from the key before to this one.</param>
public readonly record struct Key<T>(float Time, T Value, Ease Ease = Ease.InOutSine)
{
    public static implicit operator Key<T>((float Time, T Value) key) => new(key.Time, key.Value);

    public static implicit operator Key<T>((float Time, T Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}

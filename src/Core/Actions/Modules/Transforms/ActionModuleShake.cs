namespace Framework.Actions;

/// <summary>Shakes a transform in changing directions, like a machine that rattles.</summary>
[Saved]
public class ActionModuleShake : ActionModuleWobble
{
    public ShakeType shakeType;
    public bool loop;
    public Vector2 strength = Vector2.One; // how far a swing goes; see ShakeType
    public int vibrato = 10; // swings a second
    public float randomness = 90; // each swing goes back the way of the last, or up to this many degrees beside it
    public bool fadeOut = true; // the swings become weaker

    /// <summary>
    /// What swings. The strength is in units for a position, and in factors for a scale. For a rotation, its x is in degrees. The numbers
    /// are saved.
    /// </summary>
    public enum ShakeType { position = 0, scale = 1, rotation = 2 }

    protected override PosePart Part => (PosePart)shakeType; // both have the same numbers

    /// <summary>Starts a shake with the present settings.</summary>
    public Tween StartShakeTween(Transform target, float duration, float delay) =>
        Swing(target, strength, loop, shake => shakeType switch
        {
            ShakeType.scale => target.ShakeScale(shake, duration, vibrato, randomness, fadeOut, delay),
            ShakeType.rotation => target.ShakeRotation(shake, duration, vibrato, randomness, fadeOut, delay),
            _ => target.ShakePosition(shake, duration, vibrato, randomness, fadeOut, delay),
        });

    protected override Tween StartSwing(Transform target, float duration, float delay) => StartShakeTween(target, duration, delay);
}

namespace Framework.Actions;

/// <summary>Shakes a transform in changing directions, like a machine that rattles.</summary>
[Saved]
public class ActionModuleShake : ActionModuleWobble
{
    public ShakeType shakeType;
    public bool loop;
    public Vector2 strength = Vector2.One; // of a swing: units, factors of the size, or for a rotation degrees in x
    public int vibrato = 10; // swings a second
    public float randomness = 90; // degrees by which a swing may miss the direction opposite to the last
    public bool fadeOut = true; // the swings become weaker

    /// <summary>What swings. The numbers are saved.</summary>
    public enum ShakeType { position = 0, scale = 1, rotation = 2 }

    protected override PosePart Part => (PosePart)shakeType; // both have the same numbers

    public Tween StartShakeTween(Transform target, Vector2 strength, float duration, float delay, bool fadeOut) =>
        Swing(target, strength, loop, shake => shakeType switch
        {
            ShakeType.scale => target.ShakeScale(shake, duration, vibrato, randomness, fadeOut, delay),
            ShakeType.rotation => target.ShakeRotation(shake, duration, vibrato, randomness, fadeOut, delay),
            _ => target.ShakePosition(shake, duration, vibrato, randomness, fadeOut, delay),
        });

    protected override Tween StartSwing(Transform target, float duration, float delay) =>
        StartShakeTween(target, strength, duration, delay, fadeOut);
}

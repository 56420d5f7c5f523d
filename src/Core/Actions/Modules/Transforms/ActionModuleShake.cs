namespace Framework.Actions;

/// <summary>Rattles a transform every which way.</summary>
[Saved]
public class ActionModuleShake : ActionModuleWobble
{
    public ShakeType shakeType;
    public bool loop;
    public Vector2 strength = Vector2.One; // of a rotation: x, in degrees
    public int vibrato = 10;
    public float randomness = 90;
    public bool fadeOut = true;

    public enum ShakeType { position = 0, scale = 1, rotation = 2 }

    protected override PosePart Part => (PosePart)shakeType;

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

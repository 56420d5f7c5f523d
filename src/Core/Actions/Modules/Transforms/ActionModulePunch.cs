namespace Framework.Actions;

/// <summary>Knocks a transform in one direction and lets it swing back and forth until it rests again, like a jelly.</summary>
[Saved]
public class ActionModulePunch : ActionModuleWobble
{
    public PunchType punchType;
    public bool loop;
    public Vector2 strength = Vector2.One; // of the first swing: units, factors of the size, or for a rotation degrees in x
    public int vibrato = 10; // swings a second
    public float elasticity = 1; // how far it swings back past its rest, from 0 to 1

    /// <summary>What swings. The numbers are saved.</summary>
    public enum PunchType { position = 0, scale = 1, rotation = 2 }

    protected override PosePart Part => (PosePart)punchType; // both have the same numbers

    public Tween StartShakeTween(Transform target, Vector2 strength, float duration, float delay) =>
        Swing(target, strength, loop, punch => punchType switch
        {
            PunchType.scale => target.PunchScale(punch, duration, vibrato, elasticity, delay),
            PunchType.rotation => target.PunchRotation(punch, duration, vibrato, elasticity, delay),
            _ => target.PunchPosition(punch, duration, vibrato, elasticity, delay),
        });

    protected override Tween StartSwing(Transform target, float duration, float delay) =>
        StartShakeTween(target, strength, duration, delay);
}

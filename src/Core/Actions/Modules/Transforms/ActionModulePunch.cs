namespace Framework.Actions;

/// <summary>Knocks a transform one way and lets it swing out like a spring.</summary>
[Saved]
public class ActionModulePunch : ActionModuleWobble
{
    public PunchType punchType;
    public bool loop;
    public Vector2 strength = Vector2.One; // of a rotation: x, in degrees
    public int vibrato = 10;
    public float elasticity = 1;

    public enum PunchType { position = 0, scale = 1, rotation = 2 }

    protected override PosePart Part => (PosePart)punchType;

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

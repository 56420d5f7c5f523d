namespace Framework.Actions;

/// <summary>Knocks a transform in one direction and lets it swing back and forth until it rests again, like a jelly.</summary>
[Saved]
public class ActionModulePunch : ActionModuleWobble
{
    public PunchType punchType;
    public bool loop;
    public Vector2 strength = Vector2.One; // how far the first swing goes; see PunchType
    public int vibrato = 10; // swings a second
    public float elasticity = 1; // how far the target swings back past its rest, from 0 to 1

    /// <summary>
    /// What swings. The strength is in units for a position, and in factors for a scale. For a rotation, its x is in degrees. The numbers
    /// are saved.
    /// </summary>
    public enum PunchType { position = 0, scale = 1, rotation = 2 }

    protected override PosePart Part => (PosePart)punchType; // both have the same numbers

    /// <summary>Starts a punch with the present settings.</summary>
    public Tween StartShakeTween(Transform target, float duration, float delay) =>
        Swing(target, strength, loop, punch => punchType switch
        {
            PunchType.scale => target.PunchScale(punch, duration, vibrato, elasticity, delay),
            PunchType.rotation => target.PunchRotation(punch, duration, vibrato, elasticity, delay),
            _ => target.PunchPosition(punch, duration, vibrato, elasticity, delay),
        });

    protected override Tween StartSwing(Transform target, float duration, float delay) => StartShakeTween(target, duration, delay);
}

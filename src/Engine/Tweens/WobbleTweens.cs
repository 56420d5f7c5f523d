namespace Engine;

/// <summary>
/// Punches and shakes, which end on the pose they found. The vibrato counts strokes a second. A punch's elasticity (0…1) says
/// how far it swings back past its rest; a shake's randomness, by how many degrees a stroke may miss the opposite direction.
/// </summary>
public static class WobbleTweens
{
    private const int VIBRATO = 10;
    private const float ELASTICITY = 1f;
    private const float RANDOMNESS = 90f;

    public static Tween PunchPosition(this Transform target, Vector3 punch, float seconds,
        int vibrato = VIBRATO, float elasticity = ELASTICITY, float delay = 0f) =>
        Wobble(target, PosePart.Position, WobbleTween.Punch(punch, seconds, vibrato, elasticity), seconds, delay);

    public static Tween PunchScale(this Transform target, Vector3 punch, float seconds,
        int vibrato = VIBRATO, float elasticity = ELASTICITY, float delay = 0f) =>
        Wobble(target, PosePart.Scale, WobbleTween.Punch(punch, seconds, vibrato, elasticity), seconds, delay);

    public static Tween PunchRotation(this Transform target, Vector3 punch, float seconds,
        int vibrato = VIBRATO, float elasticity = ELASTICITY, float delay = 0f) =>
        Wobble(target, PosePart.Rotation, WobbleTween.Punch(punch, seconds, vibrato, elasticity), seconds, delay);

    public static Tween ShakePosition(this Transform target, Vector3 strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        Wobble(target, PosePart.Position, WobbleTween.Shake(strength, seconds, vibrato, randomness, fadesOut), seconds, delay);

    /// <summary>Shakes along x and y.</summary>
    public static Tween ShakePosition(this Transform target, float strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        target.ShakePosition(new Vector3(strength, strength, 0f), seconds, vibrato, randomness, fadesOut, delay);

    public static Tween ShakeScale(this Transform target, Vector3 strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        Wobble(target, PosePart.Scale, WobbleTween.Shake(strength, seconds, vibrato, randomness, fadesOut), seconds, delay);

    /// <summary>Shakes along x and y.</summary>
    public static Tween ShakeScale(this Transform target, float strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        target.ShakeScale(new Vector3(strength, strength, 0f), seconds, vibrato, randomness, fadesOut, delay);

    public static Tween ShakeRotation(this Transform target, Vector3 strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        Wobble(target, PosePart.Rotation, WobbleTween.Shake(strength, seconds, vibrato, randomness, fadesOut), seconds, delay);

    /// <summary>Shakes about z.</summary>
    public static Tween ShakeRotation(this Transform target, float strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        target.ShakeRotation(new Vector3(0f, 0f, strength), seconds, vibrato, randomness, fadesOut, delay);

    private static Tween Wobble(Transform target, PosePart part, Vector3[] swings, float seconds, float delay) =>
        new WobbleTween(target, part, swings, seconds, delay).Launch();
}

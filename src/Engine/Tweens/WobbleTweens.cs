namespace Engine;

/// <summary>
/// Starts tweens that make a transform wobble and then leave it as it was before. A punch knocks it in one direction, and it swings back
/// and forth. A shake throws it in random directions.
/// </summary>
/// <remarks>
/// <c>vibrato</c> is the number of strokes a second. <c>elasticity</c> is how far a punched thing swings to the other side: 0 is not at
/// all, 1 is as far as the punch. A stroke of a shake goes opposite to the one before, give or take <c>randomness</c> in degrees.
/// <c>punch</c> and <c>strength</c> are the widest swing: units for a position, degrees for a rotation.
/// </remarks>
public static class WobbleTweens
{
    private const int VIBRATO = 10; // strokes a second
    private const float ELASTICITY = 1f;
    private const float RANDOMNESS = 90f; // degrees

    public static Tween PunchPosition(this Transform target, Vector3 punch, float seconds,
        int vibrato = VIBRATO, float elasticity = ELASTICITY, float delay = 0f) =>
        StartWobble(target, PosePart.Position, WobbleSwings.OfPunch(punch, seconds, vibrato, elasticity), seconds, delay);

    public static Tween PunchScale(this Transform target, Vector3 punch, float seconds,
        int vibrato = VIBRATO, float elasticity = ELASTICITY, float delay = 0f) =>
        StartWobble(target, PosePart.Scale, WobbleSwings.OfPunch(punch, seconds, vibrato, elasticity), seconds, delay);

    public static Tween PunchRotation(this Transform target, Vector3 punch, float seconds,
        int vibrato = VIBRATO, float elasticity = ELASTICITY, float delay = 0f) =>
        StartWobble(target, PosePart.Rotation, WobbleSwings.OfPunch(punch, seconds, vibrato, elasticity), seconds, delay);

    public static Tween ShakePosition(this Transform target, Vector3 strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        StartWobble(target, PosePart.Position, WobbleSwings.OfShake(strength, seconds, vibrato, randomness, fadesOut), seconds, delay);

    /// <summary>Shakes equally along x and y.</summary>
    public static Tween ShakePosition(this Transform target, float strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        target.ShakePosition(new Vector3(strength, strength, 0f), seconds, vibrato, randomness, fadesOut, delay);

    public static Tween ShakeScale(this Transform target, Vector3 strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        StartWobble(target, PosePart.Scale, WobbleSwings.OfShake(strength, seconds, vibrato, randomness, fadesOut), seconds, delay);

    /// <summary>Shakes equally along x and y.</summary>
    public static Tween ShakeScale(this Transform target, float strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        target.ShakeScale(new Vector3(strength, strength, 0f), seconds, vibrato, randomness, fadesOut, delay);

    public static Tween ShakeRotation(this Transform target, Vector3 strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        StartWobble(target, PosePart.Rotation, WobbleSwings.OfShake(strength, seconds, vibrato, randomness, fadesOut), seconds, delay);

    /// <summary>Shakes about z, in degrees.</summary>
    public static Tween ShakeRotation(this Transform target, float strength, float seconds,
        int vibrato = VIBRATO, float randomness = RANDOMNESS, bool fadesOut = true, float delay = 0f) =>
        target.ShakeRotation(new Vector3(0f, 0f, strength), seconds, vibrato, randomness, fadesOut, delay);

    private static Tween StartWobble(Transform target, PosePart part, Vector3[] swings, float seconds, float delay) =>
        new WobbleTween(target, part, swings, seconds, delay).Launch();
}

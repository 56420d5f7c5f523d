namespace Engine;

/// <summary>The shapes of the eases.</summary>
public static class Easing
{
    private const float BACK_OVERSHOOT = 1.70158f; // a tenth of the way too far
    private const float ELASTIC_PERIOD = 0.3f;

    private enum Direction { In, Out, InOut }

    /// <summary>How far along a motion is after a fraction of its time: 0 at 0, 1 at 1, and any value between them.</summary>
    /// <param name="amplitude">Above 1, elastic and back eases swing wider; a flash runs there and back so many times.</param>
    public static float Evaluate(this Ease ease, float time, float amplitude = 1f)
    {
        if (time <= 0f) return 0f;
        if (time >= 1f) return 1f;
        if (ease is Ease.Linear or Ease.Curve) return time;
        if (ease is < Ease.InSine or > Ease.InOutFlash) ease = Ease.OutQuad;

        var direction = (Direction)((int)ease % 10);
        Ease family = ease - (int)direction;
        if (family == Ease.InFlash) return Flash(direction, time, amplitude);
        return Directed(family, direction, time, amplitude);
    }

    private static float Directed(Ease family, Direction direction, float time, float amplitude) => direction switch
    {
        Direction.In => In(family, time, amplitude),
        Direction.Out => 1f - In(family, 1f - time, amplitude),
        _ when time < 0.5f => In(family, 2f * time, amplitude) / 2f,
        _ => 1f - In(family, 2f - 2f * time, amplitude) / 2f,
    };

    private static float In(Ease family, float t, float amplitude) => family switch
    {
        Ease.InSine => 1f - MathF.Cos(t * MathF.PI / 2f),
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => (MathF.Pow(2f, 10f * t) - 1f) / 1023f,
        Ease.InCirc => 1f - MathF.Sqrt(1f - t * t),
        Ease.InBack => t * t * (t + BACK_OVERSHOOT * amplitude * (t - 1f)),
        Ease.InElastic => Spring(1f - t, MathF.Max(amplitude, 1f)),
        Ease.InBounce => 1f - Bounce(1f - t),
        _ => t * t,
    };

    // A swing that is let go at 1 and dies away.
    private static float Spring(float t, float amplitude) =>
        amplitude * MathF.Pow(2f, -10f * t) * MathF.Cos(t * MathF.Tau / ELASTIC_PERIOD + MathF.Acos(1f / amplitude));

    // A fall, then three hops, each half as long and a quarter as high as the one before.
    private static float Bounce(float t)
    {
        float falls = t * 2.75f; // in lengths of the first fall
        if (falls < 1f) return falls * falls;
        var (apex, half) = falls < 2f ? (1.5f, 0.5f) : falls < 2.5f ? (2.25f, 0.25f) : (2.625f, 0.125f);
        return 1f - half * half + (falls - apex) * (falls - apex);
    }

    // There and back, again and again, and there once more to stay.
    private static float Flash(Direction direction, float time, float flashes)
    {
        int legs = 2 * Math.Max((int)flashes, 1) + 1;
        return Directed(Ease.InQuad, direction, Maths.PingPong(time * legs, 1f), 1f);
    }
}

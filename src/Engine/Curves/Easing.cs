namespace Engine;

/// <summary>Calculates how far a motion has come, for each <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float BACK_OVERSHOOT = 1.70158f; // with this factor, a Back ease goes too far by a tenth of the way
    private const float ELASTIC_PERIOD = 0.3f; // the time of one swing, as a share of the whole motion

    private enum Direction { In = 0, Out = 1, InOut = 2 } // the last digit of an Ease

    /// <summary>
    /// Returns how far a motion has come: 0 is its start, and 1 its end. In between, some eases go below 0 or above 1.
    /// </summary>
    /// <param name="time">How much of the motion's time is over, from 0 to 1.</param>
    /// <param name="amplitude">
    /// Above 1, Elastic and Back eases swing further. For a Flash ease, this is how often it runs to the end and back. Others ignore it.
    /// </param>
    public static float Evaluate(this Ease ease, float time, float amplitude = 1f)
    {
        if (time <= 0f) return 0f;
        if (time >= 1f) return 1f;
        if (ease is Ease.Linear or Ease.Curve) return time;
        if (ease is < Ease.InSine or > Ease.InOutFlash) ease = Ease.OutQuad; // Default, or an unknown number from a save

        var direction = (Direction)((int)ease % 10);
        Ease family = ease - (int)direction; // the family's In ease
        return family == Ease.InFlash ? Flash(direction, time, flashes: amplitude) : Directed(family, direction, time, amplitude);
    }

    /// <summary>Makes the Out and InOut eases of a family from its In ease, by running that backwards.</summary>
    private static float Directed(Ease family, Direction direction, float time, float amplitude)
    {
        if (direction == Direction.In) return In(family, time, amplitude);
        if (direction == Direction.Out) return 1f - In(family, 1f - time, amplitude);

        bool isFirstHalf = time < 0.5f;
        return isFirstHalf ? In(family, 2f * time, amplitude) / 2f : 1f - In(family, 2f - 2f * time, amplitude) / 2f;
    }

    private static float In(Ease family, float t, float amplitude) => family switch
    {
        Ease.InSine => 1f - MathF.Cos(t * MathF.PI / 2f),
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => (MathF.Pow(2f, 10f * t) - 1f) / 1023f, // 2^10 - 1, so that it ends at 1
        Ease.InCirc => 1f - MathF.Sqrt(1f - t * t),
        Ease.InBack => t * t * (t + BACK_OVERSHOOT * amplitude * (t - 1f)),
        Ease.InElastic => Spring(1f - t, MathF.Max(amplitude, 1f)),
        Ease.InBounce => 1f - Bounce(1f - t),
        _ => t * t, // InQuad
    };

    /// <summary>Returns where a spring is that is let go at 1 and swings about 0, less and less.</summary>
    private static float Spring(float t, float amplitude)
    {
        float strength = amplitude * MathF.Pow(2f, -10f * t);
        float startAngle = MathF.Acos(1f / amplitude); // makes it begin at 1, whatever the amplitude is
        return strength * MathF.Cos(t * MathF.Tau / ELASTIC_PERIOD + startAngle);
    }

    /// <summary>
    /// Returns where a ball is that falls from 0 to the ground at 1. It then hops three times, each time a quarter as high and, after the
    /// first hop, half as long as before.
    /// </summary>
    private static float Bounce(float t)
    {
        // All times are counted in lengths of the first fall. The hops take 1, 0.5 and 0.25 of them.
        float time = t * 2.75f;
        if (time < 1f) return time * time;
        if (time < 2f) return Hop(time, middle: 1.5f, halfLength: 0.5f);
        if (time < 2.5f) return Hop(time, middle: 2.25f, halfLength: 0.25f);
        return Hop(time, middle: 2.625f, halfLength: 0.125f);
    }

    private static float Hop(float time, float middle, float halfLength) =>
        1f - halfLength * halfLength + (time - middle) * (time - middle);

    /// <summary>Runs to the end and back several times, and then once more to the end.</summary>
    private static float Flash(Direction direction, float time, float flashes)
    {
        int runs = 2 * Math.Max((int)flashes, 1) + 1;
        return Directed(Ease.InQuad, direction, Maths.PingPong(time * runs, 1f), amplitude: 1f);
    }
}

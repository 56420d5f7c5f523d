namespace Engine;

/// <summary>A source of chance of one's own: the same seed gives the same draws on every machine.</summary>
[NotSaved]
public sealed class Dice(int seed)
{
    private const int FLOAT_STEPS = (1 << 24) - 1;

    private ulong _state = (ulong)seed;

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => (Next() >> 40) / (float)FLOAT_STEPS;

    public Vector2 InsideUnitCircle => Vectors.Direction(Value * MathF.Tau) * MathF.Sqrt(Value);

    /// <summary>Both ends included; they may be equal or swapped.</summary>
    public float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>The second end is left out, unless both are equal.</summary>
    public int Range(int from, int below)
    {
        long span = (long)below - from;
        return span == 0 ? from : (int)(from + Math.Sign(span) * (long)(Next() % (ulong)Math.Abs(span)));
    }

    // SplitMix64.
    private ulong Next()
    {
        ulong mixed = _state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }
}

namespace Engine;

/// <summary>
/// A generator of random numbers. The same seed gives the same numbers on every computer. Most code uses the shared one of
/// <see cref="Chance"/>.
/// </summary>
[NotSaved]
public sealed class Dice(int seed)
{
    private const int MAX_24_BITS = (1 << 24) - 1; // a float holds whole numbers of up to 24 bits exactly

    private ulong _state = (ulong)seed;

    /// <summary>Returns a new number from 0 to 1 each time. Both 0 and 1 are possible.</summary>
    public float Value => (Next() >> 40) / (float)MAX_24_BITS; // the upper 24 of 64 bits

    /// <summary>Returns a new point each time, not more than 1 away from the origin. All points are equally probable.</summary>
    public Vector2 InsideUnitCircle
    {
        get
        {
            float angle = Value * MathF.Tau;
            float distance = MathF.Sqrt(Value); // the root, because there is more room further out
            return Vectors.Direction(angle) * distance;
        }
    }

    /// <summary>Returns a number between two others. Both of these are possible too. The first may be the greater one.</summary>
    public float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>
    /// Returns a whole number that is at least <paramref name="from"/> and less than <paramref name="below"/>. If both are equal, returns
    /// that number.
    /// </summary>
    /// <remarks>
    /// If <paramref name="below"/> is the smaller number, the result is at most <paramref name="from"/>, and greater than <paramref
    /// name="below"/>.
    /// </remarks>
    public int Range(int from, int below)
    {
        long span = (long)below - from;
        if (span == 0) return from;
        long distance = (long)(Next() % (ulong)Math.Abs(span));
        return (int)(from + Math.Sign(span) * distance);
    }

    // This is the generator known as SplitMix64, with its usual constants.
    private ulong Next()
    {
        _state += 0x9E3779B97F4A7C15;
        ulong mixed = _state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }
}

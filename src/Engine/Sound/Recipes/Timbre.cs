namespace Engine;

/// <summary>
/// What tells a flute from a trumpet at the same pitch: how strong the harmonics of a held tone are. The first is the tone itself, the
/// second has twice its pitch, the third three times, and so on.
/// </summary>
public sealed class Timbre
{
    private const int STEPS = 1024;

    public static readonly Timbre Pure = new(1);
    public static readonly Timbre Round = new(1, 0.3, 0.1, 0.03);
    public static readonly Timbre Hollow = new(1, 0.03, 0.4, 0.03, 0.18, 0.02, 0.07);
    public static readonly Timbre Reedy = new(0.6, 0.7, 0.5, 0.3, 0.25, 0.12, 0.08, 0.04);
    public static readonly Timbre Buzzy =
        new([.. Enumerable.Range(1, 16).Select(harmonic => Math.Pow(0.88, harmonic) / harmonic)]);

    // One cycle of the wave. The first step stands again at the end, so that a value can always be blended with the next one.
    private readonly double[] _wave = new double[STEPS + 1];

    /// <param name="harmonics">The level of each harmonic.</param>
    public Timbre(params ReadOnlySpan<double> harmonics)
    {
        for (int step = 0; step <= STEPS; step++)
        {
            for (int i = 0; i < harmonics.Length; i++) _wave[step] += harmonics[i] * Math.Sin(Math.Tau * (i + 1) * step / STEPS);
        }
    }

    /// <summary>Returns the wave after so many cycles, whole ones and a part.</summary>
    internal double SampleAt(double cycles)
    {
        double place = (cycles - Math.Floor(cycles)) * STEPS;
        int step = (int)place;
        return double.Lerp(_wave[step], _wave[step + 1], place - step);
    }
}

namespace Engine;

/// <summary>The colour of a held tone: how strong its harmonics are, from the lowest up.</summary>
public sealed class Timbre
{
    private const int STEPS = 1024;

    public static readonly Timbre Pure = new(1);
    public static readonly Timbre Round = new(1, 0.3, 0.1, 0.03);
    public static readonly Timbre Hollow = new(1, 0.03, 0.4, 0.03, 0.18, 0.02, 0.07);
    public static readonly Timbre Reedy = new(0.6, 0.7, 0.5, 0.3, 0.25, 0.12, 0.08, 0.04);
    public static readonly Timbre Buzzy =
        new([.. Enumerable.Range(1, 16).Select(harmonic => Math.Pow(0.88, harmonic) / harmonic)]);

    private readonly double[] _cycle = new double[STEPS + 1];

    public Timbre(params ReadOnlySpan<double> harmonics)
    {
        for (var step = 0; step <= STEPS; step++)
        {
            for (var i = 0; i < harmonics.Length; i++) _cycle[step] += harmonics[i] * Math.Sin(Math.Tau * (i + 1) * step / STEPS);
        }
    }

    internal double SampleAt(double cycles)
    {
        var place = (cycles - Math.Floor(cycles)) * STEPS;
        var step = (int)place;
        return double.Lerp(_cycle[step], _cycle[step + 1], place - step);
    }
}

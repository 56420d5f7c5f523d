namespace Content.Tests;

/// <summary>An ear for what must never be in a sound: silence, clipping, clicks.</summary>
internal static class SoundFaults
{
    private const int AROUND = 48; // frames on each side that a sudden bend is compared with
    private const float INAUDIBLE = 0.002f;

    public static List<string> In(ReadOnlySpan<float> samples, bool loops)
    {
        var faults = new List<string>();
        float peak = 0;
        float sum = 0;
        foreach (float sample in samples)
        {
            peak = MathF.Max(peak, MathF.Abs(sample));
            sum = sum + sample;
        }

        if (!(peak < 0.95f)) faults.Add("clips");
        if (peak < 0.03f) faults.Add("is silent");
        if (MathF.Abs(sum / samples.Length) > 0.005f) faults.Add("is off centre");
        if (FindClick(Heard(samples, loops)) is { } frame) faults.Add($"clicks at {(float)frame / Tape.FREQUENCY:0.000} s");
        return faults;
    }

    // With what comes before and after it, so that the ends and a loop's seam are judged like any other place.
    private static float[] Heard(ReadOnlySpan<float> samples, bool loops)
    {
        const int MARGIN = 2 * AROUND;
        return loops ? [.. samples[^MARGIN..], .. samples, .. samples[..MARGIN]]
            : [.. new float[MARGIN], .. samples, .. new float[MARGIN]];
    }

    // A click is a bend of the wave that is far sharper than the bends both before and after it.
    private static int? FindClick(float[] wave)
    {
        var bends = new float[wave.Length];
        var sums = new double[wave.Length];
        for (int i = 1; i < wave.Length - 1; i++)
        {
            bends[i] = MathF.Abs(wave[i - 1] - 2 * wave[i] + wave[i + 1]);
            sums[i] = sums[i - 1] + bends[i];
        }

        for (int i = AROUND + 3; i < wave.Length - AROUND - 3; i++)
        {
            if (bends[i] < INAUDIBLE) continue;
            double usual = Math.Max(sums[i - 3] - sums[i - 3 - AROUND], sums[i + 2 + AROUND] - sums[i + 2]) / AROUND;
            if (bends[i] > 12 * usual) return Math.Max(0, i - 2 * AROUND);
        }
        return null;
    }
}

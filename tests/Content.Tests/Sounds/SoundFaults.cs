namespace Content.Tests;

/// <summary>Finds what must never be in a sound: silence, clipping, clicks.</summary>
internal static class SoundFaults
{
    private const float CLIPPING_PEAK = 0.95f;
    private const float SILENT_PEAK = 0.03f;
    private const float MAX_MEAN = 0.005f; // further off centre, the loudspeaker clicks when the sound starts

    // A click is a bend of the wave that is so many times sharper than the usual bends before and after it.
    private const int CLICK_FACTOR = 12;
    private const float INAUDIBLE_BEND = 0.002f;
    private const int SAMPLES_AROUND = 48; // how many samples on each side say what is usual
    private const int CLICK_WIDTH = 2; // samples on each side that a click bends, too

    /// <param name="samples">From −1 to 1.</param>
    /// <param name="loops">Whether the end is followed by the beginning.</param>
    /// <returns>One text for each fault.</returns>
    public static List<string> In(ReadOnlySpan<float> samples, bool loops)
    {
        var faults = new List<string>();
        float peak = 0;
        float sum = 0;
        foreach (float sample in samples)
        {
            peak = MathF.Max(peak, MathF.Abs(sample));
            sum += sample;
        }

        bool isQuietEnough = peak < CLIPPING_PEAK; // false also if a sample is not a number
        if (!isQuietEnough) faults.Add("clips");
        if (peak < SILENT_PEAK) faults.Add("is silent");
        if (MathF.Abs(sum / samples.Length) > MAX_MEAN) faults.Add("is off centre");
        if (FindClick(WithSurroundings(samples, loops)) is { } sampleAt)
            faults.Add($"clicks at {(float)sampleAt / Tape.FREQUENCY:0.000} s");
        return faults;
    }

    /// <summary>
    /// Adds what is heard before and after a sound: silence, or the sound itself if it loops. So its ends are judged like any other place.
    /// </summary>
    private static float[] WithSurroundings(ReadOnlySpan<float> samples, bool loops)
    {
        const int MARGIN = 2 * SAMPLES_AROUND;
        return loops ? [.. samples[^MARGIN..], .. samples, .. samples[..MARGIN]]
            : [.. new float[MARGIN], .. samples, .. new float[MARGIN]];
    }

    /// <summary>Finds the first click.</summary>
    /// <param name="wave">A sound with its surroundings.</param>
    /// <returns>The number of its sample in the sound itself, or null if nothing clicks.</returns>
    private static int? FindClick(float[] wave)
    {
        var bends = new float[wave.Length];
        var sums = new double[wave.Length]; // of all bends up to each sample
        for (int i = 1; i < wave.Length - 1; i++)
        {
            bends[i] = MathF.Abs(wave[i - 1] - 2 * wave[i] + wave[i + 1]);
            sums[i] = sums[i - 1] + bends[i];
        }

        const int REACH = SAMPLES_AROUND + CLICK_WIDTH + 1;
        for (int i = REACH; i < wave.Length - REACH; i++)
        {
            if (bends[i] < INAUDIBLE_BEND) continue;
            int before = i - CLICK_WIDTH - 1;
            int after = i + CLICK_WIDTH;
            double bendsBefore = sums[before] - sums[before - SAMPLES_AROUND];
            double bendsAfter = sums[after + SAMPLES_AROUND] - sums[after];
            double usualBend = Math.Max(bendsBefore, bendsAfter) / SAMPLES_AROUND;
            if (bends[i] > CLICK_FACTOR * usualBend) return Math.Max(0, i - 2 * SAMPLES_AROUND);
        }
        return null;
    }
}

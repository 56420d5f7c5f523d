namespace Engine;

/// <summary>
/// Turns what a recipe has recorded into a finished sound: without clicks at its ends or, if it loops, at its seam, and as loud as the
/// recipe asks for.
/// </summary>
internal static class Mastering
{
    private const float HIGHEST_PEAK = 0.8f; // of a sample, whose limit is 1

    // Seconds.
    private const double FADE_IN = 0.001;
    private const double FADE_OUT = 0.06;
    private const double LOUDNESS_WINDOW = 0.1;

    // Hertz.
    private const double RUMBLE_PITCH = 30; // what is lower can't be heard, but would make speakers distort
    private const double QUIET_PITCH = 220; // what is lower sounds quieter than it is, to ears and from small speakers

    /// <param name="recorded">The recording, which is changed. That of a loop goes on after the loop's end.</param>
    /// <param name="frames">The length of the finished sound.</param>
    public static float[] Finish(float[] recorded, int frames, bool loops, Loudness loudness)
    {
        CutBelow(RUMBLE_PITCH, recorded);
        float[] samples = loops ? CloseLoop(recorded, frames) : FadeEnds(recorded);
        float peak = samples.Max(Math.Abs);
        if (peak == 0) return samples;

        double wantedLevel = Math.Pow(10, (int)loudness / 20.0); // from decibels
        float gain = (float)Math.Min(wantedLevel / MeasureLoudness(samples), HIGHEST_PEAK / peak);
        foreach (ref float sample in samples.AsSpan()) sample *= gain;
        return samples;
    }

    /// <summary>Adds what goes on after the loop's end to its beginning, so that no seam is heard.</summary>
    private static float[] CloseLoop(float[] recorded, int frames)
    {
        FadeOut(recorded);
        float[] loop = new float[frames];
        for (int i = 0; i < recorded.Length; i++) loop[i % frames] += recorded[i];
        return loop;
    }

    private static float[] FadeEnds(float[] samples)
    {
        int frames = Math.Min(Tape.Frames(FADE_IN), samples.Length);
        for (int i = 0; i < frames; i++) samples[i] *= (float)Envelope.Smooth((double)i / frames);
        FadeOut(samples);
        return samples;
    }

    private static void FadeOut(float[] samples)
    {
        int frames = Math.Min(Tape.Frames(FADE_OUT), samples.Length / 4);
        for (int i = 0; i < frames; i++) samples[^(i + 1)] *= (float)Envelope.Smooth((double)i / frames);
    }

    /// <summary>Returns the mean level (RMS) of the loudest tenth of a second, as ears judge it.</summary>
    private static double MeasureLoudness(float[] samples)
    {
        float[] heard = [.. samples];
        CutBelow(QUIET_PITCH, heard);
        CutBelow(QUIET_PITCH, heard); // twice, because ears lose low pitches that steeply

        int window = Tape.Frames(LOUDNESS_WINDOW);
        double energy = 0; // of the last frames, as many as fit the window
        double highestEnergy = 0;
        for (int i = 0; i < heard.Length; i++)
        {
            energy += heard[i] * heard[i];
            if (i >= window) energy -= heard[i - window] * heard[i - window];
            highestEnergy = Math.Max(highestEnergy, energy);
        }
        return Math.Sqrt(highestEnergy / window);
    }

    /// <summary>Makes everything below a pitch quieter, the more so the lower it is.</summary>
    private static void CutBelow(double pitch, Span<float> samples)
    {
        double smoothing = 1 - Math.Exp(-Math.Tau * pitch / Tape.FREQUENCY);
        double low = 0; // the part of the sound that is below the pitch, and is taken away
        foreach (ref float sample in samples)
        {
            double high = sample - low;
            bool hasDiedAway = Math.Abs(low) < 1e-20 && sample == 0; // processors are slow with even smaller numbers
            low = hasDiedAway ? 0 : low + high * smoothing;
            sample = (float)high;
        }
    }
}

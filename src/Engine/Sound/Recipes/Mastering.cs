namespace Engine;

/// <summary>Turns a recorded tape into a finished sound: clean ends or a seamless loop, at the loudness asked for.</summary>
internal static class Mastering
{
    private const float HIGHEST_PEAK = 0.8f;
    private const double FADE_IN = 0.001; // seconds
    private const double FADE_OUT = 0.06; // seconds
    private const double MOMENT = 0.1; // seconds
    // Hertz.
    private const double RUMBLE_BELOW = 30;
    private const double HARD_TO_HEAR_BELOW = 220;

    public static float[] Finish(float[] recorded, int frames, bool loops, Loudness loudness)
    {
        CutBelow(RUMBLE_BELOW, recorded);
        var samples = loops ? Fold(recorded, frames) : FadeEnds(recorded);
        var peak = samples.Max(Math.Abs);
        if (peak == 0) return samples;

        var gain = (float)Math.Min(Math.Pow(10, (int)loudness / 20.0) / LoudestMoment(samples), HIGHEST_PEAK / peak);
        foreach (ref var sample in samples.AsSpan()) sample *= gain;
        return samples;
    }

    private static float[] Fold(float[] recorded, int frames)
    {
        FadeOut(recorded);
        var loop = new float[frames];
        for (var i = 0; i < recorded.Length; i++) loop[i % frames] += recorded[i];
        return loop;
    }

    private static float[] FadeEnds(float[] samples)
    {
        var frames = Math.Min(Tape.Frames(FADE_IN), samples.Length);
        for (var i = 0; i < frames; i++) samples[i] *= (float)Envelope.Ease((double)i / frames);
        FadeOut(samples);
        return samples;
    }

    private static void FadeOut(float[] samples)
    {
        var frames = Math.Min(Tape.Frames(FADE_OUT), samples.Length / 4);
        for (var i = 0; i < frames; i++) samples[^(i + 1)] *= (float)Envelope.Ease((double)i / frames);
    }

    private static double LoudestMoment(float[] samples)
    {
        float[] heard = [.. samples];
        for (var i = 0; i < 2; i++) CutBelow(HARD_TO_HEAR_BELOW, heard); // as steeply as ears and small speakers do
        var window = Tape.Frames(MOMENT);
        double energy = 0;
        double most = 0;
        for (var i = 0; i < heard.Length; i++)
        {
            energy += heard[i] * heard[i];
            if (i >= window) energy -= heard[i - window] * heard[i - window];
            most = Math.Max(most, energy);
        }
        return Math.Sqrt(most / window);
    }

    private static void CutBelow(double pitch, Span<float> samples)
    {
        var pace = 1 - Math.Exp(-Math.Tau * pitch / Tape.FREQUENCY);
        var low = 0.0;
        foreach (ref var sample in samples)
        {
            var high = sample - low;
            low = Math.Abs(low) < 1e-20 && sample == 0 ? 0 : low + high * pace;
            sample = (float)high;
        }
    }
}

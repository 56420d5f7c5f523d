namespace Engine;

public sealed partial class Tape
{
    /// <summary>One breath of a voice, gliding through the sounds a, e, i, o, u, r, m and h: "miau", "haa".</summary>
    /// <param name="melody">As shares of the throat's calm pitch.</param>
    public Tape Say(Throat throat, string sounds, double seconds, Contour melody, double level = 1, Envelope? envelope = null,
        Oscillation vibrato = default, Oscillation tremolo = default)
    {
        envelope ??= new Envelope(0.03, 0.08, 0.4);
        var mouth = new Mouth(sounds, throat.FormantScale);
        Span<float> stretch = Stretch(seconds);
        double phase = 0;
        double unrest = 0;
        double softened = 0;
        for (var i = 0; i < stretch.Length; i++)
        {
            var time = i * STEP;
            if (i % RETUNE_EVERY == 0)
            {
                mouth.MoveTo(time / seconds);
                unrest = 0.97 * unrest + Random(-0.004, 0.004); // a pitch that holds quite still is a machine's
            }
            var advance = throat.Pitch * melody.ValueAt(time / seconds) * vibrato.FactorAt(time) * (1 + unrest) * STEP;
            phase = (phase + advance) % 1;
            softened += 0.45 * (Sawtooth(phase, advance) - softened);
            var air = Random(-1, 1) * (throat.Breath + 0.6 * (1 - mouth.Voicing));
            var voice = mouth.Process(softened * mouth.Voicing + air);
            stretch[i] += (float)(3 * voice * level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
        }
        return this;
    }

    // Its jump is rounded over two frames, or harmonics too high for the tape would fold back as whistles.
    private static double Sawtooth(double phase, double advance)
    {
        var wave = 2 * phase - 1;
        if (phase < advance) return wave + Math.Pow(1 - phase / advance, 2);
        if (phase > 1 - advance) return wave - Math.Pow(1 - (1 - phase) / advance, 2);
        return wave;
    }
}

namespace Engine;

// Voices, which speak syllables without meaning.
public sealed partial class Tape
{
    private const double VOICE_LEVEL = 3; // makes speech about as loud as tones of the same level
    private const double UNVOICED_BREATH = 0.6; // the level of the air in sounds without voice, such as h
    private const double VOICE_BRIGHTNESS = 0.45; // from 0 to 1, where 1 would not soften the buzz at all

    /// <summary>Says some syllables in one breath, such as "miau" or "haa".</summary>
    /// <param name="sounds">The sounds a, e, i, o, u, r, m and h, which run into each other at an even pace.</param>
    /// <param name="pitchFactor">The pitch, as a factor for that of the voice in calm speech.</param>
    /// <param name="envelope">How the voice comes and goes.</param>
    /// <param name="vibrato">How the pitch swings.</param>
    /// <param name="tremolo">How the level swings.</param>
    public Tape Say(Throat throat, string sounds, double seconds, Contour pitchFactor, double level = 1, Envelope? envelope = null,
        Oscillation vibrato = default, Oscillation tremolo = default)
    {
        envelope ??= new Envelope(Attack: 0.03, Release: 0.08, Decay: 0.4);
        var mouth = new Mouth(sounds, throat.FormantScale);
        Span<float> samples = SamplesFromCursor(seconds);
        double phase = 0; // of the voice's buzz, from 0 to 1
        double drift = 0; // a slow random change of the pitch, without which the voice would sound like a machine
        double buzz = 0; // the sound of the throat alone, which the mouth turns into speech
        for (int i = 0; i < samples.Length; i++)
        {
            double time = i * SECONDS_PER_SAMPLE;
            if (i % RETUNING_INTERVAL == 0)
            {
                mouth.MoveTo(time / seconds);
                drift = 0.97 * drift + Random(-0.004, 0.004);
            }

            double hertz = throat.Hertz * pitchFactor.ValueAt(time / seconds) * vibrato.FactorAt(time) * (1 + drift);
            double phaseStep = hertz * SECONDS_PER_SAMPLE;
            phase = (phase + phaseStep) % 1;
            buzz += VOICE_BRIGHTNESS * (Sawtooth(phase, phaseStep) - buzz);

            double air = Random(-1, 1) * (throat.Breath + UNVOICED_BREATH * (1 - mouth.Voicing));
            double speech = mouth.Process(buzz * mouth.Voicing + air);
            samples[i] += (float)(VOICE_LEVEL * speech * level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
        }
        return this;
    }

    /// <summary>Returns a wave that rises from −1 to 1 and jumps back.</summary>
    private static double Sawtooth(double phase, double phaseStep)
    {
        // The jump is rounded over two samples. A sharp one contains pitches too high for the tape, which would be heard as whistles.
        double wave = 2 * phase - 1;
        if (phase < phaseStep) return wave + Math.Pow(1 - phase / phaseStep, 2);
        if (phase > 1 - phaseStep) return wave - Math.Pow(1 - (1 - phase) / phaseStep, 2);
        return wave;
    }
}

namespace Engine;

// Voices, which speak syllables without meaning.
public sealed partial class Tape
{
    private const double VOICE_LEVEL = 3; // makes speech about as loud as tones of the same level
    private const double UNVOICED_BREATH = 0.6; // the level of the air in sounds without voice, such as h
    private const double VOICE_BRIGHTNESS = 0.45; // from 0 to 1, where 1 would not soften the buzz at all

    // The pitch drifts a little at random, because the voice would otherwise sound like a machine. Both are for each retuning.
    private const double DRIFT_STEP = 0.004; // the most that is added to the drift, as a share of the pitch
    private const double DRIFT_KEPT = 0.97; // how much of the drift stays, so that it never leads far away

    private static readonly Envelope _calmSpeech = new(Attack: 0.03, Release: 0.08, Decay: 0.4);

    /// <summary>Says some syllables in one breath, such as "miau" or "haa".</summary>
    /// <param name="sounds">The letters a, e, i, o, u, r, m and h. Each is a sound, and they run into each other at an even pace.</param>
    /// <param name="seconds">How long it takes to say them all.</param>
    /// <param name="pitchFactor">The pitch, as a factor for that of the voice in calm speech.</param>
    /// <param name="level">The loudness, compared with the other layers of the tape.</param>
    /// <param name="envelope">How the voice comes and goes.</param>
    /// <param name="vibrato">How the pitch swings.</param>
    /// <param name="tremolo">How the level swings.</param>
    public Tape Say(Throat throat, string sounds, double seconds, Contour pitchFactor, double level = 1, Envelope? envelope = null,
        Oscillation vibrato = default, Oscillation tremolo = default)
    {
        envelope ??= _calmSpeech;
        var buzz = new Buzz();
        var mouth = new Mouth(sounds, throat.FormantScale);
        Span<float> samples = SamplesFromCursor(seconds);
        double drift = 0; // as a share of the pitch
        for (int i = 0; i < samples.Length; i++)
        {
            double time = i * SECONDS_PER_SAMPLE;
            if (i % RETUNING_INTERVAL == 0)
            {
                mouth.MoveTo(time / seconds);
                drift = DRIFT_KEPT * drift + Random(-DRIFT_STEP, DRIFT_STEP);
            }

            double hertz = throat.Hertz * pitchFactor.ValueAt(time / seconds) * vibrato.FactorAt(time) * (1 + drift);
            double voice = buzz.NextSample(hertz) * mouth.Voicing;
            double air = Random(-1, 1) * (throat.Breath + UNVOICED_BREATH * (1 - mouth.Voicing));
            double speech = mouth.Process(voice + air);
            samples[i] += (float)(VOICE_LEVEL * speech * level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
        }
        return this;
    }

    /// <summary>The sound of a throat alone, which a mouth turns into speech.</summary>
    private sealed class Buzz
    {
        private double _phase; // how much of the present wave is over, from 0 to 1
        private double _softened;

        public double NextSample(double hertz)
        {
            double phaseStep = hertz * SECONDS_PER_SAMPLE;
            _phase = (_phase + phaseStep) % 1;
            _softened += VOICE_BRIGHTNESS * (Sawtooth(_phase, phaseStep) - _softened);
            return _softened;
        }

        /// <summary>Returns a wave that rises from −1 to 1 and jumps back.</summary>
        private static double Sawtooth(double phase, double phaseStep)
        {
            // The jump is rounded over two samples, by the method known as PolyBLEP. A sharp one contains pitches too high for the tape,
            // which would be heard as whistles.
            double wave = 2 * phase - 1;
            if (phase < phaseStep) return wave + Math.Pow(1 - phase / phaseStep, 2);
            if (phase > 1 - phaseStep) return wave - Math.Pow(1 - (1 - phase) / phaseStep, 2);
            return wave;
        }
    }
}

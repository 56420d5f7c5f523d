namespace Engine;

// What sounds are made of: tones, noise and strikes, and for loops, sounds without beginning or end.
public sealed partial class Tape
{
    private const double SECONDS_PER_SAMPLE = 1.0 / FREQUENCY;
    private const int RETUNING_INTERVAL = 16; // samples after which a filter follows a gliding pitch
    private const double HIGHEST_PARTIAL = 11000; // hertz; what is higher is left out

    /// <summary>Adds a steady or gliding tone.</summary>
    /// <param name="envelope">How it comes and goes. By default it dies away like a struck note.</param>
    /// <param name="timbre">By default a pure tone.</param>
    /// <param name="vibrato">How the pitch swings.</param>
    /// <param name="tremolo">How the level swings.</param>
    public Tape Tone(double seconds, Contour hertz, double level = 1, Envelope? envelope = null, Timbre? timbre = null,
        Oscillation vibrato = default, Oscillation tremolo = default)
    {
        envelope ??= Envelope.Hit;
        timbre ??= Timbre.Pure;
        double time = 0;
        double cycles = 0;
        foreach (ref float sample in SamplesFromCursor(seconds))
        {
            sample += (float)(timbre.SampleAt(cycles) * level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
            cycles += hertz.ValueAt(time / seconds) * vibrato.FactorAt(time) * SECONDS_PER_SAMPLE;
            time += SECONDS_PER_SAMPLE;
        }
        return this;
    }

    /// <summary>Adds the noise of air, water or friction around a pitch.</summary>
    /// <param name="envelope">How it comes and goes. By default it dies away like a struck note.</param>
    /// <param name="sharpness">How clearly the pitch is heard: noise hisses at 0.5 and whistles at 20.</param>
    /// <param name="tremolo">How the level swings.</param>
    public Tape Noise(double seconds, Contour hertz, double level = 1, Envelope? envelope = null, double sharpness = 1,
        Oscillation tremolo = default)
    {
        envelope ??= Envelope.Hit;
        return Noise(seconds, hertz, sharpness, time => level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
    }

    /// <summary>Adds a knock, a clink or a plucked string.</summary>
    /// <param name="ring">Seconds until it can't be heard any more.</param>
    public Tape Strike(Resonator body, double hertz, double ring, double level = 1)
    {
        foreach (var partial in body.Partials)
        {
            if (hertz * partial.Pitch > HIGHEST_PARTIAL) continue;
            AddPartial(hertz * partial.Pitch, ring * partial.Ring, level * partial.Level, body.Attack);
        }
        return this;
    }

    /// <summary>Fills a loop with noise that has no beginning and no end.</summary>
    public Tape Wash(Contour hertz, double level = 1, double sharpness = 1, Oscillation tremolo = default)
    {
        // The noise is longer than the loop. Its end is laid over the loop's beginning, and fades out while the beginning fades in.
        double overlap = Math.Min(0.5, Length / 2);
        double length = Length + overlap;
        Oscillation fittedTremolo = FitToLoop(tremolo);
        return AtSecond(0).Noise(length, hertz, sharpness, LevelAt);

        double LevelAt(double time)
        {
            double fade = Math.Clamp(Math.Min(time, length - time) / overlap, 0, 1);
            return level * fittedTremolo.FactorAt(time) * Math.Sqrt(fade); // by the root, two noises together stay as loud as one
        }
    }

    /// <summary>
    /// Fills a loop with a tone that has no beginning and no end. Its pitch is changed a little, so that whole cycles fit the loop.
    /// </summary>
    public Tape Drone(double hertz, double level, Timbre timbre, Oscillation tremolo = default)
    {
        hertz = FitToLoop(hertz);
        tremolo = FitToLoop(tremolo);
        double time = 0;
        foreach (ref float sample in AtSecond(0).SamplesFromCursor(Length))
        {
            sample += (float)(timbre.SampleAt(hertz * time) * level * tremolo.FactorAt(time));
            time += SECONDS_PER_SAMPLE;
        }
        return this;
    }

    /// <summary>Adds the echoes of a room to all that is recorded so far.</summary>
    /// <param name="share">How loud they are: 0.1 for a nursery, 0.5 for a hall.</param>
    public Tape Echo(double share)
    {
        Reverb.Apply(_samples, (float)share);
        return this;
    }

    /// <summary>Returns the nearest rate at which something happens a whole number of times during the loop.</summary>
    private double FitToLoop(double rate) => Math.Max(1, Math.Round(rate * Length)) / Length;

    private Oscillation FitToLoop(Oscillation oscillation) => oscillation with { Rate = FitToLoop(oscillation.Rate) };

    /// <summary>Adds a pure tone that dies away to a thousandth of its level.</summary>
    private void AddPartial(double hertz, double seconds, double level, double attack)
    {
        // The tone is the height of a point that circles round 0, and comes a little closer with each sample.
        double shrinking = Math.Pow(0.001, SECONDS_PER_SAMPLE / seconds);
        var turn = Complex.FromPolarCoordinates(shrinking, Math.Tau * hertz * SECONDS_PER_SAMPLE);
        var point = new Complex(level, 0);
        double time = 0;
        foreach (ref float sample in SamplesFromCursor(seconds))
        {
            double fadeIn = Envelope.Smooth(time / attack);
            double fadeOut = Envelope.Smooth(10 * (1 - time / seconds)); // in the last tenth
            sample += (float)(point.Imaginary * (fadeIn * fadeOut));
            point *= turn;
            time += SECONDS_PER_SAMPLE;
        }
    }

    private Tape Noise(double seconds, Contour hertz, double sharpness, Func<double, double> levelAt)
    {
        // Two filters one after the other, because a single one leaves a hiss far above the pitch.
        BandPassFilter first = default;
        BandPassFilter second = default;
        Span<float> samples = SamplesFromCursor(seconds);
        double boost = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % RETUNING_INTERVAL == 0)
            {
                double centre = hertz.ValueAt(i * SECONDS_PER_SAMPLE / seconds);
                first.Tune(centre, sharpness);
                second.Tune(centre, sharpness);
                boost = Math.Sqrt(FREQUENCY / 2 * sharpness / centre); // makes a narrow band as loud as a wide one
            }
            double filtered = second.Process(first.Process(Random(-1, 1)));
            samples[i] += (float)(filtered * boost * levelAt(i * SECONDS_PER_SAMPLE));
        }
        return this;
    }
}

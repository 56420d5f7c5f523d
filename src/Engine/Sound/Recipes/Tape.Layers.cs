namespace Engine;

public sealed partial class Tape
{
    private const double STEP = 1.0 / FREQUENCY;
    private const int RETUNE_EVERY = 16; // frames
    private const double HIGHEST_PARTIAL = 11000;

    /// <summary>A held or gliding tone; unless told otherwise a pure one that dies away.</summary>
    public Tape Tone(double seconds, Contour pitch, double level = 1, Envelope? envelope = null, Timbre? timbre = null,
        Oscillation vibrato = default, Oscillation tremolo = default)
    {
        envelope = envelope ?? Envelope.Hit;
        timbre = timbre ?? Timbre.Pure;
        double time = 0;
        double cycles = 0;
        foreach (ref var sample in Stretch(seconds))
        {
            sample += (float)(timbre.SampleAt(cycles) * level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
            cycles += pitch.ValueAt(time / seconds) * vibrato.FactorAt(time) * STEP;
            time += STEP;
        }
        return this;
    }

    /// <summary>Air, water or friction around a pitch; a sharpness of 0.5 hisses, one of 20 whistles.</summary>
    public Tape Noise(double seconds, Contour pitch, double level = 1, Envelope? envelope = null, double sharpness = 1,
        Oscillation tremolo = default)
    {
        envelope ??= Envelope.Hit;
        return Noise(seconds, pitch, sharpness, time => level * envelope.LevelAt(time, seconds) * tremolo.FactorAt(time));
    }

    /// <summary>A knock, clink or pluck that rings for the given time.</summary>
    public Tape Strike(Resonator body, double pitch, double ring, double level = 1)
    {
        foreach (var partial in body.Partials)
        {
            if (pitch * partial.Pitch > HIGHEST_PARTIAL) continue;

            // A point that spirals inwards, to a thousandth of its size in the ringing time.
            var seconds = ring * partial.Ring;
            var turn = Complex.FromPolarCoordinates(Math.Pow(0.001, STEP / seconds), Math.Tau * pitch * partial.Pitch * STEP);
            var point = new Complex(level * partial.Level, 0);
            var time = 0.0;
            foreach (ref var sample in Stretch(seconds))
            {
                var edges = Envelope.Ease(time / body.Attack) * Envelope.Ease(10 * (1 - time / seconds));
                sample += (float)(point.Imaginary * edges);
                point *= turn;
                time += STEP;
            }
        }
        return this;
    }

    /// <summary>For loops: noise from end to end, without a seam.</summary>
    public Tape Wash(Contour pitch, double level = 1, double sharpness = 1, Oscillation tremolo = default)
    {
        var overlap = Math.Min(0.5, Length / 2);
        tremolo = Fitted(tremolo);
        // Two stretches of noise add up by their power, hence the roots.
        return At(0).Noise(Length + overlap, pitch, sharpness, time =>
            level * tremolo.FactorAt(time) * Math.Sqrt(Math.Clamp(Math.Min(time, Length + overlap - time) / overlap, 0, 1)));
    }

    /// <summary>For loops: a tone from end to end, tuned a hair so that it meets itself.</summary>
    public Tape Drone(double pitch, double level, Timbre timbre, Oscillation tremolo = default)
    {
        pitch = Fitted(pitch);
        tremolo = Fitted(tremolo);
        var time = 0.0;
        foreach (ref var sample in At(0).Stretch(Length))
        {
            sample += (float)(timbre.SampleAt(pitch * time) * level * tremolo.FactorAt(time));
            time += STEP;
        }
        return this;
    }

    /// <summary>Puts all that is recorded so far into a room; a share of 0.1 is a nursery, 0.5 a hall.</summary>
    public Tape Echo(double share)
    {
        Reverb.Apply(_samples, (float)share);
        return this;
    }

    private double Fitted(double rate) => Math.Max(1, Math.Round(rate * Length)) / Length;

    private Oscillation Fitted(Oscillation waver) => waver with { Rate = Fitted(waver.Rate) };

    private Tape Noise(double seconds, Contour pitch, double sharpness, Func<double, double> levelAt)
    {
        // One alone leaves a hiss far above the pitch.
        BandPassFilter first = default;
        BandPassFilter second = default;
        Span<float> stretch = Stretch(seconds);
        var boost = 0.0;
        for (var i = 0; i < stretch.Length; i++)
        {
            if (i % RETUNE_EVERY == 0)
            {
                var centre = pitch.ValueAt(i * STEP / seconds);
                first.Tune(centre, sharpness);
                second.Tune(centre, sharpness);
                boost = Math.Sqrt(FREQUENCY / 2 * sharpness / centre); // a narrow band is as loud as a wide one
            }
            stretch[i] += (float)(second.Process(first.Process(Random(-1, 1))) * boost * levelAt(i * STEP));
        }
        return this;
    }
}

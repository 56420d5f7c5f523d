namespace Content;

/// <summary>Small noises that many sounds are put together from.</summary>
internal static class Foley
{
    private static readonly double[] _pentatonic = [1, 9 / 8.0, 5 / 4.0, 3 / 2.0, 5 / 3.0];

    public static Tape Knock(this Tape t, double pitch, double level = 1) =>
        t.Strike(Resonator.Wood, pitch, 0.16, level).Noise(0.025, 4 * pitch, 0.25 * level);

    public static Tape Tick(this Tape t, double pitch, double level = 1) => t.Strike(Resonator.Plastic, pitch, 0.05, level);

    /// <summary>A stick on a skin. Most of it is the stick's: small speakers play nothing of a large drum's own pitch.</summary>
    public static Tape Drum(this Tape t, double pitch, double ring, double level = 1) => t
        .Strike(Resonator.Drumhead, pitch, ring, 0.7 * level).Strike(Resonator.Wood, 200 + 1.5 * pitch, 0.14, 0.8 * level)
        .Noise(0.06, 900 + 3 * pitch, 0.8 * level);

    public static Tape Thud(this Tape t, double pitch, double level = 1) =>
        t.Tone(0.18, [1.6 * pitch, pitch, 0.85 * pitch], level, timbre: Timbre.Round).Noise(0.08, 250 + 3 * pitch, 0.5 * level);

    /// <summary>A bubble, which rises in pitch as it surfaces.</summary>
    public static Tape Bubble(this Tape t, double pitch, double level = 1) =>
        t.Tone(0.03 + 30 / pitch, [pitch, 1.25 * pitch, 1.9 * pitch], level, new(0.004, 0.02, 3.5));

    public static Tape Bubbles(this Tape t, int count, double within, double lowest, double highest, double level = 1) =>
        t.Scatter(count, within, _ => t.Bubble(t.Random(lowest, highest), level * t.Random(0.3, 1)));

    /// <summary>Many tiny bursts: paper, leaves, fire, a bite.</summary>
    public static Tape Crackle(this Tape t, int count, double within, double pitch, double level = 1, double fading = 0) =>
        t.Scatter(count, within, gone =>
            t.Noise(t.Random(0.012, 0.05), pitch * t.Random(0.6, 1.5), level * t.Random(0.2, 1) * (1 - fading * gone)));

    /// <summary>Pieces that scatter and come to rest.</summary>
    public static Tape Clatter(this Tape t, Resonator body, int count, double within, double pitch, double ring) =>
        t.Scatter(count, within, gone =>
            t.Strike(body, pitch * t.Random(0.7, 1.5), ring, t.Random(0.3, 0.6) * (1 - 0.8 * gone)));

    /// <summary>Something that sticks and slips: a hinge, a rope, a zip, a ratchet.</summary>
    public static Tape Creak(this Tape t, double seconds, Contour slipsASecond, double pitch, double level = 1) =>
        t.Repeat(1, 0, _ =>
        {
            for (var time = 0.0; time < seconds; time += t.Random(0.96, 1.04) / slipsASecond.ValueAt(time / seconds))
                t.At(time).Strike(Resonator.Wood, pitch, 0.03, level * Math.Sin(Math.PI * (0.05 + 0.9 * time / seconds)));
        });

    public static Tape Whoosh(this Tape t, double seconds, Contour pitch, double level = 1) =>
        t.Noise(seconds, pitch, level, Envelope.Swell, sharpness: 1.5);

    /// <summary>A run of small bells up the five-note scale, in which nothing can clash.</summary>
    public static Tape Twinkle(this Tape t, int count, double interval, double lowest, double level = 1) =>
        t.Repeat(count, interval, step => t.Strike(Resonator.Tine, lowest * _pentatonic[step % 5] * (1 << (step / 5)), 0.7, level));

    /// <summary>A parrot's word, or what it takes for one.</summary>
    public static Tape Squawk(this Tape t, string sounds, double seconds, Contour melody) =>
        t.Say(new(620, 1.6, 0.3), sounds, seconds, melody, tremolo: new(58, 0.5));

    public static Tape Chirp(this Tape t, double seconds, Contour pitch, double level = 1) =>
        t.Tone(seconds, pitch, level, Envelope.Swell, vibrato: new(45, 0.015));

    public static Tape Birdsong(this Tape t, double pitch, int chirps, double level = 1) =>
        t.Repeat(chirps, t.Random(0.11, 0.17), _ =>
            t.Chirp(t.Random(0.06, 0.11), [pitch * t.Random(0.8, 1), pitch * 1.25, pitch * t.Random(0.8, 1.3)], level));

    public static Tape Cricket(this Tape t, double pitch, double level = 1) =>
        t.Repeat(4, 0.036, _ => t.Tone(0.028, pitch, level, Envelope.Swell));

    public static Tape Hoot(this Tape t, double seconds, double pitch, double level = 1) => t
        .Tone(seconds, [0.96 * pitch, pitch, pitch, 0.96 * pitch], level, new(0.035, 0.12, 0.5), Timbre.Round)
        .Noise(seconds, pitch, 0.15 * level, Envelope.Puff, sharpness: 4);

    /// <summary>One second of a clock for each count.</summary>
    public static Tape TickTock(this Tape t, int seconds, double level = 1) =>
        t.Repeat(2 * seconds, 0.5, turn => t.Strike(Resonator.Wood, turn % 2 == 0 ? 1150 : 860, 0.08, level));

    /// <summary>For loops: an engine that fires so many times a second.</summary>
    public static Tape Motor(this Tape t, double pitch, double beats, double air = 0.3) => t
        .Drone(pitch, 1, Timbre.Buzzy, new(beats, 0.4))
        .Drone(2.02 * pitch, 0.35, Timbre.Round)
        .Wash(6 * pitch, air, tremolo: new(beats, 0.6));
}

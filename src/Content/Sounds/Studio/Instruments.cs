namespace Content;

/// <summary>The band that plays the game's music.</summary>
internal static class Instruments
{
    public static readonly Instrument MusicBox = (t, pitch, _, level) => t.Strike(Resonator.Tine, pitch, 1.8, level);
    public static readonly Instrument Marimba = (t, pitch, _, level) => t.Strike(Resonator.Bar, pitch, 0.9, level);
    public static readonly Instrument Glockenspiel = (t, pitch, _, level) => t.Strike(Resonator.Chime, pitch, 1.5, level);
    public static readonly Instrument Ukulele = (t, pitch, _, level) => t.Strike(Resonator.String, pitch, 0.8, level);

    public static readonly Instrument Piano = (t, pitch, seconds, level) => t
        .Strike(Resonator.String, pitch, Math.Min(2.6, 1 + 1.5 * seconds), 0.7 * level)
        .Strike(Resonator.Tine, pitch * 1.002, 1.2, 0.3 * level);

    public static readonly Instrument Bass = (t, pitch, seconds, level) =>
        t.Tone(seconds, pitch, level, new(0.008, 0.08, 2), Timbre.Round).Strike(Resonator.String, pitch, 0.5, 0.5 * level);

    public static readonly Instrument Flute = (t, pitch, seconds, level) => t
        .Tone(seconds, pitch, 0.6 * level, new(0.04, 0.09, 0.4), Timbre.Round, vibrato: new(5.2, 0.005))
        .Noise(Math.Min(seconds, 0.15), 2 * pitch, 0.04 * level, Envelope.Puff, sharpness: 3);

    public static readonly Instrument Clarinet = (t, pitch, seconds, level) =>
        t.Tone(0.9 * seconds, pitch, 0.6 * level, new(0.025, 0.06, 0.5), Timbre.Hollow, vibrato: new(5, 0.003));

    public static readonly Instrument Accordion = (t, pitch, seconds, level) => t
        .Tone(0.9 * seconds, pitch, 0.3 * level, new(0.03, 0.06), Timbre.Reedy)
        .Tone(0.9 * seconds, pitch * 1.006, 0.18 * level, new(0.03, 0.06), Timbre.Reedy);

    public static readonly Instrument Trumpet = (t, pitch, seconds, level) => t
        .Tone(0.92 * seconds, pitch, 0.4 * level, new(0.02, 0.06, 0.5), Timbre.Reedy, vibrato: new(5.5, 0.004))
        .Tone(0.92 * seconds, pitch, 0.2 * level, new(0.05, 0.08, 1.5), Timbre.Buzzy, vibrato: new(5.5, 0.004));

    public static readonly Instrument Violin = (t, pitch, seconds, level) => t
        .Tone(0.95 * seconds, pitch, 0.45 * level, new(0.05, 0.08, 0.3), Timbre.Reedy, vibrato: new(6, 0.007))
        .Tone(0.95 * seconds, pitch * 1.003, 0.2 * level, new(0.07, 0.08, 0.3), Timbre.Round, vibrato: new(5.6, 0.007));

    public static readonly Instrument Strings = (t, pitch, seconds, level) => t
        .Tone(seconds + 0.4, pitch * 0.998, 0.3 * level, new(0.4, 0.6), Timbre.Round)
        .Tone(seconds + 0.4, pitch * 1.002, 0.2 * level, new(0.5, 0.6), Timbre.Round);

    public static readonly Instrument Bleep = (t, pitch, seconds, level) =>
        t.Tone(0.85 * seconds, pitch, 0.6 * level, new(0.005, 0.03, 1.2), Timbre.Hollow);

    // The drums take no notice of the note that they are given.
    public static readonly Instrument Kick = (t, _, _, level) => t.Tone(0.2, [150, 75, 58, 50], level, timbre: Timbre.Round);
    public static readonly Instrument Shaker = (t, _, _, level) => t.Noise(0.09, 6000, level, new(0.012, 0.04, 3), 1.5);

    public static readonly Instrument Brush = (t, _, _, level) =>
        t.Noise(0.16, 2600, level, sharpness: 0.6).Strike(Resonator.Drumhead, 190, 0.12, 0.6 * level);
}

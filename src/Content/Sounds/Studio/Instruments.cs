namespace Content;

/// <summary>The instruments that play the songs and many sounds. Each records one note of a given pitch, length and level.</summary>
internal static class Instruments
{
    public static readonly Instrument MusicBox = (tape, pitch, _, level) => tape.Strike(Resonator.Tine, pitch, ring: 1.8, level);
    public static readonly Instrument Marimba = (tape, pitch, _, level) => tape.Strike(Resonator.Bar, pitch, ring: 0.9, level);
    public static readonly Instrument Glockenspiel = (tape, pitch, _, level) => tape.Strike(Resonator.Chime, pitch, ring: 1.5, level);
    public static readonly Instrument Ukulele = (tape, pitch, _, level) => tape.Strike(Resonator.String, pitch, ring: 0.8, level);

    public static readonly Instrument Piano = (tape, pitch, seconds, level) => tape
        .Strike(Resonator.String, pitch, ring: Math.Min(2.6, 1 + 1.5 * seconds), 0.7 * level)
        .Strike(Resonator.Tine, pitch * 1.002, ring: 1.2, 0.3 * level);

    public static readonly Instrument Bass = (tape, pitch, seconds, level) => tape
        .Tone(seconds, pitch, level, new(Attack: 0.008, Release: 0.08, Decay: 2), Timbre.Round)
        .Strike(Resonator.String, pitch, ring: 0.5, 0.5 * level);

    public static readonly Instrument Flute = (tape, pitch, seconds, level) => tape
        .Tone(seconds, pitch, 0.6 * level, new(Attack: 0.04, Release: 0.09, Decay: 0.4), Timbre.Round,
            vibrato: new(Rate: 5.2, Depth: 0.005))
        .Noise(Math.Min(seconds, 0.15), 2 * pitch, 0.04 * level, Envelope.Puff, sharpness: 3);

    public static readonly Instrument Clarinet = (tape, pitch, seconds, level) => tape
        .Tone(0.9 * seconds, pitch, 0.6 * level, new(Attack: 0.025, Release: 0.06, Decay: 0.5), Timbre.Hollow,
            vibrato: new(Rate: 5, Depth: 0.003));

    public static readonly Instrument Accordion = (tape, pitch, seconds, level) => tape
        .Tone(0.9 * seconds, pitch, 0.3 * level, new(Attack: 0.03, Release: 0.06), Timbre.Reedy)
        .Tone(0.9 * seconds, pitch * 1.006, 0.18 * level, new(Attack: 0.03, Release: 0.06), Timbre.Reedy);

    public static readonly Instrument Trumpet = (tape, pitch, seconds, level) => tape
        .Tone(0.92 * seconds, pitch, 0.4 * level, new(Attack: 0.02, Release: 0.06, Decay: 0.5), Timbre.Reedy,
            vibrato: new(Rate: 5.5, Depth: 0.004))
        .Tone(0.92 * seconds, pitch, 0.2 * level, new(Attack: 0.05, Release: 0.08, Decay: 1.5), Timbre.Buzzy,
            vibrato: new(Rate: 5.5, Depth: 0.004));

    public static readonly Instrument Violin = (tape, pitch, seconds, level) => tape
        .Tone(0.95 * seconds, pitch, 0.45 * level, new(Attack: 0.05, Release: 0.08, Decay: 0.3), Timbre.Reedy,
            vibrato: new(Rate: 6, Depth: 0.007))
        .Tone(0.95 * seconds, pitch * 1.003, 0.2 * level, new(Attack: 0.07, Release: 0.08, Decay: 0.3), Timbre.Round,
            vibrato: new(Rate: 5.6, Depth: 0.007));

    public static readonly Instrument Strings = (tape, pitch, seconds, level) => tape
        .Tone(seconds + 0.4, pitch * 0.998, 0.3 * level, new(Attack: 0.4, Release: 0.6), Timbre.Round)
        .Tone(seconds + 0.4, pitch * 1.002, 0.2 * level, new(Attack: 0.5, Release: 0.6), Timbre.Round);

    public static readonly Instrument Bleep = (tape, pitch, seconds, level) =>
        tape.Tone(0.85 * seconds, pitch, 0.6 * level, new(Attack: 0.005, Release: 0.03, Decay: 1.2), Timbre.Hollow);

    // Drums sound the same whichever note they play.
    public static readonly Instrument Kick = (tape, _, _, level) => tape.Tone(0.2, [150, 75, 58, 50], level, timbre: Timbre.Round);

    public static readonly Instrument Shaker = (tape, _, _, level) => tape
        .Noise(0.09, 6000, level, new(Attack: 0.012, Release: 0.04, Decay: 3), sharpness: 1.5);

    public static readonly Instrument Brush = (tape, _, _, level) =>
        tape.Noise(0.16, 2600, level, sharpness: 0.6).Strike(Resonator.Drumhead, 190, ring: 0.12, 0.6 * level);
}

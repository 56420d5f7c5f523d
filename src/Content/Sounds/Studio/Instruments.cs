namespace Content;

/// <summary>The instruments that play the songs and many sounds. Each records one note of a given pitch, length and level.</summary>
/// <remarks>
/// Some have two layers, of which one is slightly out of tune (<c>1.002 * hertz</c>), because that sounds warmer. Most notes end a little
/// early (<c>0.9 * seconds</c>), so that one can hear where the next begins.
/// </remarks>
internal static class Instruments
{
    public static readonly Instrument MusicBox = (tape, hertz, _, level) => tape.Strike(Resonator.Tine, hertz, ring: 1.8, level);
    public static readonly Instrument Marimba = (tape, hertz, _, level) => tape.Strike(Resonator.Bar, hertz, ring: 0.9, level);
    public static readonly Instrument Glockenspiel = (tape, hertz, _, level) => tape.Strike(Resonator.Chime, hertz, ring: 1.5, level);
    public static readonly Instrument Ukulele = (tape, hertz, _, level) => tape.Strike(Resonator.String, hertz, ring: 0.8, level);

    public static readonly Instrument Piano = (tape, hertz, seconds, level) => tape
        .Strike(Resonator.String, hertz, ring: Math.Min(2.6, 1 + 1.5 * seconds), 0.7 * level)
        .Strike(Resonator.Tine, 1.002 * hertz, ring: 1.2, 0.3 * level);

    public static readonly Instrument Bass = (tape, hertz, seconds, level) => tape
        .Tone(seconds, hertz, level, new(Attack: 0.008, Release: 0.08, Decay: 2), Timbre.Round)
        .Strike(Resonator.String, hertz, ring: 0.5, 0.5 * level);

    public static readonly Instrument Flute = (tape, hertz, seconds, level) => tape
        .Tone(seconds, hertz, 0.6 * level, new(Attack: 0.04, Release: 0.09, Decay: 0.4), Timbre.Round,
            vibrato: new(Rate: 5.2, Depth: 0.005))
        .Noise(Math.Min(seconds, 0.15), 2 * hertz, 0.04 * level, Envelope.Puff, sharpness: 3); // the breath

    public static readonly Instrument Clarinet = (tape, hertz, seconds, level) => tape
        .Tone(0.9 * seconds, hertz, 0.6 * level, new(Attack: 0.025, Release: 0.06, Decay: 0.5), Timbre.Hollow,
            vibrato: new(Rate: 5, Depth: 0.003));

    public static readonly Instrument Accordion = (tape, hertz, seconds, level) => tape
        .Tone(0.9 * seconds, hertz, 0.3 * level, new(Attack: 0.03, Release: 0.06), Timbre.Reedy)
        .Tone(0.9 * seconds, 1.006 * hertz, 0.18 * level, new(Attack: 0.03, Release: 0.06), Timbre.Reedy);

    public static readonly Instrument Trumpet = (tape, hertz, seconds, level) => tape
        .Tone(0.92 * seconds, hertz, 0.4 * level, new(Attack: 0.02, Release: 0.06, Decay: 0.5), Timbre.Reedy,
            vibrato: new(Rate: 5.5, Depth: 0.004))
        .Tone(0.92 * seconds, hertz, 0.2 * level, new(Attack: 0.05, Release: 0.08, Decay: 1.5), Timbre.Buzzy,
            vibrato: new(Rate: 5.5, Depth: 0.004));

    public static readonly Instrument Violin = (tape, hertz, seconds, level) => tape
        .Tone(0.95 * seconds, hertz, 0.45 * level, new(Attack: 0.05, Release: 0.08, Decay: 0.3), Timbre.Reedy,
            vibrato: new(Rate: 6, Depth: 0.007))
        .Tone(0.95 * seconds, 1.003 * hertz, 0.2 * level, new(Attack: 0.07, Release: 0.08, Decay: 0.3), Timbre.Round,
            vibrato: new(Rate: 5.6, Depth: 0.007));

    public static readonly Instrument Strings = (tape, hertz, seconds, level) => tape
        .Tone(seconds + 0.4, 0.998 * hertz, 0.3 * level, new(Attack: 0.4, Release: 0.6), Timbre.Round)
        .Tone(seconds + 0.4, 1.002 * hertz, 0.2 * level, new(Attack: 0.5, Release: 0.6), Timbre.Round);

    public static readonly Instrument Bleep = (tape, hertz, seconds, level) =>
        tape.Tone(0.85 * seconds, hertz, 0.6 * level, new(Attack: 0.005, Release: 0.03, Decay: 1.2), Timbre.Hollow);

    // Drums sound the same whichever note they play, and however long it is.
    public static readonly Instrument Kick = (tape, _, _, level) => tape
        .Tone(seconds: 0.2, hertz: [150, 75, 58, 50], level, timbre: Timbre.Round);

    public static readonly Instrument Shaker = (tape, _, _, level) => tape
        .Noise(seconds: 0.09, hertz: 6000, level, new(Attack: 0.012, Release: 0.04, Decay: 3), sharpness: 1.5);

    public static readonly Instrument Brush = (tape, _, _, level) =>
        tape.Noise(seconds: 0.16, hertz: 2600, level, sharpness: 0.6).Strike(Resonator.Drumhead, hertz: 190, ring: 0.12, 0.6 * level);
}

using static Content.Instruments;

namespace Content;

/// <summary>
/// The songs of the club. Loud and quiet parts take turns, because the dancers do something else in each. <see cref="Song"/> tells how
/// notes are written.
/// </summary>
internal static class ClubSongs
{
    private const string EVERY_BEAT = "root root root root";
    private const string BACK_BEAT = "- root - root";
    private const string OFF_BEATS = "-:.5 root root root root:.5";

    /// <summary>A choir of children. It sings an octave lower than written, which is the range of their voices.</summary>
    private static readonly Instrument _children = (tape, hertz, seconds, level) => tape
        .Say(new(hertz / 2, FormantScale: 1.35), "ua", 0.9 * seconds, pitchFactor: [0.97, 1, 1], 0.5 * level)
        .Say(new(hertz / 2 * 1.008, FormantScale: 1.25), "ua", 0.85 * seconds, pitchFactor: [0.95, 1, 1], 0.4 * level); // out of tune

    /// <summary>Several people who shout "hey". Like the clapping, it ignores the pitch of a note.</summary>
    private static readonly Instrument _hey = (tape, _, _, level) => tape
        .Say(new(Hertz: 330, FormantScale: 1.35), "heei", seconds: 0.3, pitchFactor: [1.1, 1.5, 1.2], 0.7 * level)
        .Say(new(Hertz: 250, FormantScale: 1.15), "heei", seconds: 0.32, pitchFactor: [1, 1.4, 1.1], 0.6 * level);

    /// <summary>Several people who clap once: two short noises and a longer one.</summary>
    private static readonly Instrument _clap = (tape, _, _, level) =>
        tape.Repeat(3, interval: 0.011, turn => tape
            .Noise(seconds: turn == 2 ? 0.13 : 0.02, hertz: 1500, level, Envelope.Hit, sharpness: 1.2));

    private static readonly Instrument _conga = (tape, hertz, _, level) => tape.Strike(Resonator.Drumhead, hertz, ring: 0.22, level);
    private static readonly Instrument _tuba = (tape, hertz, seconds, level) =>
        tape.Tone(0.7 * seconds, hertz, level, new(Attack: 0.02, Release: 0.06, Decay: 1.2), Timbre.Reedy);

    /// <summary>A loud chorus to jump to, a quiet part for tiptoeing, and a drum roll that leads back to the chorus.</summary>
    public static readonly Song Jump = Chorus("""
            E5:.5 E5:.5 G5 E5:.5 G5:.5 C6 | A5:.5 A5:.5 C6 A5 F5 | G5:.5 G5:.5 E5 G5:.5 A5:.5 G5 | D5:.5 G5:.5 B5 D6 - |
            E5:.5 E5:.5 G5 E5:.5 G5:.5 C6 | C6:.5 A5:.5 F5 A5 C6 | B5:.5 G5:.5 D5 G5:.5 A5:.5 B5 | C6 G5 C6 -
            """)
        .Then("C G", tiptoeing => tiptoeing
            .Tune(_tuba, "C3 G2 C3 - | G2 D3 G2 -", level: 0.5)
            .Tune(_hey, "-:3 C4 | -:3 C4", level: 0.8))
        .Then("C Am F G", stillTiptoeing => stillTiptoeing
            .Tune(Marimba, "C5 E5 G5 E5 | A4 C5 E5 C5 | A4 C5 F5 C5 | B4 D5 G5:2", level: 0.7)
            .Backing(Shaker, OFF_BEATS, level: 0.3))
        .Then("F G", drumRoll => drumRoll
            .Tune(Brush, $"{Repeated(8, "C4:.5")} | {Repeated(16, "C4:.25")}", level: 0.5)
            .Tune(Flute, "C5 D5 E5 F5 | G5 A5 B5 D6", level: 0.5)
            .BassLine(EVERY_BEAT));

    /// <summary>A conga line: three small steps and a kick.</summary>
    public static readonly Song CongaLine = new Song(BeatSeconds: 0.4, BeatsInBar: 4, "C C G G G G C C")
        .Tune(Trumpet, """
            G4:.5 C5:.5 E5:.5 C5:.5 G5 - | G4:.5 C5:.5 E5:.5 C5:.5 A5 - | G4:.5 B4:.5 D5:.5 B4:.5 F5 - | G4:.5 B4:.5 D5:.5 B4:.5 G5 - |
            G4:.5 B4:.5 D5:.5 B4:.5 F5 - | G4:.5 B4:.5 D5:.5 B4:.5 A5 - | G4:.5 C5:.5 E5:.5 G5:.5 E5 - | C5 E5 C5 -
            """, level: 0.45)
        .Tune(_conga, Repeated(8, "G3:.5 G3:.5 A3 G3 C3"), level: 0.5)
        .Tune(_hey, Repeated(8, "-:3 C4"), level: 0.7)
        .Backing(Kick, "-:3 root", level: 0.9)
        .Backing(_clap, "-:3 root", level: 1)
        .Backing(Shaker, "root:.5 root:.5 root:.5 root:.5 root:.5 root:.5 root:.5 root:.5", level: 0.3)
        .BassLine("root fifth root -")
        .Then("Am Am F G", quietPart => quietPart
            .Tune(_children, "E5 E5 C5:2 | E5 E5 A5:2 | F5 F5 C5:2 | D5 G5 B5 -", level: 0.35)
            .Tune(_conga, Repeated(4, "G3:.5 G3:.5 A3 G3 C3"), level: 0.25)
            .BassLine("root:2 fifth:2"));

    /// <summary>Begins with a sneaking bass, until the whole band joins in.</summary>
    public static readonly Song Sneak = new Song(BeatSeconds: 0.44, BeatsInBar: 4, "Am Am Dm Am")
        .Tune(Bass, "A2 C3 D3 Eb3:.5 E3:.5 | A2 C3 D3 E3 | D3 F3 G3 Ab3:.5 A3:.5 | A2 G2 E2 -", level: 0.4)
        .Tune(Clarinet, "-:4 | -:2 E5:.5 Eb5:.5 D5 | -:4 | -:2 C5:.5 B4:.5 A4", level: 0.3)
        .Backing(_clap, BACK_BEAT, level: 0.4)
        .Then("Am F C G Am F G Am", wholeBand => wholeBand
            .Tune(Trumpet, """
                A5:.5 A5:.5 - E5:.5 G5:.5 A5 | C6:.5 A5:.5 - F5 A5 | G5:.5 G5:.5 - E5:.5 G5:.5 C6 | B5:1.5 G5:.5 D5 - |
                A5:.5 A5:.5 - E5:.5 G5:.5 A5 | C6:.5 A5:.5 - C6 A5 | B5 G5:.5 D5:.5 G5 B5 | A5 E5 A5 -
                """, level: 0.7)
            .Tune(_children, "-:7 C6 | -:7 D6 | -:7 C6 | -:7 A5", level: 0.5)
            .Backing(Piano, "-:.5 all all:.5 - all", level: 0.25)
            .Backing(Kick, EVERY_BEAT, level: 0.7)
            .Backing(_clap, BACK_BEAT, level: 1)
            .Backing(Shaker, OFF_BEATS, level: 0.4)
            .BassLine("root:.5 root:.5 fifth:.5 root:.5 root:.5 fifth:.5 root:.5 fifth:.5"));

    /// <summary>A fast song for the jukebox. Somebody shouts in the last beat of the eighth and of the last bar.</summary>
    public static readonly Song Twist = new Song(BeatSeconds: 0.36, BeatsInBar: 4, "C C C C F F C C G F C G")
        .Tune(Piano, """
            C5 E5 G5 A5 | Bb5 A5 G5 E5 | C5 E5 G5 A5 | Bb5 A5 G5 E5 | F5 A5 C6 D6 | Eb6 D6 C6 A5 |
            C5 E5 G5 A5 | Bb5 A5 G5 E5 | D5 G5 B5 D6 | C6 A5 F5 A5 | G5 E5 C5:2 | D5 F5 G5 -
            """, level: 0.6)
        .Tune(_hey, "-:31 C4 | -:15 C4", level: 0.6)
        .Backing(Ukulele, "all:.5 all:.5 all all:.5 all:.5 all", level: 0.14)
        .Backing(Kick, "root - root -", level: 0.6)
        .Backing(_clap, BACK_BEAT, level: 0.9)
        .BassLine("root fifth root fifth");

    /// <summary>What the drummer of the band plays: an even beat, and a solo in the last bar.</summary>
    public static readonly Song Drums = new Song(BeatSeconds: 0.5, BeatsInBar: 4, "C C C C")
        .Tune(Kick, "C3 -:.5 C3:.5 C3 - | C3 -:.5 C3:.5 C3 - | C3 -:.5 C3:.5 C3 - | C3 - - C3")
        .Tune(Brush, "- C4 - C4 | - C4 - C4:.5 C4:.5 | - C4 - C4 | C4:.25 C4:.25 C4:.25 C4:.25 -:3", level: 0.7)
        .Tune(Shaker, $"{Repeated(24, "C5:.5")} | -:4", level: 0.7)
        .Tune(_conga, "-:12 | - D4:.25 D4:.25 D4:.25 D4:.25 A3:.25 A3:.25 A3:.25 A3:.25 E3:.5 E3:.5", level: 0.9);

    /// <summary>Makes the loud part of a song: trumpet and children play the tune together, and the whole band accompanies them.</summary>
    private static Song Chorus(string tune) => new Song(BeatSeconds: 0.46, BeatsInBar: 4, "C F C G C F G C")
        .Tune(Trumpet, tune, level: 0.7)
        .Tune(_children, tune, level: 0.45)
        .Backing(Piano, "-:.5 all all all all:.5", level: 0.25)
        .Backing(Kick, EVERY_BEAT, level: 0.8)
        .Backing(_clap, BACK_BEAT, level: 1.1)
        .Backing(Shaker, OFF_BEATS, level: 0.45)
        .BassLine("root:.5 root:.5 fifth:.5 root:.5 root:.5 fifth:.5 root:.5 fifth:.5");

    /// <summary>Returns notes that are played several times in a row.</summary>
    private static string Repeated(int count, string notes) => string.Join(' ', Enumerable.Repeat(notes, count));
}

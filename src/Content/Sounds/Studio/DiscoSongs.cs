using static Content.Instruments;

namespace Content;

/// <summary>
/// The songs of the disco. Their drums pause now and then, and with them the coloured lamps, which follow the music. <see cref="Song"/>
/// tells how notes are written.
/// </summary>
internal static class DiscoSongs
{
    private const string FOUR_TO_THE_FLOOR = "C3 C3 C3 C3";
    private const string OFF_BEATS = "-:.5 C5 C5 C5 C5:.5";

    // The parts for the drums are tunes, not backings, because they differ from bar to bar. A tune must be as long as the row of chords.
    public static readonly Song Boogie = new Song(BeatSeconds: 0.48, BeatsInBar: 4, "C Am F G C Am G C")
        .Tune(Trumpet, """
            G5:.5 G5:.5 -:.5 E5:.5 G5 C6 | A5:1.5 G5:.5 E5:2 | F5:.5 F5:.5 -:.5 A5:.5 C6 A5 | G5:3 - |
            G5:.5 G5:.5 -:.5 E5:.5 G5 C6 | E6:1.5 D6:.5 C6:2 | B5:.5 D6:.5 -:.5 B5:.5 G5 B4 | C5:2 -:2
            """, level: 0.8)
        .Tune(Kick, $"-:8 | {Bars(FOUR_TO_THE_FLOOR, 5)} | C3:4", level: 0.7)
        .Tune(Shaker, $"-:8 | {Bars(OFF_BEATS, 5)} | -:4", level: 0.45)
        .Backing(Piano, "-:.5 all -:.5 all -:.5 all:.5", level: 0.24)
        .BassLine("root:.5 root:.5 fifth:.5 root:.5 root:.5 fifth:.5 root:.5 fifth:.5");

    public static readonly Song Robot = new Song(BeatSeconds: 0.4, BeatsInBar: 4, "Am Am F G Am Am F Am")
        .Tune(Bleep, """
            A4:.5 C5:.5 E5:.5 A5:.5 -:.5 A5:.5 G5 | A4:.5 C5:.5 E5:.5 A5:.5 C6:2 |
            A5:.5 F5:.5 C5:.5 F5:.5 A5:2 | B5:.5 G5:.5 D5:.5 G5:.5 B5:2 |
            A5:.5 -:.5 A5:.5 -:.5 C6 A5 | E5:.5 -:.5 E5:.5 -:.5 G5 E5 | F5 A5 C6:.5 A5:.5 F5 | A5:2 -:2
            """, level: 0.8)
        .Tune(Kick, $"{Bars(FOUR_TO_THE_FLOOR, 3)} | -:4 | {Bars(FOUR_TO_THE_FLOOR, 3)} | C3 -:3", level: 0.7)
        .Tune(Brush, $"{Bars("- C4 - C4", 3)} | -:4 | {Bars("- C4 - C4", 3)} | -:4", level: 0.6)
        .Backing(Bleep, "low:.5 top:.5 mid:.5 top:.5 low:.5 top:.5 mid:.5 top:.5", level: 0.12)
        .BassLine("root root:.5 root:.5 fifth root");

    public static readonly Song Stars = new Song(BeatSeconds: 0.54, BeatsInBar: 4, "F C Dm Bb F C Bb F")
        .Tune(Glockenspiel, """
            C6:1.5 A5:.5 F5:2 | G5 E5 C5:2 | F5:.5 A5:.5 D6 C6 A5 | Bb5:3 - | C6:1.5 A5:.5 F6:2 | E6 C6 G5:2 | F5 Bb5 D6 Bb5 | A5:2 -:2
            """, level: 0.7)
        .Tune(Kick, $"-:16 | {Bars(FOUR_TO_THE_FLOOR, 3)} | C3:4", level: 0.7)
        .Backing(Strings, "all:4", level: 0.16)
        .Backing(Ukulele, "- all - all:.5 all:.5", level: 0.2)
        .Backing(Shaker, "-:.5 root root root root:.5", level: 0.4)
        .BassLine("root:1.5 root:.5 fifth:2");

    /// <summary>For a singer on a stage: the tune pauses for them in the second and the fourth bar.</summary>
    public static readonly Song OnStage = new Song(BeatSeconds: 0.44, BeatsInBar: 4, "C F G C Am Dm G C")
        .Tune(Accordion, "E5 E5 G5:2 | -:4 | D5 D5 G5:2 | -:4 | C5 E5 A5:2 | F5 A5 D6:2 | B5 A5 G5 D5 | C5:2 -:2", level: 0.8)
        .Tune(Kick, $"{Bars("C3 - C3 -", 6)} | C3 C3 C3 C3 | C3:4", level: 0.6)
        .Tune(Brush, $"{Bars("- C4 - C4", 7)} | -:4", level: 0.6)
        .Backing(Ukulele, "all:.5 all:.5 - all:.5 all:.5 -", level: 0.16)
        .BassLine("root:2 fifth:2");

    /// <summary>Returns the notes of a bar that is played several times in a row.</summary>
    private static string Bars(string bar, int count) => string.Join(" | ", Enumerable.Repeat(bar, count));
}

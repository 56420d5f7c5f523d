using static Content.Instruments;

namespace Content;

/// <summary>The music of the games on the toy phone.</summary>
internal static class PhoneSongs
{
    /// <summary>For slicing fruit: busy, like a market.</summary>
    public static readonly Song Fruit = new Song(BeatSeconds: 0.3, BeatsInBar: 4, "C F G C Am Dm G C F C G C F C D G")
        .Tune(Marimba, """
            G5:.5 G5:.5 E5 G5 C6 | A5:.5 A5:.5 F5 A5 C6 | B5:.5 A5:.5 G5 D5 G5 | E5:.5 G5:.5 C6 - - |
            E5:.5 E5:.5 A5 C6 A5 | F5:.5 F5:.5 A5 D6 A5 | G5:.5 A5:.5 B5 D6 B5 | C6 G5 C6 - |
            A5:.5 C6:.5 A5 F5 A5 | G5:.5 C6:.5 G5 E5 C5 | D5:.5 G5:.5 B5 D6 B5 | C6 G5 E5 - |
            F5:.5 A5:.5 C6 F6 C6 | E6:.5 C6:.5 G5 E5 G5 | F#5:.5 A5:.5 D6 A5 F#5 | B5 G5 D5 -
            """, level: 0.8)
        .Backing(Ukulele, "- all:.5 all:.5 - all", level: 0.2)
        .Backing(Shaker, "root:.5 root:.5 root:.5 root:.5 root:.5 root:.5 root:.5 root:.5", level: 0.08)
        .Backing(Kick, "root - root -", level: 0.4)
        .BassLine("root fifth root fifth");

    /// <summary>For the climbing game: runs of notes that go up.</summary>
    public static readonly Song Climb = new Song(BeatSeconds: 0.26, BeatsInBar: 4, "Am F C G Am F G Am F G Em Am Dm G C E")
        .Tune(Bleep, """
            A4 C5 E5 A5 | A4 C5 F5 A5 | G4 C5 E5 G5 | G4 B4 D5 G5 | A4 C5 E5 A5 | C5 F5 A5 C6 | B4 D5 G5 B5 | A5:2 E5 A5 |
            F4 A4 C5 F5 | G4 B4 D5 G5 | E4 G4 B4 E5 | A4 C5 E5:2 | D5 F5 A5 D6 | B4 D5 G5 B5 | C5 E5 G5 C6 | B5 G#5 E5:2
            """, level: 0.6)
        .Backing(Marimba, "low mid top mid", level: 0.3)
        .Backing(Kick, "root - root -", level: 0.4)
        .Backing(Brush, "- root - root", level: 0.12)
        .BassLine("root:1.5 root:.5 fifth:2");

    /// <summary>For the game with the bee: calm, like a meadow in summer.</summary>
    public static readonly Song Bee = new Song(BeatSeconds: 0.4, BeatsInBar: 3, "G C D G Em Am D G C G D G C G Am D")
        .Tune(Flute, """
            B5 D6 B5 | C6 G5 E5 | F#5 A5 D6 | B5:3 | G5 B5 E6 | C6 A5 E5 | A5 F#5 D5 | G5:3 |
            E5 G5 C6 | D6:2 B5 | A5 F#5 D5 | G5:3 | E5 G5 C6 | B5:2 G5 | A5 C6 E6 | D6:2 A5
            """, level: 0.7)
        .Backing(Ukulele, "- all all", level: 0.25)
        .Backing(Shaker, "- root root", level: 0.05)
        .BassLine("root:2 fifth");
}

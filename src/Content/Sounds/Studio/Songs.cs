using static Content.Instruments;

namespace Content;

/// <summary>
/// The music of the menus, the shop, the radios and the televisions. <see cref="Song"/> and <see cref="Tape.Notes"/> tell how it is
/// written.
/// </summary>
internal static class Songs
{
    /// <summary>A music box that plays an octave higher than written.</summary>
    private static readonly Instrument _highMusicBox =
        (tape, hertz, seconds, level) => Instruments.MusicBox(tape, 2 * hertz, seconds, level);

    public static readonly Song Main = new Song(BeatSeconds: 0.55, BeatsInBar: 4, "C Am F G C Am G C F C Dm G F Em G C")
        .Tune(Marimba, """
            E5:.5 G5:.5 G5 A5:.5 G5:.5 E5 | C5:.5 E5:.5 E5 D5:.5 C5:.5 A4 | A4:.5 C5:.5 F5 E5:.5 F5:.5 A5 | G5:1.5 F5:.5 D5:2 |
            E5:.5 G5:.5 G5 A5:.5 G5:.5 E5 | C5:.5 E5:.5 A5 B5:.5 A5:.5 E5 | G5 F5:.5 E5:.5 D5 B4 | C5:3 -
            """)
        .Tune(Flute, """
            -:32 | A5:1.5 G5:.5 F5 A5 | G5:1.5 E5:.5 C5:2 | D5 E5:.5 F5:.5 A5 F5 | G5:3 - |
            A5:1.5 B5:.5 C6 A5 | B5 G5 E5:2 | D5:.5 E5:.5 F5 G5 B4 | C5:3 -
            """, level: 0.6)
        .Tune(Glockenspiel, "-:14 B5:.5 D6:.5 G6 | -:13 G5 E6 C6 | -:14 D6:.5 B5:.5 G5 | -:13 E6:.5 G6:.5 C7:2", level: 0.2)
        .Backing(Ukulele, "-:1 all:.5 all:1 all:.5 all", level: 0.16)
        .Backing(Strings, "all:4", level: 0.08)
        .Backing(Shaker, "-:.5 root -:.5 -:.5 root root:.5", level: 0.07)
        .BassLine("root:1.5 root:.5 fifth:2");

    public static readonly Song MusicBox = new Song(BeatSeconds: 0.5, BeatsInBar: 3, "C F C G C F G C Am F G C F C G G")
        .Tune(Instruments.MusicBox, """
            E6 G6 E6 | F6:1.5 E6:.5 C6 | E6 C6 G5 | D6:3 | E6 G6 C7 | A6:1.5 G6:.5 F6 | D6 G6 B5 | C6:3 |
            E6 A6 C7 | A6:2 F6 | B5 D6 G6 | E6:3 | F6 A6 C7 | G6:1.5 E6:.5 C6 | D6 F6 B5 | D6:3
            """)
        .Backing(_highMusicBox, "low mid top", level: 0.4);

    public static readonly Song Lullaby = new Song(BeatSeconds: 0.7, BeatsInBar: 3, "F Dm Bb C F Bb C F")
        .Tune(Instruments.MusicBox, "A5:2 C6 | A5:2 F5 | D5 F5 Bb5 | G5:3 | A5:2 C6 | D6:2 Bb5 | G5 A5 G5 | F5:3")
        .Backing(Strings, "all:3", level: 0.2)
        .Backing(Piano, "root mid top", level: 0.25);

    public static readonly Song IceCream = new Song(BeatSeconds: 0.36, BeatsInBar: 4, "C C G C F C G C F C G C F C D G")
        .Tune(Glockenspiel, """
            G5 C6 C6 D6 | E6 C6 G5:2 | B5 D6 D6 F6 | E6 D6 C6:2 | A5 C6 F6 A6 | G6 E6 C6:2 | D6 G5 A5 B5 | C6:4 |
            A5 C6 F6:2 | E6 C6 G5:2 | B5 D6 G6 F6 | E6:4 | A5 C6 F6 A6 | G6 E6 C6 E6 | D6 A5 F#5 A5 | G5 B5 D6:2
            """)
        .Backing(Marimba, "low top mid top", level: 0.4)
        .BassLine("root:2 fifth:2");

    public static readonly Song Polka = new Song(BeatSeconds: 0.24, BeatsInBar: 4, "F F C C C C F F F F Bb Bb F C F F")
        .Tune(Clarinet, """
            C5 F5 A5:2 | A5 G5 F5:2 | E5 G5 C5:2 | C5:3 - | C5 E5 G5:2 | Bb5 A5 G5:2 | F5 A5 C5:2 | C5:3 - |
            C5 F5 A5:2 | C6 A5 F5:2 | D5 F5 Bb5:2 | Bb5:2 D5:2 | C5 F5 A5 F5 | G5 E5 C5 E5 | F5:2 A5:2 | F5:2 -:2
            """)
        .Backing(Accordion, "- all - all", level: 0.35)
        .Backing(Brush, "- root - root", level: 0.1)
        .BassLine("root:2 fifth:2");

    public static readonly Song Disco = new Song(BeatSeconds: 0.5, BeatsInBar: 4, "Am F C G Am F G G")
        .Tune(Bleep, """
            E5:.5 E5:.5 -:.5 A5 G5:.5 E5 | F5:.5 F5:.5 -:.5 A5 G5:.5 F5 | E5:.5 G5:.5 -:.5 C6 B5:.5 G5 | D5:1.5 G5:1.5 - |
            E5:.5 E5:.5 -:.5 A5 B5:.5 C6 | C6:.5 A5:.5 -:.5 F5 G5:.5 A5 | B5 G5 D5:.5 E5:.5 G5 | D5:2 -:2
            """, level: 0.8)
        .Backing(Piano, "-:.5 all:1.5 all:.5 -:.5 all", level: 0.2)
        .Backing(Kick, "root root root root", level: 0.6)
        .Backing(Brush, "- root - root", level: 0.22)
        .Backing(Shaker, "-:.5 root root root root:.5", level: 0.15)
        .BassLine("root:.5 fifth:.5 root:.5 fifth:.5 root:.5 fifth:.5 root:.5 fifth:.5");

    public static readonly Song Waltz = new Song(BeatSeconds: 0.36, BeatsInBar: 3, "G G C G Am D D G G Em C Am G D G G")
        .Tune(Accordion, """
            D5:2 B4 | G5:2 D5 | E5 G5 E5 | D5:3 | C5:2 E5 | A4:2 D5 | F#5 E5 C5 | B4:3 |
            D5:2 B4 | G5:2 B5 | G5 E5 C5 | A5:3 | G5 D5 B4 | A4 D5 F#5 | G5:5 -
            """)
        .Backing(Ukulele, "- all all", level: 0.15)
        .BassLine("root:2 -");

    public static readonly Song Cartoon = new Song(BeatSeconds: 0.36, BeatsInBar: 4, "C F G C Am Dm G C F C G C F C D G")
        .Tune(Marimba, """
            C5:.5 E5:.5 G5:.5 E5:.5 C6 G5 | A5:.5 Ab5:.5 A5 F5 - | B4:.5 D5:.5 G5:.5 D5:.5 B5 G5 | G5:.5 F#5:.5 G5 E5 - |
            A5:.5 B5:.5 C6 A5 E5 | F5:.5 G5:.5 A5 F5 D5 | G5:.5 F5:.5 E5:.5 D5:.5 B4 D5 | C5 G5 C6 - |
            A5:.5 C6:.5 F6 C6 A5 | G5:.5 F#5:.5 G5 E5 - | D5:.5 F5:.5 B5 G5 D5 | C6:.5 B5:.5 C6 G5 - |
            F5:.5 A5:.5 C6 F6 C6 | E6:.5 Eb6:.5 E6 C6 - | F#5:.5 A5:.5 D6 C6 A5 | B5 G5 D5 -
            """)
        .Backing(Clarinet, "- all:.5 -:1.5 all:.5 -:.5", level: 0.2)
        .Backing(Brush, "- root - root", level: 0.1)
        .BassLine("root - fifth -");

    public static readonly Song Space = new Song(BeatSeconds: 0.6, BeatsInBar: 4, "Am F C G Dm Am F E")
        .Tune(Flute, "E5:3 A5 | C6:3 A5 | G5:2 E6:2 | D6:3 B5 | F5:3 A5 | E5:2 C6:2 | A5:3 F5 | G#5:2 B5:2", level: 0.8)
        .Backing(Bleep, "low:.5 mid:.5 top:.5 mid:.5 low:.5 mid:.5 top:.5 mid:.5", level: 0.4)
        .Backing(Strings, "all:4", level: 0.15)
        .BassLine("root:4");

    public static readonly Song Nature = new Song(BeatSeconds: 0.5, BeatsInBar: 3, "G C G D Em C D G C G D G Em Am D D")
        .Tune(Flute, """
            B5:1.5 A5:.5 G5 | E5:2 G5 | D5 G5 B5 | A5:3 | B5:1.5 A5:.5 G5 | C6:2 E5 | D5 F#5 A5 | G5:3 |
            E5 G5 C6 | B5:2 D5 | F#5 A5 D6 | B5:3 | G5:1.5 A5:.5 B5 | C6:2 A5 | F#5 E5 D5 | A5:3
            """)
        .Backing(Ukulele, "low:.5 mid:.5 top:.5 mid:.5 top:.5 mid:.5", level: 0.35)
        .BassLine("root:3");

    public static readonly Song Shop = new Song(BeatSeconds: 0.52, BeatsInBar: 4, "F Dm Bb C F Am C F")
        .Tune(Marimba, """
            A5:1.5 G5 F5:.5 C5 | D5:.5 F5 A5:1.5 - | Bb5:1.5 A5 F5:.5 D5 | E5:.5 G5 C5:1.5 - |
            A5:1.5 G5 F5:.5 C6 | C6:.5 A5 E5:1.5 - | G5:1.5 Bb5 G5:.5 E5 | F5:3 -
            """)
        .Backing(Piano, "all:1.5 all:1.5 all", level: 0.18)
        .Backing(Shaker, "root root:.5 root:.5 root root:.5 root:.5", level: 0.06)
        .BassLine("root:1.5 fifth:.5 fifth:1.5 root:.5");
}

using static Content.Instruments;

namespace Content;

/// <summary>The songs of the fair's organ. <see cref="Song"/> tells how notes are written.</summary>
internal static class FairSongs
{
    public static readonly Song Carousel = new Song(BeatSeconds: 0.32, BeatsInBar: 3, "C G G C C F G C Am Em F C F C G C")
        .Tune(Flute, """
            G5 E5 G5 | F5 D5 F5 | D5 F5 B5 | C6:2 G5 | E5 G5 C6 | A5:2 C6 | B5 A5 F5 | C6:2 - |
            C6:2 A5 | B5:2 G5 | A5 C6 A5 | G5:3 | A5:2 F5 | G5:2 E5 | D5 G5 B5 | C6:2 -
            """)
        .Tune(Glockenspiel, "-:21 | C7 G6 E6 | -:9 | G6 E6 C6 | -:9 | C7:2 -", level: 0.2)
        .Backing(Accordion, "- all:.6 -:.4 all:.6 -:.4", level: 0.3)
        .BassLine("root:2 -");
}

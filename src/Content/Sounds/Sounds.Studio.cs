using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Studio
    {
        private static readonly Song _skipping = new Song(0.3, 4, "C Am F G C Am Dm G C Em F G F G C C")
            .Tune(Marimba, """
                E5 G5 C6 G5 | A5 C6 E6:2 | F5 A5 C6 A5 | B5 G5 D5:2 | E5 G5 C6 G5 | A5 G5 E5:2 | D5 F5 A5 F5 | G5:4 |
                C6 B5 G5 E5 | G5 E5 B4:2 | A4 C5 F5 A5 | G5 B5 D6:2 | A5 C6 A5 F5 | G5 B5 G5 D5 | C5 E5 G5 E5 | C5:4
                """, 0.45)
            .Backing(Ukulele, "all - all -", 0.2)
            .BassLine("root:2 root:2");

        public static readonly SoundAsset Day = Loop("studio/day", _skipping.Seconds, _skipping.Record, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("studio/night", 12, t => t.Wash(240, 0.035, 0.7)
            .Chords(Strings, 3, "C Am F G", "all", 0.14).Notes(Instruments.MusicBox, 1.5, "E5 G5 C6 B5 A5 G5 F5 D5", 0.28)
            .Echo(0.4), Loudness.Faint);
    }
}

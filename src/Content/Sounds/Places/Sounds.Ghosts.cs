using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Among the shy ghosts: more giggling than haunting.</summary>
    public static class Ghost
    {
        private static readonly Song _waltz = new Song(0.34, 3, "Am Dm E Am Dm G C E Am Dm E Am F Dm E Am")
            .Tune(Piano, """
                A4 C5 E5 | F5:2 D5 | E5 G#4 B4 | A4:3 | D5 F5 A5 | B5:2 G5 | C6 G5 E5 | E5:3 |
                A4 C5 E5 | F5:2 D5 | E5 G#4 B4 | A4:3 | C6 A5 F5 | D5 F5 A5 | G#5 B5 E5 | A5:3
                """, 0.5)
            .Backing(Piano, "- all all", 0.2)
            .BassLine("root:3");

        /// <summary>A ship that creaks in the swell, and somebody who hums in a corner.</summary>
        public static readonly SoundAsset Day = Loop("ghost/day", 12, t => Ship(t)
            .At(2).Notes(Marimba, 0.4, "A4 C5 E5:2", 0.16).At(7.4).Notes(Marimba, 0.4, "E5 D5 C5 A4:2", 0.14).Echo(0.4), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("ghost/night", 12, t => Ship(t)
            .Chords(Strings, 6, "Am F", "all", 0.12).Notes(Instruments.MusicBox, 1.5, "E5 A5 C6 B5 A5 F5 E5 C5", 0.22).Echo(0.5), Loudness.Faint);

        /// <summary>What the piano plays when nobody sits at it.</summary>
        public static readonly SoundAsset Waltz = Loop("ghost/waltz", _waltz);

        public static readonly SoundAsset Hooo = Once("ghost/hooo", 1.5, t => t
            .Tone(0.95, [392, 620, 540, 700], 0.7, Envelope.Swell, Timbre.Round, new(6, 0.03))
            .At(0.9).Repeat(3, 0.13, turn => t.Tone(0.1, [700 + 60 * turn, 900 + 60 * turn], 0.6, Envelope.Gentle, Timbre.Round)).Echo(0.3));

        public static readonly SoundAsset Giggle = Once("ghost/giggle", 0.8, t => t
            .Repeat(5, 0.12, turn => t.Tone(0.1, [620 + 70 * (turn % 3), 880 + 70 * (turn % 3)], 0.8, Envelope.Gentle, Timbre.Round)).Echo(0.3));

        /// <summary>A little one shoots out of a window.</summary>
        public static readonly SoundAsset Whee = Once("ghost/whee", 0.9, t => t
            .Tone(0.7, [500, 900, 1300, 1100], 0.5, Envelope.Gentle, Timbre.Round, new(9, 0.04)).Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Slurped = Once("ghost/slurped", 2, t => t
            .Tone(1.7, [760, 560, 820, 480, 900, 1200], 0.5, Envelope.Swell, Timbre.Round, new(11, 0.05)).At(1.75).Bubble(700));

        public static readonly SoundAsset Bones = Once("ghost/bones", 0.9, t => t
            .Notes(Marimba, 0.09, "C5 E5 D5 G5 E5 A5 G5 C6", 0.7));

        private static Tape Ship(Tape t) => t.Wash(260, 0.05, 0.7, new(0.16, 0.5))
            .At(4.2).Creak(1.1, [150, 210, 170], 820, 0.05).At(9.6).Creak(0.9, [190, 240, 160], 900, 0.04);
    }
}

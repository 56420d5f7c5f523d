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
        public static readonly SoundAsset Day = Loop("ghost/day", 24, t => Ship(t)
            .At(2).Notes(Marimba, 0.4, "A4 C5 E5:2", 0.16).At(7.4).Notes(Marimba, 0.4, "E5 D5 C5 A4:2", 0.14)
            .At(14).Notes(Marimba, 0.4, "C5 E5 A5:2", 0.16).At(19.4).Notes(Marimba, 0.4, "F5 E5 D5 B4:2", 0.14).Echo(0.4),
            Loudness.Faint);

        public static readonly SoundAsset Night = Loop("ghost/night", 24, t => Ship(t)
            .Chords(Strings, 6, "Am F Dm E", "all", 0.12)
            .Notes(Instruments.MusicBox, 1.5, "E5 A5 C6 B5 A5 F5 E5 C5 D5 F5 A5 F5 E5 G#5 B5:2", 0.22).Echo(0.5), Loudness.Faint);

        /// <summary>What the piano plays when nobody sits at it.</summary>
        public static readonly SoundAsset Waltz = Loop("ghost/waltz", _waltz);

        public static readonly SoundAsset Hooo = Once("ghost/hooo", 1.5, t => t
            .Say(new(392, 1.3, 0.2), "huoouu", 0.95, [1, 1.5, 1.35, 1.7], envelope: new(0.12, 0.3), vibrato: new(6, 0.03))
            .At(0.9).Repeat(3, 0.13, turn => t.Say(new(600 + 50 * turn, 1.7), "hei", 0.11, [1, 1.3], 0.8)).Echo(0.3));

        public static readonly SoundAsset Giggle = Once("ghost/giggle", 1, t => t
            .Repeat(5, 0.12, turn => t.Say(new(560 + 60 * (turn % 3), 1.7), "hei", 0.11, [1, 1.4])).Echo(0.3));

        /// <summary>A little one shoots out of a window.</summary>
        public static readonly SoundAsset Whee = Once("ghost/whee", 0.9, t => t
            .Say(new(480, 1.6), "huiii", 0.7, [1, 1.8, 2.4, 2.1], envelope: Envelope.Gentle, vibrato: new(9, 0.03)).Echo(0.3),
            Loudness.Soft);

        public static readonly SoundAsset Slurped = Once("ghost/slurped", 2, t => t
            .Tone(1.7, [760, 560, 820, 480, 900, 1200], 0.5, Envelope.Swell, Timbre.Round, new(11, 0.05)).At(1.75).Bubble(700));

        public static readonly SoundAsset Bones = Once("ghost/bones", 1.3, t => t
            .Notes(Marimba, 0.09, "C5 E5 D5 G5 E5 A5 G5 C6", 0.7));

        private static Tape Ship(Tape t) => t.Wash(260, 0.05, 0.7, new(0.16, 0.5))
            .Repeat(2, 12, _ => t.At(4.2).Creak(1.1, [150, 210, 170], 820, 0.05).At(9.6).Creak(0.9, [190, 240, 160], 900, 0.04));
    }
}

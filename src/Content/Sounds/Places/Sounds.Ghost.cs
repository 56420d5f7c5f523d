using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The sounds of the pirate ship's ghosts, which are shy and giggle a lot. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class Ghost
    {
        private static readonly Song _waltz = new Song(BeatSeconds: 0.34, BeatsInBar: 3, "Am Dm E Am Dm G C E Am Dm E Am F Dm E Am")
            .Tune(Piano, """
                A4 C5 E5 | F5:2 D5 | E5 G#4 B4 | A4:3 | D5 F5 A5 | B5:2 G5 | C6 G5 E5 | E5:3 |
                A4 C5 E5 | F5:2 D5 | E5 G#4 B4 | A4:3 | C6 A5 F5 | D5 F5 A5 | G#5 B5 E5 | A5:3
                """, level: 0.5)
            .Backing(Piano, "- all all", level: 0.2)
            .BassLine("root:3");

        /// <summary>By day: the creaking ship, and now and then four notes of a marimba.</summary>
        public static readonly SoundAsset Day = Loop("ghost/day", seconds: 24, tape => Ship(tape)
            .AtSecond(2).Notes(Marimba, beatSeconds: 0.4, "A4 C5 E5:2", level: 0.16)
            .AtSecond(7.4).Notes(Marimba, beatSeconds: 0.4, "E5 D5 C5 A4:2", level: 0.14)
            .AtSecond(14).Notes(Marimba, beatSeconds: 0.4, "C5 E5 A5:2", level: 0.16)
            .AtSecond(19.4).Notes(Marimba, beatSeconds: 0.4, "F5 E5 D5 B4:2", level: 0.14)
            .Echo(share: 0.4), Loudness.Faint);

        /// <summary>By night: the creaking ship, slow chords, and a music box.</summary>
        public static readonly SoundAsset Night = Loop("ghost/night", seconds: 24, tape => Ship(tape)
            .Chords(Strings, beatSeconds: 6, "Am F Dm E", "all", level: 0.12)
            .Notes(MusicBox, beatSeconds: 1.5, "E5 A5 C6 B5 A5 F5 E5 C5 D5 F5 A5 F5 E5 G#5 B5:2", level: 0.22)
            .Echo(share: 0.5), Loudness.Faint);

        /// <summary>The haunted piano plays by itself.</summary>
        public static readonly SoundAsset Waltz = LoopSong("ghost/waltz", _waltz);

        /// <summary>A ghost comes out of a curtain, howls, and can't help giggling.</summary>
        public static readonly SoundAsset Howl = Once("ghost/hooo", seconds: 1.5, tape => tape
            .Say(new(Hertz: 392, FormantScale: 1.3, Breath: 0.2), "huoouu", seconds: 0.95, pitchFactor: [1, 1.5, 1.35, 1.7],
                envelope: new(Attack: 0.12, Release: 0.3), vibrato: new(Rate: 6, Depth: 0.03))
            .AtSecond(0.9)
            .Repeat(3, interval: 0.13, turn => tape
                .Say(new(Hertz: 600 + 50 * turn, FormantScale: 1.7), "hei", seconds: 0.11, pitchFactor: [1, 1.3], level: 0.8))
            .Echo(share: 0.3));

        public static readonly SoundAsset Giggle = Once("ghost/giggle", seconds: 1, tape => tape
            .Repeat(5, interval: 0.12, turn => tape
                .Say(new(Hertz: 560 + 60 * (turn % 3), FormantScale: 1.7), "hei", seconds: 0.11, pitchFactor: [1, 1.4]))
            .Echo(share: 0.3));

        /// <summary>A little ghost shoots out of a window.</summary>
        public static readonly SoundAsset Whee = Once("ghost/whee", seconds: 0.9, tape => tape
            .Say(new(Hertz: 480, FormantScale: 1.6), "huiii", seconds: 0.7, pitchFactor: [1, 1.8, 2.4, 2.1], envelope: Envelope.Gentle,
                vibrato: new(Rate: 9, Depth: 0.03))
            .Echo(share: 0.3), Loudness.Soft);

        /// <summary>A ghost is sucked into the ghost catcher.</summary>
        public static readonly SoundAsset GhostCaught = Once("ghost/slurped", seconds: 2, tape => tape
            .Tone(seconds: 1.7, hertz: [760, 560, 820, 480, 900, 1200], level: 0.5, Envelope.Swell, Timbre.Round,
                vibrato: new(Rate: 11, Depth: 0.05))
            .AtSecond(1.75).Bubble(hertz: 700));

        /// <summary>A skeleton dances, or a cobweb shakes: rattling bones, played on a marimba.</summary>
        public static readonly SoundAsset Bones = Once("ghost/bones", seconds: 1.3, tape => tape
            .Notes(Marimba, beatSeconds: 0.09, "C5 E5 D5 G5 E5 A5 G5 C6", level: 0.7));

        /// <summary>Adds the noises of the creaking ship. The next layers begin at second 0.</summary>
        private static Tape Ship(Tape tape) => tape
            .Wash(hertz: 260, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.16, Depth: 0.5))
            .Repeat(2, interval: 12, _ => tape
                .AtSecond(4.2).Creak(seconds: 1.1, slipsPerSecond: [150, 210, 170], hertz: 820, level: 0.05)
                .AtSecond(9.6).Creak(seconds: 0.9, slipsPerSecond: [190, 240, 160], hertz: 900, level: 0.04));
    }
}

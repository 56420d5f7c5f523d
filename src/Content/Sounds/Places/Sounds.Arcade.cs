using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The sounds of the arcade. Its games are in <see cref="ArcadeGame"/>. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class Arcade
    {
        private static readonly Song _gameSong = new Song(BeatSeconds: 0.4, BeatsInBar: 4, "C G Am F C G F G C G Am F F G C C")
            .Tune(Bleep, """
                E5:.5 G5:.5 C6 B5:.5 G5:.5 E5 | D5:.5 G5:.5 B5 A5:.5 G5:.5 D5 | C5:.5 E5:.5 A5 G5:.5 E5:.5 C5 | F5 A5 C6:2 |
                E6:.5 C6:.5 G5 C6:.5 G5:.5 E5 | D6:.5 B5:.5 G5 B5:.5 G5:.5 D5 | F5:.5 A5:.5 C6 A5 F5 | G5 B5 D6:2 |
                E5:.5 G5:.5 C6 B5:.5 G5:.5 E5 | D5:.5 G5:.5 B5 A5:.5 G5:.5 D5 | C5:.5 E5:.5 A5 G5:.5 E5:.5 C5 | F5 A5 C6:2 |
                A5:.5 C6:.5 F6 E6:.5 C6:.5 A5 | G5:.5 B5:.5 D6 F6:.5 D6:.5 B5 | E6 C6 G5 E5 | C6:2 -:2
                """, level: 0.5)
            .Backing(Marimba, "low:.5 mid:.5 top:.5 mid:.5 low:.5 mid:.5 top:.5 mid:.5", level: 0.22)
            .Backing(Shaker, "-:.5 root -:.5 -:.5 root root:.5", level: 0.06)
            .BassLine("root:1.5 root:.5 fifth:2");

        /// <summary>By day, an arcade game plays its song over and over.</summary>
        public static readonly SoundAsset Day = LoopSong("arcade/day", _gameSong, Loudness.Faint);

        public static readonly SoundAsset Night = NightTune("arcade/night", Bleep, chords: "C Am F G C Em F G",
            tune: "G5 E5 A5 C6 F5 A5 B5 D5 E5 G5 B5 G5 A5 F5 D5:2", level: 0.16);

        public static readonly SoundAsset ClawMotor = Loop("arcade/claw-motor", seconds: 1, tape => tape
            .Motor(hertz: 190, beatsPerSecond: 12, air: 0.5), Loudness.Soft);
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The sounds of the beauty salon, and of the magic that makes people float and shrink. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class Salon
    {
        private static readonly Song _waltz = new Song(BeatSeconds: 0.42, BeatsInBar: 3, "C Em F C Am Em Dm G C Em F C Am Dm G C")
            .Tune(MusicBox, """
                E5 G5 C6 | B5:2 G5 | A5 C6 F6 | E6:2 C6 | C6 B5 A5 | G5:2 E5 | F5 A5 D6 | B5:3 |
                E5 G5 C6 | B5:2 G5 | A5 C6 F6 | E6:2 C6 | A5 C6 E6 | D6:2 F5 | G5 B5 D6 | C6:3
                """, level: 0.35)
            .Backing(Ukulele, "- all all", level: 0.18)
            .BassLine("root:3");

        /// <summary>By day, a music box plays a waltz.</summary>
        public static readonly SoundAsset Day = LoopSong("salon/day", _waltz, Loudness.Faint);

        public static readonly SoundAsset Night = NightTune("salon/night", MusicBox, chords: "C Em F G Am Em F G",
            tune: "E5 G5 B5 C6 A5 F5 G5 D5 C6 A5 G5 B5 A5 C6 B5:2");

        /// <summary>The lamps of the sunbed are on.</summary>
        public static readonly SoundAsset SunbedLamps = Loop("salon/lamps", seconds: 2, tape => tape
            .Drone(hertz: 147, level: 0.7, Timbre.Round, tremolo: new(Rate: 2, Depth: 0.15))
            .Wash(hertz: 2600, level: 0.08, tremolo: new(Rate: 4, Depth: 0.3)));

        /// <summary>Magic makes somebody float.</summary>
        public static readonly SoundAsset Floating = Once("salon/fly", seconds: 1.8, tape => tape
            .Tone(seconds: 1.4, hertz: [330, 520, 880, 1175], level: 0.5, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 6, Depth: 0.03))
            .AtSecond(0.3).Twinkle(count: 9, interval: 0.12, lowestHertz: 784, level: 0.5)
            .Echo(share: 0.3));

        /// <summary>Magic makes somebody small.</summary>
        public static readonly SoundAsset Shrinking = Once("salon/shrink", seconds: 1, tape => tape
            .Tone(seconds: 0.45, hertz: [880, 1400, 620, 1900], level: 0.5, Envelope.Gentle, Timbre.Round,
                vibrato: new(Rate: 14, Depth: 0.04))
            .AtSecond(0.4).Bubble(hertz: 1300)
            .AtSecond(0.5).Bubble(hertz: 1700));
    }
}

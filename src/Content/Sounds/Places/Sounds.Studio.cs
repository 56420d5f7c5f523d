using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the art studio. <see cref="Song"/> tells how notes are written.</summary>
    public static class Studio
    {
        private static readonly Song _skipping = new Song(BeatSeconds: 0.3, BeatsInBar: 4, "C Am F G C Am Dm G C Em F G F G C C")
            .Tune(Marimba, """
                E5 G5 C6 G5 | A5 C6 E6:2 | F5 A5 C6 A5 | B5 G5 D5:2 | E5 G5 C6 G5 | A5 G5 E5:2 | D5 F5 A5 F5 | G5:4 |
                C6 B5 G5 E5 | G5 E5 B4:2 | A4 C5 F5 A5 | G5 B5 D6:2 | A5 C6 A5 F5 | G5 B5 G5 D5 | C5 E5 G5 E5 | C5:4
                """, level: 0.45)
            .Backing(Ukulele, "all - all -", level: 0.2)
            .BassLine("root:2 root:2");

        /// <summary>By day, a marimba plays a cheerful song.</summary>
        public static readonly SoundAsset Day = LoopSong("studio/day", _skipping, Loudness.Faint);

        public static readonly SoundAsset Night = NightTune("studio/night", MusicBox, chords: "C Am F G F C Dm G",
            tune: "E5 G5 C6 B5 A5 G5 F5 D5 A5 C6 G5 E5 F5 A5 G5:2");

        /// <summary>Chalk writes on a blackboard.</summary>
        public static readonly SoundAsset Chalk = Once("studio/chalk", seconds: 0.9, tape => tape
            .Tick(hertz: 900, level: 0.5)
            .Noise(seconds: 0.85, hertz: [2300, 2900, 2500, 3100], level: 0.7, Envelope.Gentle, sharpness: 2.5,
                tremolo: new(Rate: 9, Depth: 0.7)),
            Loudness.Soft);

        /// <summary>A blackboard is wiped.</summary>
        public static readonly SoundAsset Wipe = Once("studio/wipe", seconds: 0.5, tape => tape
            .Noise(seconds: 0.48, hertz: [500, 900, 600], level: 0.8, Envelope.Gentle, sharpness: 1.2), Loudness.Soft);

        /// <summary>A wet brush paints a stroke.</summary>
        public static readonly SoundAsset Brush = Once("studio/brush", seconds: 0.55, tape => tape
            .Noise(seconds: 0.5, hertz: [900, 1700, 1100], level: 0.6, Envelope.Gentle, sharpness: 1.5, tremolo: new(Rate: 14, Depth: 0.3))
            .AtSecond(0.05).Bubble(hertz: 240), Loudness.Soft);

        /// <summary>A spray can sprays.</summary>
        public static readonly SoundAsset Spray = Loop("studio/spray", seconds: 1, tape => tape
            .Wash(hertz: 4300, level: 0.5, sharpness: 0.9, tremolo: new(Rate: 2, Depth: 0.15)));

        /// <summary>The ball in a spray can rattles.</summary>
        public static readonly SoundAsset Shake = Once("studio/shake", seconds: 0.5, tape => tape
            .Repeat(4, interval: 0.11, turn => tape.Strike(Resonator.Metal, hertz: turn % 2 == 0 ? 1500 : 1250, ring: 0.12, level: 0.8)));

        /// <summary>A pen writes on paper.</summary>
        public static readonly SoundAsset Pen = Once("studio/pen", seconds: 0.4, tape => tape
            .Noise(seconds: 0.38, hertz: [3200, 4200, 3600], level: 0.5, Envelope.Gentle, sharpness: 2.5,
                tremolo: new(Rate: 11, Depth: 0.5)),
            Loudness.Soft);

        public static readonly SoundAsset Violin = Once("studio/violin", seconds: 1.5, tape => tape
            .Notes(Instruments.Violin, beatSeconds: 0.22, "G4 D5 B4 G5:3")
            .Echo(share: 0.2), Loudness.Soft);
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the garage, where cars are washed and repaired. <see cref="Song"/> tells how notes are written.</summary>
    public static class Garage
    {
        private static readonly Song _working = new Song(BeatSeconds: 0.36, BeatsInBar: 4, "C F C G C F G C F C G Am F C G G")
            .Tune(Marimba, """
                E5 - G5 E5 | F5 A5 - F5 | G5 E5 C5 E5 | D5:4 | E5 - G5 C6 | A5 F5 - A5 | G5 D5 B4 D5 | C5:4 |
                A5 - F5 A5 | G5 E5 - G5 | D5 G5 B5 D6 | C6:4 | F5 - A5 C6 | E5 G5 - C6 | B5 G5 D5 G5 | B4 D5 G5 -
                """, level: 0.3)
            .Backing(Ukulele, "- all - all", level: 0.16)
            .BassLine("root:2 root:2");

        /// <summary>By day, a marimba plays while cars are mended.</summary>
        public static readonly SoundAsset Day = LoopSong("garage/day", _working, Loudness.Faint);

        /// <summary>By night: a hum, and a clink somewhere in the dark.</summary>
        public static readonly SoundAsset Night = Loop("garage/night", seconds: 12, tape => tape
            .Wash(hertz: 210, level: 0.04, sharpness: 0.7)
            .Drone(hertz: 74, level: 0.03, Timbre.Round)
            .AtSecond(5).Strike(Resonator.Metal, hertz: 620, ring: 0.4, level: 0.1)
            .Echo(share: 0.5), Loudness.Faint);

        /// <summary>The robot scans a car twice, and has a result.</summary>
        public static readonly SoundAsset Scan = Once("garage/scan", seconds: 2.4, tape => tape
            .Tone(seconds: 1.1, hertz: [420, 900, 460], level: 0.4, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 9, Depth: 0.03))
            .AtSecond(1.2)
            .Tone(seconds: 0.9, hertz: [480, 1000, 700], level: 0.4, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 9, Depth: 0.03))
            .AtSecond(2.1).Tick(hertz: 1800, level: 0.5));

        /// <summary>Somebody takes the plug of the charger.</summary>
        public static readonly SoundAsset PlugTaken = Once("garage/found", seconds: 1.4, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.14, "E6 C6 E6 G6"));

        /// <summary>The polishing machine runs.</summary>
        public static readonly SoundAsset Polish = Loop("garage/polish", seconds: 2, tape => tape
            .Motor(hertz: 95, beatsPerSecond: 14).Wash(hertz: 2600, level: 0.25, sharpness: 0.6));

        /// <summary>Air goes into a tyre.</summary>
        public static readonly SoundAsset Pump = Once("garage/pump", seconds: 0.6, tape => tape
            .Noise(seconds: 0.22, hertz: [500, 1500], level: 0.7, Envelope.Puff)
            .AtSecond(0.28).Noise(seconds: 0.3, hertz: [1400, 500], level: 0.5, Envelope.Puff));

        /// <summary>The lift raises or lowers a car.</summary>
        public static readonly SoundAsset Hydraulics = Once("garage/hydraulics", seconds: 1.1, tape => tape
            .Tone(seconds: 1, hertz: [90, 150, 130], level: 0.5, Envelope.Held, Timbre.Hollow)
            .Noise(seconds: 1, hertz: [600, 900], level: 0.25, Envelope.Swell));
    }
}

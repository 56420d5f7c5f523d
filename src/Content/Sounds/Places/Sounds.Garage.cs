using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Garage
    {
        private static readonly Song _working = new Song(0.36, 4, "C F C G C F G C F C G Am F C G G")
            .Tune(Marimba, """
                E5 - G5 E5 | F5 A5 - F5 | G5 E5 C5 E5 | D5:4 | E5 - G5 C6 | A5 F5 - A5 | G5 D5 B4 D5 | C5:4 |
                A5 - F5 A5 | G5 E5 - G5 | D5 G5 B5 D6 | C6:4 | F5 - A5 C6 | E5 G5 - C6 | B5 G5 D5 G5 | B4 D5 G5 -
                """, 0.3)
            .Backing(Ukulele, "- all - all", 0.16)
            .BassLine("root:2 root:2");

        public static readonly SoundAsset Day = Loop("garage/day", _working, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("garage/night", 12, t => t.Wash(210, 0.04, 0.7).Drone(74, 0.03, Timbre.Round)
            .At(5).Strike(Resonator.Metal, 620, 0.4, 0.1).Echo(0.5), Loudness.Faint);

        /// <summary>The robot looks a car up and down.</summary>
        public static readonly SoundAsset Scan = Once("garage/scan", 2.4, t => t
            .Tone(1.1, [420, 900, 460], 0.4, Envelope.Gentle, Timbre.Round, new(9, 0.03))
            .At(1.2).Tone(0.9, [480, 1000, 700], 0.4, Envelope.Gentle, Timbre.Round, new(9, 0.03)).At(2.1).Tick(1800, 0.5));

        public static readonly SoundAsset Found = Once("garage/found", 1.4, t => t.Notes(Glockenspiel, 0.14, "E6 C6 E6 G6"));

        public static readonly SoundAsset Polish = Loop("garage/polish", 2, t => t.Motor(95, 14).Wash(2600, 0.25, 0.6));

        public static readonly SoundAsset Pump = Once("garage/pump", 0.6, t => t
            .Noise(0.22, [500, 1500], 0.7, Envelope.Puff).At(0.28).Noise(0.3, [1400, 500], 0.5, Envelope.Puff));

        public static readonly SoundAsset Hydraulics = Once("garage/hydraulics", 1.1, t => t
            .Tone(1, [90, 150, 130], 0.5, Envelope.Held, Timbre.Hollow).Noise(1, [600, 900], 0.25, Envelope.Swell));
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Station
    {
        private static readonly Song _travelling = new Song(0.34, 4, "F Dm Bb C F Dm Gm C")
            .Tune(Clarinet, """
                C5:2 A4 F4 | D5:2 A4:2 | Bb4 D5 F5 D5 | C5:4 | C5:2 A4 C5 | F5:2 D5:2 | G4 Bb4 D5 Bb4 | C5:4
                """, 0.35)
            .Backing(Ukulele, "all - all -", 0.16)
            .BassLine("root:2 root:2");

        public static readonly SoundAsset Day = Loop("station/day", _travelling.Seconds, _travelling.Record,
            Loudness.Faint);

        public static readonly SoundAsset Night = Loop("station/night", 12, t => t.Wash(200, 0.04, 0.7).Drone(82, 0.03, Timbre.Reedy)
            .At(4).Noise(3, [220, 480, 240], 0.12, Envelope.Swell).Echo(0.6), Loudness.Faint);
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Salon
    {
        private static readonly Song _curls = new Song(0.42, 3, "C Em F C Am Em Dm G C Em F C Am Dm G C")
            .Tune(Instruments.MusicBox, """
                E5 G5 C6 | B5:2 G5 | A5 C6 F6 | E6:2 C6 | C6 B5 A5 | G5:2 E5 | F5 A5 D6 | B5:3 |
                E5 G5 C6 | B5:2 G5 | A5 C6 F6 | E6:2 C6 | A5 C6 E6 | D6:2 F5 | G5 B5 D6 | C6:3
                """, 0.35)
            .Backing(Ukulele, "- all all", 0.18)
            .BassLine("root:3");

        public static readonly SoundAsset Day = Loop("salon/day", _curls, Loudness.Faint);

        public static readonly SoundAsset Night = NightTune("salon/night", Instruments.MusicBox, "C Em F G Am Em F G",
            "E5 G5 B5 C6 A5 F5 G5 D5 C6 A5 G5 B5 A5 C6 B5:2");

        public static readonly SoundAsset Lamps = Loop("salon/lamps", 2, t => t
            .Drone(147, 0.7, Timbre.Round, new(2, 0.15)).Wash(2600, 0.08, tremolo: new(4, 0.3)));

        public static readonly SoundAsset Fly = Once("salon/fly", 1.8, t => t
            .Tone(1.4, [330, 520, 880, 1175], 0.5, Envelope.Gentle, Timbre.Round, new(6, 0.03))
            .At(0.3).Twinkle(9, 0.12, 784, 0.5).Echo(0.3));

        public static readonly SoundAsset Shrink = Once("salon/shrink", 1, t => t
            .Tone(0.45, [880, 1400, 620, 1900], 0.5, Envelope.Gentle, Timbre.Round, new(14, 0.04))
            .At(0.4).Bubble(1300).At(0.5).Bubble(1700));
    }
}

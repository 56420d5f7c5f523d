using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Cafe
    {
        private static readonly Song _waltz = new Song(0.42, 3, "F C C F F C C F Bb F C F Bb F C F")
            .Tune(Accordion, """
                A5:2 C6 | Bb5:2 G5 | E5 G5 Bb5 | A5:3 | A5:2 C6 | Bb5:2 D6 | C6 Bb5 G5 | F5:3 |
                D6:2 Bb5 | C6:2 A5 | G5 A5 Bb5 | A5:3 | D6:2 F6 | C6:2 A5 | G5 E5 G5 | F5:3
                """, 0.5)
            .Backing(Ukulele, "- all all", 0.25)
            .BassLine("root:3");

        public static readonly SoundAsset Day = Loop("cafe/day", _waltz, Loudness.Faint);

        public static readonly SoundAsset Night = NightTune("cafe/night", Instruments.MusicBox, "F C Bb F Dm Bb C F",
            "A5 C6 G5 E5 D6 Bb5 A5 F5 F5 A5 D6 Bb5 G5 E5 F5:2");

        public static readonly SoundAsset Sugar = Once("cafe/sugar", 0.8, t => t
            .Noise(0.75, [5200, 4200], 0.6, Envelope.Gentle, 2, new(22, 0.3)).Crackle(30, 0.6, 4600, 0.4), Loudness.Soft);

        public static readonly SoundAsset CandyMotor = Loop("cafe/candy-motor", 2, t => t
            .Motor(150, 10, air: 0.8).Wash(3400, 0.08, tremolo: new(2, 0.5)));

        public static readonly SoundAsset Ready = Once("cafe/ready", 1.2, t => t
            .Notes(Glockenspiel, 0.09, "C6 E6 G6 C7:3").Echo(0.2), Loudness.Soft);
    }
}

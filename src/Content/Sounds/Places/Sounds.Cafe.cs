using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the café. <see cref="Song"/> tells how notes are written.</summary>
    public static class Cafe
    {
        private static readonly Song _waltz = new Song(BeatSeconds: 0.42, BeatsInBar: 3, "F C C F F C C F Bb F C F Bb F C F")
            .Tune(Accordion, """
                A5:2 C6 | Bb5:2 G5 | E5 G5 Bb5 | A5:3 | A5:2 C6 | Bb5:2 D6 | C6 Bb5 G5 | F5:3 |
                D6:2 Bb5 | C6:2 A5 | G5 A5 Bb5 | A5:3 | D6:2 F6 | C6:2 A5 | G5 E5 G5 | F5:3
                """, level: 0.5)
            .Backing(Ukulele, "- all all", level: 0.25)
            .BassLine("root:3");

        /// <summary>By day, an accordion plays a waltz.</summary>
        public static readonly SoundAsset Day = LoopSong("cafe/day", _waltz, Loudness.Faint);

        public static readonly SoundAsset Night = NightTune("cafe/night", MusicBox, chords: "F C Bb F Dm Bb C F",
            tune: "A5 C6 G5 E5 D6 Bb5 A5 F5 F5 A5 D6 Bb5 G5 E5 F5:2");

        /// <summary>Sugar is poured into the machine for candy floss.</summary>
        public static readonly SoundAsset SugarPours = Once("cafe/sugar", seconds: 0.8, tape => tape
            .Noise(seconds: 0.75, hertz: [5200, 4200], level: 0.6, Envelope.Gentle, sharpness: 2, tremolo: new(Rate: 22, Depth: 0.3))
            .Crackle(count: 30, within: 0.6, hertz: 4600, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset CandyMotor = Loop("cafe/candy-motor", seconds: 2, tape => tape
            .Motor(hertz: 150, beatsPerSecond: 10, air: 0.8)
            .Wash(hertz: 3400, level: 0.08, tremolo: new(Rate: 2, Depth: 0.5)));

        /// <summary>Candy floss or other sweets are ready.</summary>
        public static readonly SoundAsset SweetsReady = Once("cafe/ready", seconds: 1.2, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.09, "C6 E6 G6 C7:3")
            .Echo(share: 0.2), Loudness.Soft);
    }
}

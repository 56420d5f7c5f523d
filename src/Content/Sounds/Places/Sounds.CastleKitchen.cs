using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>In the castle's kitchen.</summary>
    public static class CastleKitchen
    {
        private static readonly Song _waltz = new Song(0.3, 3, "C G C F C G G C F C G C F C G C C G C C")
            .Tune(Clarinet, """
                E5:2 G5 | D5:2 B4 | E5 G5 C6 | A5:3 | G5:2 E5 | F5 D5 B4 | D5 F5 D5 | C5:3 |
                A5:2 F5 | G5:2 E5 | F5 D5 B4 | C5:3 | F5 A5 C6 | G5:2 E5 | D5 G5 B4 | C5:3
                """, 0.22)
            .Backing(Marimba, "- all all", 0.18)
            .BassLine("root:3");

        /// <summary>Somebody stirs in time with a waltz.</summary>
        public static readonly SoundAsset Day = Loop("castle-kitchen/day", _waltz, Loudness.Faint);

        /// <summary>The embers crackle, and a cricket sits behind the oven.</summary>
        public static readonly SoundAsset Night = Loop("castle-kitchen/night", 24, t => t
            .Bubbles(52, 24, 300, 900, 0.2).At(2).Repeat(4, 5.5, _ => t.Cricket(3700, 0.08))
            .At(0).Notes(Instruments.MusicBox, 1.5, "C5 E5 G5 E5 F5 D5 C5:2 A4 C5 F5 E5 D5 B4 C5:2", 0.2).Echo(0.4),
            Loudness.Faint);

        /// <summary>A whisk runs round and round in a bowl.</summary>
        public static readonly SoundAsset Mixing = Loop("castle-kitchen/mixing", 2, t => t
            .Motor(82, 8, air: 0.25).Repeat(8, 0.25, turn => t.Strike(Resonator.Bar, turn % 2 == 0 ? 620 : 540, 0.1, 0.25)));

        /// <summary>A machine that still waits for something: "hm-hm?"</summary>
        public static readonly SoundAsset Asking = Once("castle-kitchen/asking", 0.6, t => t
            .Say(new(240, 1.1), "um", 0.2, [1.05, 1]).At(0.26).Say(new(240, 1.1), "huum", 0.32, [1, 1.6]));

        public static readonly SoundAsset SoftIce = Once("castle-kitchen/soft-ice", 1.2, t => t
            .Tone(0.9, [110, 150, 130], 0.7, Envelope.Gentle, Timbre.Buzzy, tremolo: new(15, 0.4))
            .Noise(1, [500, 1300, 700], 0.3, Envelope.Swell).At(0.9).Bubble(420, 0.6));

        /// <summary>A penguin that coughs up a scoop.</summary>
        public static readonly SoundAsset Scoop = Once("castle-kitchen/scoop", 1.2, t => t
            .Repeat(3, 0.2, turn => t.Say(new(300 + 30 * turn, 1.35, 0.4), "hoa", 0.15, [1.1, 0.8], tremolo: new(38, 0.5)))
            .At(0.85).Bubble(300));

        /// <summary>An iron visor goes up, and a stomach rumbles behind it.</summary>
        public static readonly SoundAsset Visor = Once("castle-kitchen/visor", 1.2, t => t
            .Creak(0.25, [160, 260], 1400, 0.3).At(0.25).Strike(Resonator.Bar, 900, 0.2, 0.5)
            .At(0.45).Tone(0.6, [88, 120, 84, 110, 80], 0.8, Envelope.Gentle, Timbre.Round, new(11, 0.1)).Bubbles(8, 0.5, 160, 340, 0.5));

        /// <summary>Copper things on a rail, from the left: they are in tune.</summary>
        public static readonly SoundAsset[] Copper = [Tuned("c", 523), Tuned("d", 587), Tuned("e", 659), Tuned("g", 784), Tuned("a", 880)];

        private static SoundAsset Tuned(string note, double pitch) =>
            Once($"castle-kitchen/copper-{note}", 1.5, t => t.Strike(Resonator.Chime, pitch, 1.4, 0.8));
    }
}

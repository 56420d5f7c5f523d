using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>A chest with a fairy in it, and those who live beside it.</summary>
    public static class FairyChest
    {
        public static readonly SoundAsset Rattle = Once("fairy-chest/rattle", 1.6, t => t
            .Repeat(6, 0.13, turn => t.Strike(Resonator.Wood, turn % 2 == 0 ? 420 : 520, 0.1, 0.7))
            .At(0.8).Creak(0.35, [60, 130, 190], 700, 0.5).At(0.9).Twinkle(5, 0.06, 1568, 0.3));

        /// <summary>As long as all floats.</summary>
        public static readonly SoundAsset Spell = Loop("fairy-chest/spell", 9.6, t => t
            .Notes(Instruments.MusicBox, 0.4, "C5 E5 G5 C6 B5 G5 E5 G5 A4 C5 E5 A5 G5 E5 C5 E5 F4 A4 C5 F5 E5 C5 A4 C5", 0.4)
            .At(0.2).Twinkle(22, 0.42, 1568, 0.12).Echo(0.4), Loudness.Soft);

        /// <summary>A dandelion takes somebody along.</summary>
        public static readonly SoundAsset Drift = Once("fairy-chest/drift", 2.6, t => t
            .Noise(2.4, [300, 900, 420], 0.35, Envelope.Swell)
            .At(0.2).Notes(Glockenspiel, 0.3, "G5 A5 C6 D6 E6 G6", 0.35).Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Knitting = Once("fairy-chest/knitting", 1.1, t => t
            .Repeat(8, 0.13, turn => t.Strike(Resonator.Wood, turn % 2 == 0 ? 1500 : 1850, 0.05, 0.5)));

        /// <summary>Many small feet.</summary>
        public static readonly SoundAsset Patter = Once("fairy-chest/patter", 1.4, t => t
            .Repeat(14, 0.07, turn => t.Strike(Resonator.Wood, 700 + 60 * (turn % 4), 0.04, 0.5))
            .At(0.3).Notes(Marimba, 0.12, "C5 E5 G5 E5 C6", 0.5));
    }
}

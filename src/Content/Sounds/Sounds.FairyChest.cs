using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// A chest with a fairy in it, and small animals and plants that live beside it. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class FairyChest
    {
        /// <summary>The chest rattles, and creaks open.</summary>
        public static readonly SoundAsset Rattle = Once("fairy-chest/rattle", seconds: 1.6, tape => tape
            .Repeat(6, interval: 0.13, turn => tape.Strike(Resonator.Wood, hertz: turn % 2 == 0 ? 420 : 520, ring: 0.1, level: 0.7))
            .AtSecond(0.8).Creak(seconds: 0.35, slipsPerSecond: [60, 130, 190], hertz: 700, level: 0.5)
            .AtSecond(0.9).Twinkle(count: 5, interval: 0.06, lowestHertz: 1568, level: 0.3));

        /// <summary>Plays while the magic of the fairy makes everything float.</summary>
        public static readonly SoundAsset Spell = Loop("fairy-chest/spell", seconds: 9.6, tape => tape
            .Notes(MusicBox, beatSeconds: 0.4, """
                C5 E5 G5 C6 | B5 G5 E5 G5 | A4 C5 E5 A5 | G5 E5 C5 E5 | F4 A4 C5 F5 | E5 C5 A4 C5
                """, level: 0.4)
            .AtSecond(0.2).Twinkle(count: 22, interval: 0.42, lowestHertz: 1568, level: 0.12)
            .Echo(share: 0.4), Loudness.Soft);

        /// <summary>A dandelion carries somebody through the air.</summary>
        public static readonly SoundAsset Drift = Once("fairy-chest/drift", seconds: 2.6, tape => tape
            .Noise(seconds: 2.4, hertz: [300, 900, 420], level: 0.35, Envelope.Swell)
            .AtSecond(0.2).Notes(Glockenspiel, beatSeconds: 0.3, "G5 A5 C6 D6 E6 G6", level: 0.35)
            .Echo(share: 0.3), Loudness.Soft);

        /// <summary>A spider's knitting needles click.</summary>
        public static readonly SoundAsset Knitting = Once("fairy-chest/knitting", seconds: 1.1, tape => tape
            .Repeat(8, interval: 0.13, turn => tape.Strike(Resonator.Wood, hertz: turn % 2 == 0 ? 1500 : 1850, ring: 0.05, level: 0.5)));

        /// <summary>The many feet of a millipede.</summary>
        public static readonly SoundAsset Patter = Once("fairy-chest/patter", seconds: 1.4, tape => tape
            .Repeat(14, interval: 0.07, turn => tape.Strike(Resonator.Wood, hertz: 700 + 60 * (turn % 4), ring: 0.04, level: 0.5))
            .AtSecond(0.3).Notes(Marimba, beatSeconds: 0.12, "C5 E5 G5 E5 C6", level: 0.5));
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>At the lake in the clouds.</summary>
    public static class Fishing
    {
        public static readonly SoundAsset Cast = Once("fishing/cast", 0.9, t => t
            .Whoosh(0.3, [400, 1500, 900]).At(0.5).Repeat(10, 0.035, turn => t.Tick(1500 + 40 * turn, 0.35)), Loudness.Soft);

        public static readonly SoundAsset Reel = Once("fishing/reel", 1, t => t
            .Repeat(20, 0.045, turn => t.Tick(1100 + 25 * turn, 0.5)), Loudness.Soft);

        /// <summary>It is on the hook.</summary>
        public static readonly SoundAsset Bite = Once("fishing/bite", 0.8, t => t
            .Noise(0.35, [900, 2600, 1200], 0.7, Envelope.Puff, 0.7).Bubbles(8, 0.4, 400, 1100, 0.7)
            .Notes(Marimba, 0.07, "G5 C6"));

        public static readonly SoundAsset IntoTheBasket = Once("fishing/into-the-basket", 0.5, t => t
            .Thud(150, 0.7).Bubble(420).At(0.1).Creak(0.2, [30, 50], 600, 0.5).At(0.16).Bubble(620, 0.7));

        /// <summary>An old boot: nobody can help laughing.</summary>
        public static readonly SoundAsset Rubbish = Once("fishing/rubbish", 0.9, t => t
            .Strike(Resonator.Metal, 410, 0.3, 0.4).Notes(Clarinet, 0.16, "E4 Eb4 D4:2"));

        public static readonly SoundAsset OnTheList = Once("fishing/on-the-list", 1.1, t => t
            .Notes(Glockenspiel, 0.08, "C6 E6 G6:2").At(0.2).Twinkle(5, 0.05, 1568, 0.5));

        public static readonly SoundAsset AllOfTheList = Once("fishing/all-of-the-list", 1.9, t => t
            .Notes(Trumpet, 0.12, "G4 C5 E5 G5:2 E5 G5:4").Notes(Glockenspiel, 0.12, "-:3 G6:2 E6 G6 C7", 0.6)
            .At(0.7).Twinkle(10, 0.05, 1047, 0.5).Echo(0.25));

        /// <summary>Ropes, planks and small waves: the ship itself.</summary>
        public static readonly SoundAsset Ship = Loop("fishing/ship", 9, t => t
            .At(0.5).Creak(1.2, [8, 14, 6], 380, 0.4).At(2.8).Bubbles(7, 0.9, 220, 600, 0.4)
            .At(5).Creak(0.9, [10, 7], 300, 0.4).At(7).Bubbles(6, 0.8, 200, 520, 0.4), Loudness.Faint);
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The fishing game at the lake in the clouds. <see cref="Song"/> tells how notes are written.</summary>
    public static class Fishing
    {
        /// <summary>The line is cast: the rod swishes, and the reel runs.</summary>
        public static readonly SoundAsset Cast = Once("fishing/cast", seconds: 0.9, tape => tape
            .Whoosh(seconds: 0.3, hertz: [400, 1500, 900])
            .AtSecond(0.5).Repeat(10, interval: 0.035, turn => tape.Tick(hertz: 1500 + 40 * turn, level: 0.35)), Loudness.Soft);

        /// <summary>The line is reeled in.</summary>
        public static readonly SoundAsset Reel = Once("fishing/reel", seconds: 1, tape => tape
            .Repeat(20, interval: 0.045, turn => tape.Tick(hertz: 1100 + 25 * turn, level: 0.5)), Loudness.Soft);

        /// <summary>A fish has bitten.</summary>
        public static readonly SoundAsset Bite = Once("fishing/bite", seconds: 0.8, tape => tape
            .Noise(seconds: 0.35, hertz: [900, 2600, 1200], level: 0.7, Envelope.Puff, sharpness: 0.7)
            .Bubbles(count: 8, within: 0.4, lowestHertz: 400, highestHertz: 1100, level: 0.7)
            .Notes(Marimba, beatSeconds: 0.07, "G5 C6"));

        /// <summary>A fish falls into the basket.</summary>
        public static readonly SoundAsset IntoTheBasket = Once("fishing/into-the-basket", seconds: 0.5, tape => tape
            .Thud(hertz: 150, level: 0.7).Bubble(hertz: 420)
            .AtSecond(0.1).Creak(seconds: 0.2, slipsPerSecond: [30, 50], hertz: 600, level: 0.5)
            .AtSecond(0.16).Bubble(hertz: 620, level: 0.7));

        /// <summary>The catch is an old boot.</summary>
        public static readonly SoundAsset Rubbish = Once("fishing/rubbish", seconds: 0.9, tape => tape
            .Strike(Resonator.Metal, hertz: 410, ring: 0.3, level: 0.4).Notes(Clarinet, beatSeconds: 0.16, "E4 Eb4 D4:2"));

        /// <summary>The catch is on the list of fish to find.</summary>
        public static readonly SoundAsset WantedFish = Once("fishing/on-the-list", seconds: 1.1, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.08, "C6 E6 G6:2")
            .AtSecond(0.2).Twinkle(count: 5, interval: 0.05, lowestHertz: 1568, level: 0.5));

        /// <summary>All fish on the list are found.</summary>
        public static readonly SoundAsset AllWantedFish = Once("fishing/all-of-the-list", seconds: 1.9, tape => tape
            .Notes(Trumpet, beatSeconds: 0.12, "G4 C5 E5 G5:2 E5 G5:4")
            .Notes(Glockenspiel, beatSeconds: 0.12, "-:3 G6:2 E6 G6 C7", level: 0.6)
            .AtSecond(0.7).Twinkle(count: 10, interval: 0.05, lowestHertz: 1047, level: 0.5)
            .Echo(share: 0.25));

        /// <summary>The ship from which one fishes: ropes, planks and small waves.</summary>
        public static readonly SoundAsset Ship = Loop("fishing/ship", seconds: 9, tape => tape
            .AtSecond(0.5).Creak(seconds: 1.2, slipsPerSecond: [8, 14, 6], hertz: 380, level: 0.4)
            .AtSecond(2.8).Bubbles(count: 7, within: 0.9, lowestHertz: 220, highestHertz: 600, level: 0.4)
            .AtSecond(5).Creak(seconds: 0.9, slipsPerSecond: [10, 7], hertz: 300, level: 0.4)
            .AtSecond(7).Bubbles(count: 6, within: 0.8, lowestHertz: 200, highestHertz: 520, level: 0.4), Loudness.Faint);
    }
}

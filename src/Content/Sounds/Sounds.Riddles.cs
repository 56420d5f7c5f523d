using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Sun mirrors, a bow for soft things, and a shadow with wishes.</summary>
    public static class Riddle
    {
        /// <summary>Light falls on the next mirror.</summary>
        public static readonly SoundAsset Ray = Once("riddle/ray", 1.1, t => t
            .Notes(Glockenspiel, 0.07, "G5 C6 E6:4").Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Gem = Once("riddle/gem", 1.4, t => t
            .Noise(1, [400, 2600], 0.25, Envelope.Swell).Repeat(10, 0.1, turn => t.Strike(Resonator.Glass, 900 + 120 * turn, 0.4, 0.35)));

        public static readonly SoundAsset Revealed = Once("riddle/revealed", 2.4, t => t
            .Notes(Glockenspiel, 0.12, "C5 G5 E5 C6 - E6 G6 C7:5").At(0.5).Twinkle(12, 0.09, 1800, 0.25).Echo(0.35));

        public static readonly SoundAsset BowDrawn = Once("riddle/bow-drawn", 0.5, t => t.Creak(0.45, [40, 90], 480, 0.5), Loudness.Soft);

        public static readonly SoundAsset BowShoots = Once("riddle/bow-shoots", 0.7, t => t
            .Tone(0.5, [340, 190, 230], 1, Envelope.Puff, Timbre.Reedy, new(22, 0.08)).Noise(0.3, [900, 2600], 0.35, Envelope.Swell));

        public static readonly SoundAsset MonkeyGiggles = Once("riddle/monkey-giggles", 0.9, t => t
            .Repeat(5, 0.14, turn => t.Say(new(560 + 60 * (turn % 3), 1.5, 0.2), "hia", 0.13, [1, 1.45])));

        /// <summary>The bowl takes what it was offered.</summary>
        public static readonly SoundAsset Swallowed = Once("riddle/swallowed", 0.7, t => t
            .Tone(0.3, [380, 170], 0.8, Envelope.Swell, Timbre.Round).At(0.28).Bubble(260).At(0.4).Bubble(420));

        public static readonly SoundAsset Stripe = Once("riddle/stripe", 2.2, t => t
            .Repeat(8, 0.09, turn => t.Strike(Resonator.Bell, 520 + 95 * turn, 1, 0.4))
            .At(0.85).Notes(Glockenspiel, 0.1, "E6 G6 C7:4").Echo(0.35));

        /// <summary>Something comes to lie in the cave, and the cave wonders.</summary>
        public static readonly SoundAsset Cave = Once("riddle/cave", 1.1, t => t
            .Thud(120, 0.5).At(0.2).Say(new(150, 0.9), "huom", 0.6, [1, 1.5, 1.25]).Echo(0.5), Loudness.Soft);
    }
}

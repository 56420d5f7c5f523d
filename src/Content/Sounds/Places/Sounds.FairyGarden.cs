using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Among the giant flowers.</summary>
    public static class FairyGarden
    {
        /// <summary>A stream, birds, and bellflowers that ring in the wind.</summary>
        public static readonly SoundAsset Day = Loop("fairy-garden/day", 16, t => t
            .Wash(900, 0.05, 0.7, new(0.3, 0.5)).At(1).Birdsong(2500, 4, 0.12).At(4.5).Notes(Glockenspiel, 0.3, "G5 - E5 C6", 0.25).At(9)
            .Birdsong(2100, 3, 0.1).At(12).Notes(Glockenspiel, 0.3, "D5 - A5", 0.2), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("fairy-garden/night", 16, t => t
            .Wash(620, 0.05, 0.7, new(0.2, 0.5)).At(3).Notes(Glockenspiel, 0.5, "C5 - G5 - E5", 0.2).At(8).Hoot(0.6, 440, 0.04).At(11)
            .Notes(Glockenspiel, 0.5, "A4 - E5", 0.2), Loudness.Faint);

        /// <summary>What a parrot makes of all that it has heard, over and over.</summary>
        public static readonly SoundAsset Chatter = Once("fairy-garden/chatter", 1.44, t => t
            .Repeat(4, 0.36, turn => t.Squawk("aea", 0.2, [1.1 + 0.12 * (turn * 3 % 5), 1.6 + 0.1 * (turn * 2 % 5), 1.2])));

        /// <summary>A small bell of wood on the tip of a twig.</summary>
        public static readonly SoundAsset Bite = Once("fairy-garden/bite", 1.3, t => t
            .Notes(Glockenspiel, 0.1, "E6 C6 E6 C6 E6").At(0.3).Bubbles(5, 0.4, 400, 900));
    }
}

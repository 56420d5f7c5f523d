using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>On the island of riddles.</summary>
    public static class PuzzleIsland
    {
        /// <summary>Small waves, birds, and somebody far away who plays on bamboo.</summary>
        public static readonly SoundAsset Day = Loop("isle/day", 16, t => t
            .Wash(560, 0.05, 0.7, new(0.3, 0.6)).At(1.5).Birdsong(2200, 4, 0.12)
            .At(5).Notes(Marimba, 0.22, "G4 - C5 D5 - G4", 0.12)
            .At(9).Birdsong(1700, 3, 0.1).At(12).Notes(Marimba, 0.22, "E5 - D5 C5", 0.12), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("isle/night", 16, t => t
            .Wash(400, 0.05, 0.7, new(0.2, 0.6)).At(3).Hoot(0.7, 349, 0.06)
            .At(7).Notes(Marimba, 0.4, "C4 - G4 - E4", 0.12).At(13).Hoot(0.6, 392, 0.05), Loudness.Faint);

        public static readonly SoundAsset Monkey = Once("isle/monkey", 0.8, t => t
            .Repeat(4, 0.17, turn => t.Say(new(360 + 50 * turn, 1.45, 0.25), "uha", 0.15, [1, 1.5, 1.1])));

        /// <summary>A large stone mutters in its sleep.</summary>
        public static readonly SoundAsset Stone = Once("isle/stone", 1, t => t
            .Thud(70, 0.6).At(0.1).Say(new(110, 0.85), "muoroom", 0.8, [1, 1.5, 1.1, 0.85], envelope: Envelope.Gentle));

        public static readonly SoundAsset Rope = Once("isle/rope", 1, t => t.Creak(0.9, [18, 34, 14], 420, 0.5));
    }
}

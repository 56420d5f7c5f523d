using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>On the island of riddles.</summary>
    public static class Isle
    {
        /// <summary>Small waves, birds, and somebody far away who plays on bamboo.</summary>
        public static readonly SoundAsset Day = Loop("isle/day", 16, t => t
            .Wash(560, 0.05, 0.7, new(0.3, 0.6)).At(1.5).Birdsong(2200, 4, 0.12).At(5).Notes(Marimba, 0.22, "G4 - C5 D5 - G4").At(9)
            .Birdsong(1700, 3, 0.1).At(12).Notes(Marimba, 0.22, "E5 - D5 C5"), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("isle/night", 16, t => t
            .Wash(400, 0.05, 0.7, new(0.2, 0.6)).At(3).Hoot(0.7, 349, 0.06).At(7).Notes(Marimba, 0.4, "C4 - G4 - E4").At(13).Hoot(0.6, 392, 0.05),
            Loudness.Faint);

        public static readonly SoundAsset Monkey = Once("isle/monkey", 0.8, t => t
            .Repeat(4, 0.16, turn => t.Tone(0.13, [420 + 70 * turn, 700 + 90 * turn, 460], 1, Envelope.Held, Timbre.Reedy)));

        /// <summary>A large stone mutters in its sleep.</summary>
        public static readonly SoundAsset Stone = Once("isle/stone", 1, t => t
            .Thud(70, 0.6).At(0.1).Tone(0.8, [110, 165, 120, 95], 1, Envelope.Swell, Timbre.Round, new(6, 0.03)));

        public static readonly SoundAsset Rope = Once("isle/rope", 1, t => t.Creak(0.9, [6, 11, 5], 240, 0.5));
    }
}

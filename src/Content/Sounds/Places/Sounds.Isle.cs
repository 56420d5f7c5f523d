using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the puzzle island.</summary>
    public static class PuzzleIsland
    {
        /// <summary>By day: small waves, birds, and far away somebody who plays a marimba.</summary>
        public static readonly SoundAsset Day = Loop("isle/day", seconds: 16, tape => tape
            .Wash(560, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.3, Depth: 0.6))
            .At(1.5).Birdsong(2200, chirps: 4, level: 0.12)
            .At(5).Notes(Marimba, beat: 0.22, "G4 - C5 D5 - G4", level: 0.12)
            .At(9).Birdsong(1700, chirps: 3, level: 0.1)
            .At(12).Notes(Marimba, beat: 0.22, "E5 - D5 C5", level: 0.12), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("isle/night", seconds: 16, tape => tape
            .Wash(400, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.2, Depth: 0.6))
            .At(3).Hoot(0.7, 349, level: 0.06)
            .At(7).Notes(Marimba, beat: 0.4, "C4 - G4 - E4", level: 0.12)
            .At(13).Hoot(0.6, 392, level: 0.05), Loudness.Faint);

        public static readonly SoundAsset Monkey = Once("isle/monkey", seconds: 0.8, tape => tape
            .Repeat(4, interval: 0.17, turn => tape
                .Say(new(360 + 50 * turn, FormantScale: 1.45, Breath: 0.25), "uha", 0.15, melody: [1, 1.5, 1.1])));

        /// <summary>A large stone head mutters.</summary>
        public static readonly SoundAsset Stone = Once("isle/stone", seconds: 1, tape => tape
            .Thud(70, level: 0.6)
            .At(0.1).Say(new(110, FormantScale: 0.85), "muoroom", 0.8, melody: [1, 1.5, 1.1, 0.85], envelope: Envelope.Gentle));

        public static readonly SoundAsset Rope = Once("isle/rope", seconds: 1, tape => tape
            .Creak(0.9, slipsPerSecond: [18, 34, 14], pitch: 420, level: 0.5));
    }
}

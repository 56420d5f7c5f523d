using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the puzzle island. <see cref="Song"/> tells how notes are written.</summary>
    public static class PuzzleIsland
    {
        /// <summary>By day: small waves, birds, and far away somebody who plays a marimba.</summary>
        public static readonly SoundAsset Day = Loop("isle/day", seconds: 16, tape => tape
            .Wash(hertz: 560, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.3, Depth: 0.6))
            .AtSecond(1.5).Birdsong(hertz: 2200, chirps: 4, level: 0.12)
            .AtSecond(5).Notes(Marimba, beatSeconds: 0.22, "G4 - C5 D5 - G4", level: 0.12)
            .AtSecond(9).Birdsong(hertz: 1700, chirps: 3, level: 0.1)
            .AtSecond(12).Notes(Marimba, beatSeconds: 0.22, "E5 - D5 C5", level: 0.12), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("isle/night", seconds: 16, tape => tape
            .Wash(hertz: 400, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.2, Depth: 0.6))
            .AtSecond(3).Hoot(seconds: 0.7, hertz: 349, level: 0.06)
            .AtSecond(7).Notes(Marimba, beatSeconds: 0.4, "C4 - G4 - E4", level: 0.12)
            .AtSecond(13).Hoot(seconds: 0.6, hertz: 392, level: 0.05), Loudness.Faint);

        public static readonly SoundAsset Monkey = Once("isle/monkey", seconds: 0.8, tape => tape
            .Repeat(4, interval: 0.17, turn => tape
                .Say(new(Hertz: 360 + 50 * turn, FormantScale: 1.45, Breath: 0.25), "uha", seconds: 0.15, pitchFactor: [1, 1.5, 1.1])));

        /// <summary>A large stone head mutters.</summary>
        public static readonly SoundAsset Stone = Once("isle/stone", seconds: 1, tape => tape
            .Thud(hertz: 70, level: 0.6)
            .AtSecond(0.1)
            .Say(new(Hertz: 110, FormantScale: 0.85), "muoroom", seconds: 0.8, pitchFactor: [1, 1.5, 1.1, 0.85],
                envelope: Envelope.Gentle));

        public static readonly SoundAsset Rope = Once("isle/rope", seconds: 1, tape => tape
            .Creak(seconds: 0.9, slipsPerSecond: [18, 34, 14], hertz: 420, level: 0.5));
    }
}

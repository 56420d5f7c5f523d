using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The helicopter that the toy phone calls. <see cref="Song"/> tells how notes are written.</summary>
    public static class Helicopter
    {
        public static readonly SoundAsset Rotor = Loop("helicopter/rotor", seconds: 1.6, tape => tape
            .Drone(hertz: 62, level: 0.35, Timbre.Round, tremolo: new(Rate: 10, Depth: 0.5))
            .Repeat(16, interval: 0.1, turn => tape
                .Noise(seconds: 0.08, hertz: 340 - 60 * (turn % 2), level: 0.8, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Horn = Once("helicopter/horn", seconds: 0.7, tape => tape
            .Notes(Trumpet, beatSeconds: 0.13, "G4 C5 -:.4 G4 C5:2"));

        public static readonly SoundAsset Lever = Once("helicopter/lever", seconds: 0.4, tape => tape
            .Knock(hertz: 240, level: 0.6)
            .AtSecond(0.1).Strike(Resonator.Metal, hertz: 330, ring: 0.2, level: 0.5)
            .AtSecond(0.16).Thud(hertz: 110));

        public static readonly SoundAsset Spray = Once("helicopter/spray", seconds: 0.7, tape => tape
            .Noise(seconds: 0.55, hertz: [2600, 4200, 3000], level: 0.6, Envelope.Swell)
            .AtSecond(0.5).Tick(hertz: 1800, level: 0.3));

        public static readonly SoundAsset Called = Once("helicopter/called", seconds: 0.7, tape => tape
            .Notes(Bleep, beatSeconds: 0.1, "C5 E5 C5 E5:2"));
    }
}

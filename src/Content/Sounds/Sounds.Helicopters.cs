namespace Content;

public static partial class Sounds
{
    public static class Helicopter
    {
        public static readonly SoundAsset Rotor = Loop("helicopter/rotor", 1.6, t => t
            .Drone(62, 0.35, Timbre.Round, new(10, 0.5))
            .Repeat(16, 0.1, turn => t.Noise(0.08, 340 - 60 * (turn % 2), 0.8, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Horn = Once("helicopter/horn", 0.7, t => t
            .Notes(Instruments.Trumpet, 0.13, "G4 C5 -:.4 G4 C5:2"));

        public static readonly SoundAsset Lever = Once("helicopter/lever", 0.4, t => t
            .Knock(240, 0.6).At(0.1).Strike(Resonator.Metal, 330, 0.2, 0.5).At(0.16).Thud(110));

        public static readonly SoundAsset Spray = Once("helicopter/spray", 0.7, t => t
            .Noise(0.55, [2600, 4200, 3000], 0.6, Envelope.Swell).At(0.5).Tick(1800, 0.3));

        public static readonly SoundAsset Called = Once("helicopter/called", 0.7, t => t
            .Notes(Instruments.Bleep, 0.1, "C5 E5 C5 E5:2"));
    }
}

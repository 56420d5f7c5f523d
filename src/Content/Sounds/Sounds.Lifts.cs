using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Lifts
    {
        public static readonly SoundAsset Running = Loop("lifts/running", 2, t => t.Motor(92, 12, air: 0.6), Loudness.Soft);

        public static readonly SoundAsset Arrived = Once("lifts/arrived", 1.4, t => t.Notes(Glockenspiel, 0.22, "G5 C6:2").Echo(0.3));

        public static readonly SoundAsset Gondola = Loop("lifts/gondola", 2, t => t
            .Motor(70, 8, air: 1).Repeat(4, 0.5, turn => t.Tick(700 + 120 * (turn % 2), 0.3)), Loudness.Soft);

        public static readonly SoundAsset Ropes = Once("lifts/ropes", 1.1, t => t
            .Creak(1, [9, 16, 7], 420).Noise(1, 300, 0.3, Envelope.Swell));
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Lifts and gondolas. <see cref="Song"/> tells how notes are written.</summary>
    public static class Lifts
    {
        public static readonly SoundAsset Running = Loop("lifts/running", seconds: 2, tape => tape
            .Motor(hertz: 92, beatsPerSecond: 12, air: 0.6), Loudness.Soft);

        public static readonly SoundAsset Arrived = Once("lifts/arrived", seconds: 1.4, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.22, "G5 C6:2")
            .Echo(share: 0.3));

        public static readonly SoundAsset Gondola = Loop("lifts/gondola", seconds: 2, tape => tape
            .Motor(hertz: 70, beatsPerSecond: 8, air: 1)
            .Repeat(4, interval: 0.5, turn => tape.Tick(hertz: 700 + 120 * (turn % 2), level: 0.3)), Loudness.Soft);

        public static readonly SoundAsset Ropes = Once("lifts/ropes", seconds: 1.1, tape => tape
            .Creak(seconds: 1, slipsPerSecond: [9, 16, 7], hertz: 420).Noise(seconds: 1, hertz: 300, level: 0.3, Envelope.Swell));
    }
}

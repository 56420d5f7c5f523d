namespace Content;

public static partial class Sounds
{
    /// <summary>The machines in the witch's kitchen: the brewing machine, the clay oven and the fruit taps.</summary>
    public static class Brewing
    {
        /// <summary>A tank fills up. The bubbles rise in pitch with its level.</summary>
        public static readonly SoundAsset Fill = Once("brewing/fill", seconds: 3.1, tape => tape
            .Noise(2.9, [500, 1500], level: 0.2, Envelope.Gentle, sharpness: 4)
            .Scatter(52, within: 2.9, elapsed => tape.Bubble((260 + 560 * elapsed) * tape.Random(0.9, 1.2), level: 0.6)));

        /// <summary>A tank runs out, with a gulp at the end.</summary>
        public static readonly SoundAsset Drain = Once("brewing/drain", seconds: 3.3, tape => tape
            .Whoosh(2.7, [800, 300], level: 0.25)
            .Scatter(28, within: 2.7, elapsed => tape.Bubble((560 - 380 * elapsed) * tape.Random(0.9, 1.15)))
            .At(2.8).Bubble(150)
            .At(2.95).Bubble(230));

        /// <summary>The face on the clay oven hums contentedly.</summary>
        public static readonly SoundAsset Hum = Once("brewing/hum", seconds: 0.7, tape => tape
            .Say(new(130, FormantScale: 0.9), "mom", 0.6, melody: [1, 1.27, 1.15], envelope: Envelope.Gentle), Loudness.Soft);

        public static readonly SoundAsset Pumpkin = Fruit("pumpkin", 240);
        public static readonly SoundAsset Plum = Fruit("plum", 420);
        public static readonly SoundAsset Melon = Fruit("melon", 320);

        private static SoundAsset Fruit(string name, double pitch) =>
            Once($"brewing/{name}", seconds: 0.6, tape => tape
            .Say(new(pitch, FormantScale: 1.2), "hihi", 0.4, melody: [1, 1.3, 1.1, 1.5]), Loudness.Soft);
    }
}

namespace Content;

public static partial class Sounds
{
    /// <summary>Of the witch's kitchen machines.</summary>
    public static class Brewing
    {
        /// <summary>A tank fills up, higher and higher.</summary>
        public static readonly SoundAsset Fill = Once("brewing/fill", 3.1, t => t
            .Noise(2.9, [500, 1500], 0.2, Envelope.Gentle, 4)
            .Scatter(52, 2.9, full => t.Bubble((260 + 560 * full) * t.Random(0.9, 1.2), 0.6)));

        /// <summary>It runs out, with a gulp at the end.</summary>
        public static readonly SoundAsset Drain = Once("brewing/drain", 3.3, t => t
            .Whoosh(2.7, [800, 300], 0.25).Scatter(28, 2.7, gone => t.Bubble((560 - 380 * gone) * t.Random(0.9, 1.15)))
            .At(2.8).Bubble(150).At(2.95).Bubble(230));

        /// <summary>An oven of clay is pleased.</summary>
        public static readonly SoundAsset Hum = Once("brewing/hum", 0.7, t => t
            .Say(new(130, 0.9), "mom", 0.6, [1, 1.27, 1.15], envelope: Envelope.Gentle), Loudness.Soft);

        public static readonly SoundAsset Pumpkin = Fruit("pumpkin", 240);
        public static readonly SoundAsset Plum = Fruit("plum", 420);
        public static readonly SoundAsset Melon = Fruit("melon", 320);

        private static SoundAsset Fruit(string name, double pitch) =>
            Once($"brewing/{name}", 0.6, t => t.Say(new(pitch, 1.2), "hihi", 0.4, [1, 1.3, 1.1, 1.5]), Loudness.Soft);
    }
}

namespace Content;

public static partial class Sounds
{
    /// <summary>The machines in the witch's kitchen: the brewing machine, the clay oven and the fruit taps.</summary>
    public static class Brewing
    {
        /// <summary>A tank fills up. The bubbles rise in pitch with its level.</summary>
        public static readonly SoundAsset Fill = Once("brewing/fill", seconds: 3.1, tape => tape
            .Noise(seconds: 2.9, hertz: [500, 1500], level: 0.2, Envelope.Gentle, sharpness: 4)
            .Scatter(count: 52, within: 2.9, progress => tape.Bubble(hertz: (260 + 560 * progress) * tape.Random(0.9, 1.2), level: 0.6)));

        /// <summary>A tank runs out, with a gulp at the end.</summary>
        public static readonly SoundAsset Drain = Once("brewing/drain", seconds: 3.3, tape => tape
            .Whoosh(seconds: 2.7, hertz: [800, 300], level: 0.25)
            .Scatter(count: 28, within: 2.7, progress => tape.Bubble(hertz: (560 - 380 * progress) * tape.Random(0.9, 1.15)))
            .AtSecond(2.8).Bubble(hertz: 150)
            .AtSecond(2.95).Bubble(hertz: 230));

        /// <summary>The face on the clay oven hums contentedly.</summary>
        public static readonly SoundAsset Hum = Once("brewing/hum", seconds: 0.7, tape => tape
            .Say(new(Hertz: 130, FormantScale: 0.9), "mom", seconds: 0.6, pitchFactor: [1, 1.27, 1.15], envelope: Envelope.Gentle),
            Loudness.Soft);

        // The fruits on the juice taps giggle when they are touched.
        public static readonly SoundAsset Pumpkin = FruitGiggle("pumpkin", hertz: 240);
        public static readonly SoundAsset Plum = FruitGiggle("plum", hertz: 420);
        public static readonly SoundAsset Melon = FruitGiggle("melon", hertz: 320);

        private static SoundAsset FruitGiggle(string name, double hertz) =>
            Once($"brewing/{name}", seconds: 0.6, tape => tape
                .Say(new(hertz, FormantScale: 1.2), "hihi", seconds: 0.4, pitchFactor: [1, 1.3, 1.1, 1.5]), Loudness.Soft);
    }
}

namespace Content;

public static partial class Sounds
{
    /// <summary>Rain, wind and thunder.</summary>
    public static class Weather
    {
        public static readonly SoundAsset Rain = Loop("weather/rain", seconds: 8, tape => tape
            .Wash(hertz: 3000, level: 0.5, sharpness: 0.5, tremolo: new(Rate: 0.25, Depth: 0.12))
            .Wash(hertz: 600, level: 0.2).Crackle(count: 420, within: 8, hertz: 3000, level: 0.8)
            .Bubbles(count: 26, within: 8, lowestHertz: 1100, highestHertz: 2300, level: 0.3), Loudness.Hushed);

        public static readonly SoundAsset RainOnWindow = Loop("weather/rain-on-window", seconds: 8, tape => tape
            .Wash(hertz: 750, level: 0.5, sharpness: 0.7)
            .Scatter(count: 110, within: 8, _ => tape.Tick(hertz: tape.Random(600, 1300), level: tape.Random(0.1, 0.5))), Loudness.Hushed);

        public static readonly SoundAsset Wind = Loop("weather/wind", seconds: 10, tape => tape
            .Wash(hertz: [420, 640, 480, 820, 560, 420], level: 1, sharpness: 5, tremolo: new(Rate: 0.2, Depth: 0.5))
            .Wash(hertz: 280, level: 0.5, tremolo: new(Rate: 0.3, Depth: 0.4)), Loudness.Faint);

        public static readonly SoundAsset Gust = Once("weather/gust", seconds: 1.8, tape => tape
            .Noise(seconds: 1.8, hertz: [380, 850, 450], level: 1, Envelope.Swell, sharpness: 4), Loudness.Soft);

        /// <summary>Thunder that rolls far off, so that no small child takes fright.</summary>
        public static readonly SoundAsset[] Thunder = ThreeVariants("weather/thunder", seconds: 3.6, (tape, factor) => tape
            .Noise(seconds: 3.4, hertz: [260 * factor, 130, 80], level: 1, new(Attack: 0.15, Release: 1.4, Decay: 1.5),
                tremolo: new(Rate: 3.3 * factor, Depth: 0.3))
            .Scatter(count: 8, within: 1.7 * factor, progress => tape
                .Noise(seconds: 0.7, hertz: tape.Random(140, 420), level: 0.8 - 0.6 * progress, Envelope.Puff))
            .Echo(share: 0.4));
    }
}

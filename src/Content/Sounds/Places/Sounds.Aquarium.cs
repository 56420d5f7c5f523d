namespace Content;

public static partial class Sounds
{
    /// <summary>Water animals and the tub in which one can touch them.</summary>
    public static class Aquarium
    {
        /// <summary>Rings spread on the water: six drops, each higher than the one before.</summary>
        public static readonly SoundAsset Ripple = Once("aquarium/ripple", seconds: 1.9, tape => tape
            .Bubble(hertz: 520)
            .AtSecond(0.2).Bubble(hertz: 640)
            .AtSecond(0.4).Bubble(hertz: 780)
            .AtSecond(0.6).Bubble(hertz: 940)
            .AtSecond(0.8).Bubble(hertz: 1120)
            .AtSecond(1).Bubble(hertz: 1340)
            .Echo(share: 0.4));

        /// <summary>A fish takes fright and darts away.</summary>
        public static readonly SoundAsset FishDartsAway = Once("aquarium/dart", seconds: 0.7, tape => tape
            .Bubbles(count: 9, within: 0.3, lowestHertz: 700, highestHertz: 1900)
            .Tone(seconds: 0.25, hertz: [300, 900], level: 0.25, Envelope.Gentle, Timbre.Round)
            .Echo(share: 0.2));

        /// <summary>A jellyfish lights up.</summary>
        public static readonly SoundAsset Jellyfish = Once("aquarium/jelly", seconds: 1.6, tape => tape
            .Tone(seconds: 0.7, hertz: [392, 784, 587], level: 0.45, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 7, Depth: 0.04))
            .AtSecond(0.2).Twinkle(count: 8, interval: 0.11, lowestHertz: 784, level: 0.4)
            .Echo(share: 0.5));
    }
}

namespace Content;

public static partial class Sounds
{
    /// <summary>Water animals and the tub in which one can touch them.</summary>
    public static class Aquarium
    {
        /// <summary>Rings spread on the water: six drops, each higher than the one before.</summary>
        public static readonly SoundAsset Ripple = Once("aquarium/ripple", seconds: 1.9, tape => tape
            .Bubble(520)
            .At(0.2).Bubble(640)
            .At(0.4).Bubble(780)
            .At(0.6).Bubble(940)
            .At(0.8).Bubble(1120)
            .At(1).Bubble(1340)
            .Echo(0.4));

        public static readonly SoundAsset Dart = Once("aquarium/dart", seconds: 0.7, tape => tape
            .Bubbles(9, within: 0.3, lowest: 700, highest: 1900)
            .Tone(0.25, [300, 900], level: 0.25, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 0, Depth: 0))
            .Echo(0.2));

        public static readonly SoundAsset Jelly = Once("aquarium/jelly", seconds: 1.6, tape => tape
            .Tone(0.7, [392, 784, 587], level: 0.45, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 7, Depth: 0.04))
            .At(0.2).Twinkle(8, interval: 0.11, lowest: 784, level: 0.4)
            .Echo(0.5));
    }
}

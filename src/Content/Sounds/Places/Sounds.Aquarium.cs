namespace Content;

public static partial class Sounds
{
    public static class Aquarium
    {
        /// <summary>Six drops, from the middle outwards.</summary>
        public static readonly SoundAsset Ripple = Once("aquarium/ripple", 1.9, t => t
            .Bubble(520).At(0.2).Bubble(640).At(0.4).Bubble(780).At(0.6).Bubble(940).At(0.8).Bubble(1120).At(1).Bubble(1340)
            .Echo(0.4));

        public static readonly SoundAsset Dart = Once("aquarium/dart", 0.7, t => t
            .Bubbles(9, 0.3, 700, 1900).Tone(0.25, [300, 900], 0.25, Envelope.Gentle, Timbre.Round, new(0, 0)).Echo(0.2));

        public static readonly SoundAsset Jelly = Once("aquarium/jelly", 1.6, t => t
            .Tone(0.7, [392, 784, 587], 0.45, Envelope.Gentle, Timbre.Round, new(7, 0.04)).At(0.2).Twinkle(8, 0.11, 784, 0.4)
            .Echo(0.5));
    }
}

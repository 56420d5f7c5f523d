namespace Content;

public static partial class Sounds
{
    /// <summary>Up in the snow.</summary>
    public static class Mountain
    {
        /// <summary>It tickles: a crackle, a boing, and the hair stands on end.</summary>
        public static readonly SoundAsset Zap = Once("mountain/zap", 1.1, t => t
            .Crackle(34, 0.3, 3600, 0.8).Tone(0.28, [240, 900, 300, 1100], 0.5, Envelope.Held, Timbre.Hollow, new(29, 0.12))
            .At(0.3).Tone(0.75, [300, 880, 560, 760, 640], 1, timbre: Timbre.Round, vibrato: new(17, 0.08)));

        public static readonly SoundAsset Tingle = Once("mountain/tingle", 0.5, t => t
            .Crackle(22, 0.4, 4200, 1, 0.6).Tone(0.4, [620, 760, 640], 0.3, Envelope.Swell, Timbre.Hollow, new(23, 0.08)), Loudness.Soft);
    }
}

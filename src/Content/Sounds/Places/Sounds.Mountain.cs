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

        /// <summary>It has a cold.</summary>
        public static readonly SoundAsset Penguin = Once("mountain/penguin", 0.7, t => t
            .Say(new(330, 1.35, 0.2), "moam", 0.22, [1, 1.4, 1.2], tremolo: new(34, 0.5))
            .At(0.28).Say(new(330, 1.35, 0.2), "moaam", 0.36, [1.2, 1.6, 0.95], tremolo: new(30, 0.6)));

        /// <summary>Deep, woolly and pleased.</summary>
        public static readonly SoundAsset Yeti = Once("mountain/yeti", 1.1, t => t
            .Repeat(4, 0.2, turn => t.Say(new(165 - 11 * turn, 0.9), "hoo", 0.18, [1, 1.3, 0.85])));

        public static readonly SoundAsset Run = Once("mountain/run", 1.3, t => t
            .Noise(1.3, [500, 1500, 2400, 900], 1, new Envelope(0.1, 0.7), 1.2)
            .Tone(1, [380, 760, 1150], 0.25, Envelope.Swell, Timbre.Round));

        public static readonly SoundAsset Gliding = Loop("mountain/gliding", 2, t => t.Wash(2600, 0.5, 0.6, new(1.5, 0.3)));

        public static readonly SoundAsset Splat = Once("mountain/splat", 0.4, t => t
            .Noise(0.18, [1500, 500], 1, Envelope.Puff).Thud(130, 0.6), Loudness.Soft);
    }
}

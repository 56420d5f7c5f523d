namespace Content;

public static partial class Sounds
{
    public static class Farm
    {
        /// <summary>Something pushes up out of the earth, and stretches.</summary>
        public static readonly SoundAsset Sprout = Once("farm/sprout", 0.5, t => t
            .Noise(0.1, 1600, 0.3, Envelope.Puff).Tone(0.42, [280, 420, 760], 1, new(0.03, 0.2), Timbre.Round, new(9, 0.03)),
            Loudness.Soft);

        public static readonly SoundAsset Growing = Loop("farm/growing", 2, t => t
            .Crackle(14, 2, 2600, 0.3).Bubbles(7, 2, 500, 900, 0.4), Loudness.Faint);

        public static readonly SoundAsset Ripe = Once("farm/ripe", 0.7, t => t
            .Notes(Instruments.Marimba, 0.09, "G5 C6 E6:2"), Loudness.Soft);

        public static readonly SoundAsset Uproot = Once("farm/uproot", 0.6, t => t
            .Noise(0.3, [900, 2600], 0.6, Envelope.Puff).Crackle(30, 0.35, 2200, 0.5)
            .At(0.16).Tone(0.3, [300, 900], 1, new(0.01, 0.12), Timbre.Round));

        public static readonly SoundAsset SeedsFall = Loop("farm/seeds-fall", 1, t => t
            .Repeat(14, 0.07, _ => t.Tick(t.Between(1500, 2600), t.Between(0.3, 0.8))), Loudness.Soft);
    }
}

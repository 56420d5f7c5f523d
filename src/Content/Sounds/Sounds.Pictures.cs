namespace Content;

public static partial class Sounds
{
    /// <summary>Machines that make pictures.</summary>
    public static class Pictures
    {
        public static readonly SoundAsset Printer = Once("pictures/printer", 1, t => t
            .Repeat(6, 0.14, turn => t.Tone(0.1, 300 + 60 * (turn % 2), 0.7, Envelope.Held, Timbre.Hollow).Tick(1300, 0.4)));

        public static readonly SoundAsset Copier = Once("pictures/copier", 1.2, t => t
            .Tone(1.1, [160, 420, 180], 0.8, timbre: Timbre.Round).Noise(1, 1400, 0.3, Envelope.Swell));

        public static readonly SoundAsset Film = Loop("pictures/film", 2, t => t
            .Repeat(20, 0.1, _ => t.Tick(950, 0.5)).Wash(700, 0.3), Loudness.Faint);
    }
}

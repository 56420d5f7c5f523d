namespace Content;

public static partial class Sounds
{
    /// <summary>At the sea.</summary>
    public static class Sea
    {
        /// <summary>Somebody falls in.</summary>
        public static readonly SoundAsset Plunge = Once("sea/plunge", 1.5, t => t
            .Thud(90, 0.7).Noise(1, [500, 1900, 3200, 1400], 1, Envelope.Puff, 0.7)
            .At(0.16).Bubble(140).At(0.3).Bubbles(26, 1, 300, 1300, 0.6));
    }
}

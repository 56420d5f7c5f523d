namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the open sea.</summary>
    public static class Sea
    {
        /// <summary>Somebody falls into the water.</summary>
        public static readonly SoundAsset Plunge = Once("sea/plunge", seconds: 1.5, tape => tape
            .Thud(90, level: 0.7).Noise(1, [500, 1900, 3200, 1400], level: 1, Envelope.Puff, sharpness: 0.7)
            .At(0.16).Bubble(140)
            .At(0.3).Bubbles(26, within: 1, lowest: 300, highest: 1300, level: 0.6));
    }
}

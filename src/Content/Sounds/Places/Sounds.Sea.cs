namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the open sea.</summary>
    public static class Sea
    {
        /// <summary>Somebody falls into the water.</summary>
        public static readonly SoundAsset Plunge = Once("sea/plunge", seconds: 1.5, tape => tape
            .Thud(hertz: 90, level: 0.7).Noise(seconds: 1, hertz: [500, 1900, 3200, 1400], level: 1, Envelope.Puff, sharpness: 0.7)
            .AtSecond(0.16).Bubble(hertz: 140)
            .AtSecond(0.3).Bubbles(count: 26, within: 1, lowestHertz: 300, highestHertz: 1300, level: 0.6));
    }
}

namespace Content;

public static partial class Sounds
{
    /// <summary>Printers, copiers and film cameras.</summary>
    public static class PictureMachine
    {
        public static readonly SoundAsset Printer = Once("pictures/printer", seconds: 1, tape => tape
            .Repeat(6, interval: 0.14, turn => tape
                .Tone(seconds: 0.1, hertz: 300 + 60 * (turn % 2), level: 0.7, Envelope.Held, Timbre.Hollow)
                .Tick(hertz: 1300, level: 0.4)));

        public static readonly SoundAsset Copier = Once("pictures/copier", seconds: 1.2, tape => tape
            .Tone(seconds: 1.1, hertz: [160, 420, 180], level: 0.8, timbre: Timbre.Round)
            .Noise(seconds: 1, hertz: 1400, level: 0.3, Envelope.Swell));

        /// <summary>The film runs through a camera.</summary>
        public static readonly SoundAsset Film = Loop("pictures/film", seconds: 2, tape => tape
            .Repeat(20, interval: 0.1, _ => tape.Tick(hertz: 950, level: 0.5))
            .Wash(hertz: 700, level: 0.3), Loudness.Faint);
    }
}

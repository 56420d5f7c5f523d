namespace Content;

public static partial class Sounds
{
    /// <summary>At the bottom of the sea.</summary>
    public static class SeaBed
    {
        private const double QUIET = 12; // seconds

        /// <summary>Bubbles, and far off a whale that sings to itself.</summary>
        public static readonly SoundAsset Day = Loop("ambience/sea-bed-day", QUIET, t => Deep(t).Bubbles(18, QUIET, 340, 980, 0.4)
            .At(4).Tone(2.2, [196, 262, 233], 0.12, Envelope.Swell, Timbre.Round, new(3, 0.02)).Echo(0.6), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("ambience/sea-bed-night", QUIET, t => Deep(t).Bubbles(7, QUIET, 260, 620, 0.4)
            .At(2).Tone(3, [147, 196, 165], 0.12, Envelope.Swell, Timbre.Round, new(2, 0.02))
            .At(7.5).Tone(2.6, [165, 131], 0.1, Envelope.Swell, Timbre.Round, new(2, 0.02)).Echo(0.7), Loudness.Faint);

        /// <summary>Six little feet on sand.</summary>
        public static readonly SoundAsset Crab = Loop("sea-bed/crab", 0.6, t => t
            .Repeat(6, 0.1, step => t.Tick(step % 2 == 0 ? 1300 : 1700, 0.6)));

        public static readonly SoundAsset Turtle = Once("sea-bed/turtle", 1.1, t => t
            .Say(new(125, 0.95), "muom", 0.8, [1, 1.35, 0.95], envelope: Envelope.Gentle)
            .At(0.5).Bubbles(5, 0.4, 300, 700, 0.5), Loudness.Soft);

        /// <summary>Ever more bubbles, behind which somebody changes.</summary>
        public static readonly SoundAsset Foam = Once("sea-bed/foam", 2.1, t => t
            .Bubbles(44, 2, 400, 1700, 0.7).Tone(1.9, [262, 392, 523], 0.25, Envelope.Swell, Timbre.Round, new(8, 0.03)));

        /// <summary>A horse under water.</summary>
        public static readonly SoundAsset Neigh = Once("sea-bed/neigh", 1, t => t
            .Say(new(480, 1.2, 0.2), "iieear", 0.8, [1, 1.7, 1.4, 1, 0.7], vibrato: new(12, 0.08), tremolo: new(12, 0.5))
            .Bubbles(8, 0.8, 500, 1300, 0.5));

        public static readonly SoundAsset Crumble = Once("sea-bed/crumble", 0.8, t => t
            .Noise(0.7, [1800, 900, 500], 0.8, Envelope.Puff).Thud(110, 0.5));

        /// <summary>The same, backwards and merry.</summary>
        public static readonly SoundAsset Rebuild = Once("sea-bed/rebuild", 0.8, t => t
            .Noise(0.4, [500, 1500], 0.4, Envelope.Swell)
            .Repeat(4, 0.1, turn => t.Tone(0.14, [330 * (1 + 0.25 * turn)], 0.6, Envelope.Gentle, Timbre.Round)));

        private static Tape Deep(Tape t) => t.Wash([150, 230, 170, 150], 0.14, 1.1, new(0.166, 0.5)).At(0);
    }
}

namespace Content;

public static partial class Sounds
{
    public static class Cellar
    {
        public static readonly SoundAsset Day = Loop("cellar/day", 12, t => Hum(t).At(4).Birdsong(2500, 3, 0.05).Echo(0.7),
            Loudness.Faint);

        public static readonly SoundAsset Night = Loop("cellar/night", 12, t => Hum(t)
            .At(0).Repeat(12, 1, _ => t.Cricket(3800, 0.04)).Echo(0.7), Loudness.Faint);

        /// <summary>A pipe bursts: a cartoon's bang, and then the water.</summary>
        public static readonly SoundAsset Burst = Once("cellar/burst", 1.4, t => t
            .Thud(150).Clatter(Resonator.Metal, 5, 0.3, 700, 0.2).At(0.12).Noise(1.2, [2600, 1500], 0.7, Envelope.Swell, 1.2));

        public static readonly SoundAsset Dripping = Loop("cellar/dripping", 3, t => t
            .Wash(3200, 0.06, tremolo: new(3, 0.4)).Bubbles(14, 2.8, 700, 1300, 0.8));

        public static readonly SoundAsset Ratchet = Once("cellar/ratchet", 0.7, t => t
            .Repeat(9, 0.07, turn => t.Tick(1500 + 60 * turn, 0.8)));

        private static Tape Hum(Tape t) => t.Wash(220, 0.04, 0.7).Drone(75, 0.03, Timbre.Reedy, new(0.4, 0.2))
            .At(0).Bubbles(4, 12, 500, 900, 0.5).At(0);
    }
}

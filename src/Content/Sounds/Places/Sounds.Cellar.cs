namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the cellar, with its water pipes.</summary>
    public static class Cellar
    {
        public static readonly SoundAsset Day = Loop("cellar/day", seconds: 12, tape => Hum(tape)
            .AtSecond(4).Birdsong(hertz: 2500, chirps: 3, level: 0.05)
            .Echo(share: 0.7), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("cellar/night", seconds: 12, tape => Hum(tape)
            .AtSecond(0).Repeat(12, interval: 1, _ => tape.Cricket(hertz: 3800, level: 0.04))
            .Echo(share: 0.7), Loudness.Faint);

        /// <summary>A pipe bursts, and water sprays out.</summary>
        public static readonly SoundAsset Burst = Once("cellar/burst", seconds: 1.4, tape => tape
            .Thud(hertz: 150).Clatter(Resonator.Metal, count: 5, within: 0.3, hertz: 700, ring: 0.2)
            .AtSecond(0.12).Noise(seconds: 1.2, hertz: [2600, 1500], level: 0.7, Envelope.Swell, sharpness: 1.2));

        public static readonly SoundAsset Dripping = Loop("cellar/dripping", seconds: 3, tape => tape
            .Wash(hertz: 3200, level: 0.06, tremolo: new(Rate: 3, Depth: 0.4))
            .Bubbles(count: 14, within: 2.8, lowestHertz: 700, highestHertz: 1300, level: 0.8));

        public static readonly SoundAsset Ratchet = Once("cellar/ratchet", seconds: 0.7, tape => tape
            .Repeat(9, interval: 0.07, turn => tape.Tick(hertz: 1500 + 60 * turn, level: 0.8)));

        private static Tape Hum(Tape tape) => tape
            .Wash(hertz: 220, level: 0.04, sharpness: 0.7)
            .Drone(hertz: 75, level: 0.03, Timbre.Reedy, tremolo: new(Rate: 0.4, Depth: 0.2))
            .AtSecond(0).Bubbles(count: 4, within: 12, lowestHertz: 500, highestHertz: 900, level: 0.5)
            .AtSecond(0);
    }
}

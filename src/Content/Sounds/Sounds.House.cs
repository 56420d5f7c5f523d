namespace Content;

public static partial class Sounds
{
    /// <summary>Fires, cleaning, and other things about the house.</summary>
    public static class House
    {
        public static readonly SoundAsset Fire = Loop("house/fire", seconds: 5, tape => tape
            .Wash(hertz: 240, level: 0.35, tremolo: new(Rate: 0.6, Depth: 0.3)).Wash(hertz: 1500, level: 0.04)
            .Crackle(count: 46, within: 5, hertz: 2300));

        public static readonly SoundAsset Ignite = Once("house/ignite", seconds: 0.9, tape => tape
            .Crackle(count: 10, within: 0.12, hertz: 3200, level: 0.5)
            .AtSecond(0.1).Noise(seconds: 0.75, hertz: [220, 700, 300], level: 1, new(Attack: 0.08, Release: 0.3, Decay: 2)));

        public static readonly SoundAsset BlowOut = Once("house/blow-out", seconds: 0.4, tape => tape
            .Noise(seconds: 0.38, hertz: [1300, 600], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Vacuum = Loop("house/vacuum", seconds: 2, tape => tape
            .Wash(hertz: 1100, level: 1, sharpness: 0.8).Drone(hertz: 330, level: 0.3, Timbre.Reedy));

        public static readonly SoundAsset HairDryer = Loop("house/hair-dryer", seconds: 2, tape => tape
            .Wash(hertz: 1900, level: 1, sharpness: 0.6).Drone(hertz: 470, level: 0.15, Timbre.Round));

        /// <summary>A machine with a motor that clicks.</summary>
        public static readonly SoundAsset Machine = Loop("house/machine", seconds: 2, tape => tape
            .Motor(hertz: 110, beatsPerSecond: 8).Repeat(8, interval: 0.25, _ => tape.Tick(hertz: 700, level: 0.6)));

        public static readonly SoundAsset Scrub = Once("house/scrub", seconds: 0.75, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Whoosh(seconds: 0.17, hertz: 2600 + 900 * (turn % 2))), Loudness.Soft);

        /// <summary>Scissors cut.</summary>
        public static readonly SoundAsset Snip = Once("house/snip", seconds: 0.4, tape => tape
            .Repeat(2, interval: 0.18, _ => tape
                .Whoosh(seconds: 0.07, hertz: [3000, 5000], level: 0.5).AtSecond(0.06).Tick(hertz: 1800)), Loudness.Soft);

        /// <summary>A page is turned.</summary>
        public static readonly SoundAsset Page = Once("house/page", seconds: 0.4, tape => tape
            .Whoosh(seconds: 0.3, hertz: [1500, 3400], level: 0.6)
            .AtSecond(0.18).Crackle(count: 5, within: 0.14, hertz: 2600, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Camera = Once("house/camera", seconds: 0.25, tape => tape
            .Tick(hertz: 1500).Noise(seconds: 0.05, hertz: 3500, level: 0.4)
            .AtSecond(0.09).Tick(hertz: 1050).Noise(seconds: 0.07, hertz: 2600, level: 0.4));

        /// <summary>The noise of a television or a radio between two programmes.</summary>
        public static readonly SoundAsset Static = Once("house/static", seconds: 0.3, tape => tape
            .Noise(seconds: 0.28, hertz: 2400, level: 1, Envelope.Held, sharpness: 0.5)
            .Tone(seconds: 0.28, hertz: [1400, 600, 1100], level: 0.4, Envelope.Swell), Loudness.Soft);

        public static readonly SoundAsset WashingMachine = Loop("house/washing-machine", seconds: 3, tape => tape
            .Drone(hertz: 84, level: 0.4, Timbre.Reedy, tremolo: new(Rate: 1, Depth: 0.4))
            .Wash(hertz: 800, level: 0.6, tremolo: new(Rate: 1, Depth: 0.8))
            .Bubbles(count: 24, within: 3, lowestHertz: 250, highestHertz: 700, level: 0.6));
    }
}

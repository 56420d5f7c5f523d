namespace Content;

public static partial class Sounds
{
    /// <summary>Somebody taps a thing that has no sound of its own.</summary>
    public static class Tap
    {
        public static readonly SoundAsset Soft = Varying("tap/soft", seconds: 0.2, tape => tape
            .Strike(Resonator.Bar, hertz: 523, ring: 0.2), Loudness.Soft);
        public static readonly SoundAsset Wood = Varying("tap/wood", seconds: 0.18, tape => tape.Knock(hertz: 540));

        public static readonly SoundAsset Glass = Varying("tap/glass", seconds: 0.9, tape => tape
            .Strike(Resonator.Glass, hertz: 1568, ring: 0.9), Loudness.Soft);

        public static readonly SoundAsset Metal = Varying("tap/metal", seconds: 0.9, tape => tape
            .Strike(Resonator.Metal, hertz: 620, ring: 0.9));

        public static readonly SoundAsset Cushion = Varying("tap/cushion", seconds: 0.25, tape => tape
            .Noise(seconds: 0.24, hertz: [650, 330], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Pop = Varying("tap/pop", seconds: 0.12, tape => tape
            .Tone(seconds: 0.1, hertz: [330, 820, 1000]).Noise(seconds: 0.015, hertz: 1800, level: 0.25));

        /// <summary>Something wet plops.</summary>
        public static readonly SoundAsset Plop = Varying("tap/plop", seconds: 0.2, tape => tape
            .Tone(seconds: 0.18, hertz: [860, 380, 640, 960], level: 1, new(Attack: 0.005, Release: 0.04, Decay: 1.2), Timbre.Round));

        /// <summary>Something soft and heavy wobbles.</summary>
        public static readonly SoundAsset Wobble = Varying("tap/wobble", seconds: 0.55, tape => tape
            .Tone(seconds: 0.55, hertz: [330, 300], level: 1, new(Attack: 0.01, Release: 0.1, Decay: 3), Timbre.Round,
                vibrato: new(Rate: 9, Depth: 0.16)));

        /// <summary>Something small wobbles, such as slime.</summary>
        public static readonly SoundAsset Jiggle = Varying("tap/jiggle", seconds: 0.4, tape => tape
            .Tone(seconds: 0.4, hertz: [560, 660], level: 1, new(Attack: 0.01, Release: 0.1, Decay: 3), Timbre.Round,
                vibrato: new(Rate: 15, Depth: 0.12)));

        /// <summary>Something bounces, such as a ball or a tyre.</summary>
        public static readonly SoundAsset Boing = Varying("tap/boing", seconds: 0.7, tape => tape
            .Tone(seconds: 0.7, hertz: [140, 270, 300, 320, 330], level: 1, new(Attack: 0.005, Release: 0.1, Decay: 4), Timbre.Reedy,
                vibrato: new(Rate: 17, Depth: 0.1)));

        /// <summary>A spring twangs, as in a sofa.</summary>
        public static readonly SoundAsset Spring = Varying("tap/spring", seconds: 0.6, tape => tape
            .Tone(seconds: 0.6, hertz: [260, 620, 760, 800], level: 1, new(Attack: 0.005, Release: 0.1, Decay: 4), Timbre.Hollow,
                vibrato: new(Rate: 24, Depth: 0.08)));

        public static readonly SoundAsset Rustle = Varying("tap/rustle", seconds: 0.6, tape => tape
            .Whoosh(seconds: 0.55, hertz: 3200, level: 0.3)
            .Crackle(count: 34, within: 0.52, hertz: 3400, level: 0.6, fading: 0.6), Loudness.Soft);

        public static readonly SoundAsset Rattle = Varying("tap/rattle", seconds: 0.45, tape => tape
            .Clatter(Resonator.Plastic, count: 9, within: 0.36, hertz: 800, ring: 0.07));

        /// <summary>Something spins, ever slower, such as a globe.</summary>
        public static readonly SoundAsset Spin = Varying("tap/spin", seconds: 1, tape => tape
            .Creak(seconds: 0.95, slipsPerSecond: [34, 22, 8], hertz: 900), Loudness.Soft);
    }
}

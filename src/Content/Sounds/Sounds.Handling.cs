namespace Content;

public static partial class Sounds
{
    /// <summary>A child picks things up, throws them, and puts them on or into something.</summary>
    public static class Handling
    {
        public static readonly SoundAsset PickUp = Varying("handle/pick-up", seconds: 0.14, tape => tape
            .Tone(seconds: 0.12, hertz: [390, 560, 780], level: 1, new(Attack: 0.008, Release: 0.04, Decay: 2), Timbre.Round),
            Loudness.Soft);

        /// <summary>A hand, a shelf or another holder takes a thing.</summary>
        public static readonly SoundAsset Snap = Varying("handle/snap", seconds: 0.28, tape => tape
            .Tick(hertz: 900, level: 0.6)
            .AtSecond(0.035).Strike(Resonator.Bar, hertz: 784, ring: 0.24));

        /// <summary>A thing is hung on a hook.</summary>
        public static readonly SoundAsset Hang = Varying("handle/hang", seconds: 0.35, tape => tape
            .Knock(hertz: 560, level: 0.7)
            .AtSecond(0.04).Strike(Resonator.Metal, hertz: 1320, ring: 0.3, level: 0.4));

        /// <summary>A thing is put on a pile.</summary>
        public static readonly SoundAsset Stack = Varying("handle/stack", seconds: 0.25, tape => tape
            .Knock(hertz: 520)
            .AtSecond(0.05).Knock(hertz: 690, level: 0.7));

        /// <summary>A bag has no room for another thing.</summary>
        public static readonly SoundAsset ContainerFull = Varying("handle/full", seconds: 0.5, tape => tape
            .Strike(Resonator.Bar, hertz: 330, ring: 0.25)
            .AtSecond(0.14).Strike(Resonator.Bar, hertz: 262, ring: 0.35));

        public static readonly SoundAsset Throw = Varying("handle/throw", seconds: 0.3, tape => tape
            .Whoosh(seconds: 0.3, hertz: [500, 1700, 900]), Loudness.Soft);

        /// <summary>Somebody puts on a garment.</summary>
        public static readonly SoundAsset Dress = Varying("handle/dress", seconds: 0.45, tape => tape
            .Whoosh(seconds: 0.2, hertz: [900, 2400], level: 0.6)
            .AtSecond(0.14).Strike(Resonator.Bar, hertz: 880, ring: 0.3, level: 0.6), Loudness.Soft);

        /// <summary>Somebody sits down.</summary>
        public static readonly SoundAsset Sit = Varying("handle/sit", seconds: 0.35, tape => tape
            .Noise(seconds: 0.3, hertz: [700, 300], level: 0.7, Envelope.Puff)
            .Tone(seconds: 0.25, hertz: [230, 160, 190], level: 1, Envelope.Puff, Timbre.Round), Loudness.Soft);

        /// <summary>A thing is thrown into a bin.</summary>
        public static readonly SoundAsset IntoBin = Varying("handle/bin", seconds: 0.75, tape => tape
            .Tone(seconds: 0.25, hertz: [900, 300], level: 0.4, Envelope.Swell)
            .AtSecond(0.22).Thud(hertz: 150).Strike(Resonator.Metal, hertz: 290, ring: 0.45, level: 0.4));

        public static readonly SoundAsset Zip = Varying("handle/zip", seconds: 0.35, tape => tape
            .Creak(seconds: 0.3, slipsPerSecond: [70, 190, 240], hertz: 1700), Loudness.Soft);

        public static readonly SoundAsset Rolling = Loop("handle/rolling", seconds: 2, tape => tape
            .Wash(hertz: 260, level: 1, sharpness: 2, tremolo: new(Rate: 7, Depth: 0.4))
            .Scatter(count: 18, within: 2, _ => tape.Knock(hertz: tape.Random(300, 420), level: 0.2)));

        public static readonly SoundAsset Sliding = Loop("handle/sliding", seconds: 2, tape => tape
            .Wash(hertz: 750, level: 1, tremolo: new(Rate: 5, Depth: 0.2)).Wash(hertz: 2400, level: 0.2));
    }
}

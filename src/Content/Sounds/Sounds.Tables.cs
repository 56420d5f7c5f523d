namespace Content;

public static partial class Sounds
{
    /// <summary>Pool billiards.</summary>
    public static class Pool
    {
        public static readonly SoundAsset Break = Once("pool/break", seconds: 0.6, tape => tape
            .Clatter(Resonator.China, count: 11, within: 0.3, hertz: 1250, ring: 0.12)
            .Strike(Resonator.Wood, hertz: 900, ring: 0.1, level: 0.8));

        public static readonly SoundAsset Hit = Once("pool/hit", seconds: 0.18, tape => tape
            .Strike(Resonator.China, hertz: 1450, ring: 0.06));

        public static readonly SoundAsset Pocket = Once("pool/pocket", seconds: 0.8, tape => tape
            .Strike(Resonator.Wood, hertz: 260, ring: 0.12)
            .AtSecond(0.12).Clatter(Resonator.Wood, count: 5, within: 0.4, hertz: 420, ring: 0.06));
    }

    public static class AirHockey
    {
        /// <summary>The puck is hit. One of these plays each time.</summary>
        public static readonly SoundAsset[] Hits =
        [
            Once("air-hockey/hit-1", seconds: 0.2, tape => tape.Strike(Resonator.Plastic, hertz: 900, ring: 0.07)),
            Once("air-hockey/hit-2", seconds: 0.2, tape => tape.Strike(Resonator.Plastic, hertz: 1050, ring: 0.07)),
            Once("air-hockey/hit-3", seconds: 0.2, tape => tape.Strike(Resonator.Plastic, hertz: 780, ring: 0.08)),
        ];

        public static readonly SoundAsset Slide = Once("air-hockey/slide", seconds: 1.1, tape => tape
            .Noise(seconds: 1.1, hertz: [1900, 1300, 900], level: 1, new Envelope(Attack: 0.05, Release: 0.8), sharpness: 2),
            Loudness.Faint);

        public static readonly SoundAsset Goal = Once("air-hockey/goal", seconds: 0.9, tape => tape
            .Notes(Instruments.Bleep, beatSeconds: 0.09, "C5 E5 G5 C6:3"));
    }

    public static class Basketball
    {
        public static readonly SoundAsset Rim = Once("basketball/rim", seconds: 0.5, tape => tape
            .Strike(Resonator.Metal, hertz: 520, ring: 0.3, level: 0.7).Strike(Resonator.Wood, hertz: 200, ring: 0.1));

        public static readonly SoundAsset Score = Once("basketball/score", seconds: 0.6, tape => tape
            .Noise(seconds: 0.25, hertz: [2600, 1500], level: 0.5, Envelope.Swell)
            .AtSecond(0.1).Notes(Instruments.Bleep, beatSeconds: 0.08, "E5 A5:3"));

        public static readonly SoundAsset TimeIsUp = Once("basketball/time-is-up", seconds: 1.3, tape => tape
            .Notes(Instruments.Bleep, beatSeconds: 0.12, "G5 G5 G5 C6:5"));
    }

    public static class Luggage
    {
        public static readonly SoundAsset Belt = Loop("luggage/belt", seconds: 2, tape => tape
            .Drone(hertz: 88, level: 0.5, Timbre.Round, tremolo: new(Rate: 4, Depth: 0.2)).Wash(hertz: 420, level: 0.35)
            .Repeat(8, interval: 0.25, _ => tape.Tick(hertz: 500, level: 0.12)), Loudness.Faint);
    }
}

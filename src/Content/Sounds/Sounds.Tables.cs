namespace Content;

public static partial class Sounds
{
    public static class Pool
    {
        public static readonly SoundAsset Break = Once("pool/break", 0.6, t => t
            .Clatter(Resonator.China, 11, 0.3, 1250, 0.12).Strike(Resonator.Wood, 900, 0.1, 0.8));

        public static readonly SoundAsset Hit = Once("pool/hit", 0.18, t => t.Strike(Resonator.China, 1450, 0.06));

        public static readonly SoundAsset Pocket = Once("pool/pocket", 0.8, t => t
            .Strike(Resonator.Wood, 260, 0.12).At(0.12).Clatter(Resonator.Wood, 5, 0.4, 420, 0.06));
    }

    public static class AirHockey
    {
        /// <summary>The puck is hit with one of these.</summary>
        public static readonly SoundAsset[] Hits =
        [
            Once("air-hockey/hit-1", 0.2, t => t.Strike(Resonator.Plastic, 900, 0.07)),
            Once("air-hockey/hit-2", 0.2, t => t.Strike(Resonator.Plastic, 1050, 0.07)),
            Once("air-hockey/hit-3", 0.2, t => t.Strike(Resonator.Plastic, 780, 0.08)),
        ];

        public static readonly SoundAsset Slide = Once("air-hockey/slide", 1.1, t => t
            .Noise(1.1, [1900, 1300, 900], 1, new Envelope(0.05, 0.8), 2), Loudness.Faint);

        public static readonly SoundAsset Goal = Once("air-hockey/goal", 0.9, t => t
            .Notes(Instruments.Bleep, 0.09, "C5 E5 G5 C6:3"));
    }

    public static class Basketball
    {
        public static readonly SoundAsset Rim = Once("basketball/rim", 0.5, t => t
            .Strike(Resonator.Metal, 520, 0.3, 0.7).Strike(Resonator.Wood, 200, 0.1));

        public static readonly SoundAsset Score = Once("basketball/score", 0.6, t => t
            .Noise(0.25, [2600, 1500], 0.5, Envelope.Swell).At(0.1).Notes(Instruments.Bleep, 0.08, "E5 A5:3"));

        public static readonly SoundAsset TimeIsUp = Once("basketball/time-is-up", 1.3, t => t
            .Notes(Instruments.Bleep, 0.12, "G5 G5 G5 C6:5"));
    }

    public static class Luggage
    {
        public static readonly SoundAsset Belt = Loop("luggage/belt", 2, t => t
            .Drone(88, 0.5, Timbre.Round, new(4, 0.2)).Wash(420, 0.35).Repeat(8, 0.25, _ => t.Tick(500, 0.12)), Loudness.Faint);
    }
}

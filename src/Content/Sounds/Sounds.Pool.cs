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
}

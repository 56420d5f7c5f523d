namespace Content;

public static partial class Sounds
{
    /// <summary>The till of a shop.</summary>
    public static class Shop
    {
        public static readonly SoundAsset Scan = Once("shop/scan", seconds: 0.16, tape => tape
            .Tone(seconds: 0.14, hertz: 1760, level: 1, Envelope.Held), Loudness.Soft);

        public static readonly SoundAsset Coins = Once("shop/coins", seconds: 0.8, tape => tape
            .Clatter(Resonator.Metal, count: 8, within: 0.4, hertz: 2100, ring: 0.35), Loudness.Soft);

        public static readonly SoundAsset Receipt = Once("shop/receipt", seconds: 0.8, tape => tape
            .Repeat(3, interval: 0.24, _ => tape.Creak(seconds: 0.18, slipsPerSecond: 140, hertz: 1400)), Loudness.Soft);

        public static readonly SoundAsset Till = Once("shop/till", seconds: 1.4, tape => tape
            .Tick(hertz: 640)
            .AtSecond(0.07).Knock(hertz: 330).Clatter(Resonator.Metal, count: 4, within: 0.1, hertz: 2000, ring: 0.15)
            .AtSecond(0.18).Strike(Resonator.Bell, hertz: 1760, ring: 1.2, level: 0.8));
    }
}

namespace Content;

public static partial class Sounds
{
    /// <summary>A thing breaks, or is torn or popped.</summary>
    public static class Break
    {
        public static readonly SoundAsset Glass = Once("break/glass", seconds: 1, tape => tape
            .Noise(seconds: 0.12, hertz: 3800, level: 0.6).Knock(hertz: 520, level: 0.6)
            .Clatter(Resonator.Glass, count: 16, within: 0.6, hertz: 2400, ring: 0.35));

        public static readonly SoundAsset China = Once("break/china", seconds: 0.8, tape => tape
            .Noise(seconds: 0.08, hertz: 2400, level: 0.7).Thud(hertz: 200, level: 0.6)
            .Clatter(Resonator.China, count: 12, within: 0.5, hertz: 1400, ring: 0.2));

        public static readonly SoundAsset Wood = Once("break/wood", seconds: 0.7, tape => tape
            .Crackle(count: 8, within: 0.07, hertz: 1700).Knock(hertz: 260)
            .AtSecond(0.1).Clatter(Resonator.Wood, count: 6, within: 0.4, hertz: 480, ring: 0.14));

        public static readonly SoundAsset Egg = Once("break/egg", seconds: 0.4, tape => tape
            .Tick(hertz: 1500).Crackle(count: 6, within: 0.1, hertz: 2800, level: 0.5)
            .AtSecond(0.16).Bubble(hertz: 290, level: 0.7));

        public static readonly SoundAsset Balloon = Once("break/balloon", seconds: 0.3, tape => tape
            .Noise(seconds: 0.07, hertz: 1400, level: 1, sharpness: 0.5).Thud(hertz: 240)
            .Echo(share: 0.2));

        public static readonly SoundAsset Paper = Once("break/paper", seconds: 0.45, tape => tape
            .Crackle(count: 60, within: 0.38, hertz: 2500), Loudness.Soft);
    }
}

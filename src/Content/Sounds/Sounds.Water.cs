namespace Content;

public static partial class Sounds
{
    /// <summary>Water that drips, runs, pours and splashes.</summary>
    public static class Water
    {
        public static readonly SoundAsset Drip = Once("water/drip", seconds: 0.35, tape => tape
            .Bubble(hertz: 880).Echo(share: 0.3), Loudness.Soft);
        public static readonly SoundAsset Bubbles = Once("water/bubbles", seconds: 0.8, tape => tape
            .Bubbles(count: 10, within: 0.65, lowestHertz: 350, highestHertz: 1000));

        public static readonly SoundAsset Squirt = Once("water/squirt", seconds: 0.35, tape => tape
            .Noise(seconds: 0.28, hertz: [1400, 3400], level: 0.7, Envelope.Puff, sharpness: 3)
            .Bubbles(count: 3, within: 0.15, lowestHertz: 600, highestHertz: 1100), Loudness.Soft);

        public static readonly SoundAsset Spray = Once("water/spray", seconds: 0.4, tape => tape
            .Noise(seconds: 0.38, hertz: [4200, 5200], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Running = Loop("water/running", seconds: 3, tape => tape
            .Wash(hertz: 2100, level: 0.3, sharpness: 0.7)
            .Bubbles(count: 150, within: 3, lowestHertz: 600, highestHertz: 1900, level: 0.5));

        public static readonly SoundAsset Pouring = Loop("water/pouring", seconds: 2, tape => tape
            .Wash(hertz: 1300, level: 0.12).Bubbles(count: 60, within: 2, lowestHertz: 350, highestHertz: 1000));
        public static readonly SoundAsset Shower = Loop("water/shower", seconds: 3, tape => tape
            .Wash(hertz: 3800, level: 1, sharpness: 0.6).Crackle(count: 160, within: 3, hertz: 2500, level: 0.8));
        public static readonly SoundAsset Boiling = Loop("water/boiling", seconds: 3, tape => tape
            .Wash(hertz: 420, level: 0.2).Bubbles(count: 55, within: 3, lowestHertz: 200, highestHertz: 620));

        public static readonly SoundAsset Splash = Once("water/splash", seconds: 1, tape => tape
            .Bubble(hertz: 190).Noise(seconds: 0.7, hertz: [800, 2400, 3000], level: 0.8, Envelope.Puff, sharpness: 0.7)
            .AtSecond(0.12).Bubbles(count: 16, within: 0.7, lowestHertz: 500, highestHertz: 1700, level: 0.5));

        public static readonly SoundAsset Fill = Once("water/fill", seconds: 1.5, tape => tape
            .Noise(seconds: 1.4, hertz: [700, 1700], level: 0.2, Envelope.Gentle, sharpness: 4)
            .Scatter(count: 30, within: 1.3, progress => tape.Bubble(hertz: (350 + 600 * progress) * tape.Random(0.9, 1.2), level: 0.6)));

        public static readonly SoundAsset Drain = Once("water/drain", seconds: 1.7, tape => tape
            .Whoosh(seconds: 1.5, hertz: [900, 350], level: 0.3)
            .Scatter(count: 13, within: 1.4, progress => tape.Bubble(hertz: (480 - 280 * progress) * tape.Random(0.9, 1.15))));

        public static readonly SoundAsset Flush = Once("water/flush", seconds: 2.8, tape => tape
            .Tick(hertz: 520)
            .AtSecond(0.08)
            .Noise(seconds: 2.2, hertz: [700, 1700, 1100, 450], level: 0.7, new(Attack: 0.2, Release: 1.2), sharpness: 0.9,
                tremolo: new(Rate: 6, Depth: 0.2))
            .Bubbles(count: 40, within: 1.8, lowestHertz: 400, highestHertz: 1200, level: 0.4)
            .AtSecond(1.8).Bubbles(count: 6, within: 0.7, lowestHertz: 170, highestHertz: 380, level: 0.8));
    }
}

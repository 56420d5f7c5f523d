namespace Content;

public static partial class Sounds
{
    /// <summary>A thing lands: the sound of the floor. There are three of each, so that not every drop sounds alike.</summary>
    public static class Ground
    {
        public static readonly SoundAsset[] Wood = ThreeVariants("ground/wood", seconds: 0.25, (tape, factor) => tape
            .Knock(hertz: 300 * factor).Thud(hertz: 140 * factor, level: 0.5));

        public static readonly SoundAsset[] Tiles = ThreeVariants("ground/tiles", seconds: 0.4, (tape, factor) => tape
            .Tick(hertz: 980 * factor).Thud(hertz: 200, level: 0.4).Echo(share: 0.3));

        public static readonly SoundAsset[] Carpet = ThreeVariants("ground/carpet", seconds: 0.25, (tape, factor) => tape
            .Noise(seconds: 0.18, hertz: [520 * factor, 260], level: 1, new(Attack: 0.012, Release: 0.06, Decay: 4))
            .Thud(hertz: 130 * factor, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset[] Grass = ThreeVariants("ground/grass", seconds: 0.3, (tape, factor) => tape
            .Thud(hertz: 140 * factor, level: 0.8)
            .Crackle(count: 12, within: 0.2, hertz: 3000 * factor, level: 0.35, fading: 0.9), Loudness.Soft);

        public static readonly SoundAsset[] Sand = ThreeVariants("ground/sand", seconds: 0.3, (tape, factor) => tape
            .Thud(hertz: 130 * factor, level: 0.6)
            .Noise(seconds: 0.26, hertz: [2600 * factor, 1700], level: 0.5, new(Attack: 0.01, Release: 0.08, Decay: 3.5)), Loudness.Soft);

        public static readonly SoundAsset[] Snow = ThreeVariants("ground/snow", seconds: 0.3, (tape, factor) => tape
            .Thud(hertz: 120, level: 0.5).Crackle(count: 22, within: 0.18, hertz: 1200 * factor, level: 0.6, fading: 0.6), Loudness.Soft);

        public static readonly SoundAsset[] Water = ThreeVariants("ground/water", seconds: 0.6, (tape, factor) => tape
            .Bubble(hertz: 300 * factor).Noise(seconds: 0.4, hertz: [1300, 2600], level: 0.4, Envelope.Puff)
            .AtSecond(0.08).Bubbles(count: 7, within: 0.38, lowestHertz: 600, highestHertz: 1500, level: 0.4));
    }
}

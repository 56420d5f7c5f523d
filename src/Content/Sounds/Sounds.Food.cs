namespace Content;

public static partial class Sounds
{
    /// <summary>Somebody eats or drinks.</summary>
    public static class Food
    {
        public static readonly SoundAsset[] Bite = ThreeVariants("food/bite", seconds: 0.3, (tape, factor) => tape
            .Crackle(count: 16, within: 0.16, hertz: 1900 * factor, fading: 0.7).Thud(hertz: 200 * factor, level: 0.5));

        public static readonly SoundAsset[] Munch = ThreeVariants("food/munch", seconds: 0.65, (tape, factor) => tape
            .Repeat(3, interval: 0.19, _ => tape
                .Crackle(count: 6, within: 0.07, hertz: 1300 * factor, level: 0.5)
                .Say(new(Hertz: 220 * factor, FormantScale: 1.2), "amm", seconds: 0.15, pitchFactor: [1.1, 0.9], level: 0.7)));

        public static readonly SoundAsset[] Gulp = ThreeVariants("food/gulp", seconds: 0.7, (tape, factor) => tape
            .Repeat(3, interval: 0.2, turn => tape
                .Tone(seconds: 0.15, hertz: Contour.Through(300, 170, 400) * (factor + 0.08 * turn), level: 1,
                    new(Attack: 0.01, Release: 0.04, Decay: 1.5), Timbre.Round)));

        public static readonly SoundAsset Slurp = Once("food/slurp", seconds: 0.6, tape => tape
            .Noise(seconds: 0.55, hertz: [700, 1200, 2600], level: 1, Envelope.Gentle, sharpness: 6, tremolo: new(Rate: 28, Depth: 0.7)),
            Loudness.Soft);
    }
}

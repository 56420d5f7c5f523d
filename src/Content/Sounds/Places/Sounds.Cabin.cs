namespace Content;

public static partial class Sounds
{
    /// <summary>Below the deck of a wooden ship.</summary>
    public static class Cabin
    {
        /// <summary>The sea along the planks, and a beam that gives.</summary>
        public static readonly SoundAsset Day = Loop("cabin/day", 16, t => t.Wash(300, 0.06, 0.6, tremolo: new(0.25, 0.6))
            .At(2.2).Creak(1.1, [60, 110, 70], 420, 0.12).At(7.1).Bubbles(5, 1.2, 260, 620, 0.08)
            .At(10.4).Creak(1.4, [90, 50, 80], 360, 0.1).At(13.2).Knock(240, 0.08).Echo(0.3), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("cabin/night", 16, t => t.Wash(220, 0.05, 0.6, tremolo: new(0.25, 0.6))
            .At(4.6).Creak(1.6, [50, 90, 40], 330, 0.1).At(12.1).Creak(1, [70, 40], 390, 0.07).Echo(0.4), Loudness.Faint);

        /// <summary>A rope takes a weight.</summary>
        public static readonly SoundAsset Creak = Once("cabin/creak", 1, t => t.Creak(0.9, [40, 90, 60, 30], 460, 0.8));

        /// <summary>A heavy lid, and the glitter below it.</summary>
        public static readonly SoundAsset ChestOpens = Once("cabin/chest-opens", 1.6, t => t
            .Creak(0.45, [50, 120], 500, 0.5).At(0.4).Thud(120, 0.5).At(0.45).Twinkle(7, 0.08, 1050, 0.5).Echo(0.25));

        public static readonly SoundAsset DiamondBreaks = Once("cabin/diamond-breaks", 1.2, t => t
            .Clatter(Resonator.Tine, 14, 0.5, 2200, 0.5).Noise(0.05, 5200, 0.4).Echo(0.2));

        /// <summary>A parrot that has its own opinion.</summary>
        public static readonly SoundAsset[] Parrot =
        [
            Once("cabin/parrot-1", 0.9, t => t
                .Squawk("aoa", 0.24, [1.1, 1.6, 0.9]).At(0.32).Squawk("oaea", 0.45, [1, 1.5, 1.3, 0.9])),
            Once("cabin/parrot-2", 1, t => t.Repeat(3, 0.24, turn => t.Squawk("ea", 0.17, [1.2, 1.5 + 0.1 * turn]))),
            Once("cabin/parrot-3", 1, t => t.Squawk("aoeoa", 0.7, [1, 1.7, 1.2, 1.8, 0.9])),
        ];
    }
}

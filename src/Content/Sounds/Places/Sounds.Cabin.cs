namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the pirate ship's cabin.</summary>
    public static class Cabin
    {
        /// <summary>By day: the sea along the planks, and creaking beams.</summary>
        public static readonly SoundAsset Day = Loop("cabin/day", seconds: 16, tape => tape
            .Wash(hertz: 300, level: 0.06, sharpness: 0.6, tremolo: new(Rate: 0.25, Depth: 0.6))
            .AtSecond(2.2).Creak(seconds: 1.1, slipsPerSecond: [60, 110, 70], hertz: 420, level: 0.12)
            .AtSecond(7.1).Bubbles(count: 5, within: 1.2, lowestHertz: 260, highestHertz: 620, level: 0.08)
            .AtSecond(10.4).Creak(seconds: 1.4, slipsPerSecond: [90, 50, 80], hertz: 360, level: 0.1)
            .AtSecond(13.2).Knock(hertz: 240, level: 0.08)
            .Echo(share: 0.3), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("cabin/night", seconds: 16, tape => tape
            .Wash(hertz: 220, level: 0.05, sharpness: 0.6, tremolo: new(Rate: 0.25, Depth: 0.6))
            .AtSecond(4.6).Creak(seconds: 1.6, slipsPerSecond: [50, 90, 40], hertz: 330, level: 0.1)
            .AtSecond(12.1).Creak(seconds: 1, slipsPerSecond: [70, 40], hertz: 390, level: 0.07)
            .Echo(share: 0.4), Loudness.Faint);

        /// <summary>The hammock's ropes creak.</summary>
        public static readonly SoundAsset Creak = Once("cabin/creak", seconds: 1, tape => tape
            .Creak(seconds: 0.9, slipsPerSecond: [40, 90, 60, 30], hertz: 460, level: 0.8));

        /// <summary>The heavy lid of the treasure chest opens, and the treasure glitters.</summary>
        public static readonly SoundAsset ChestOpens = Once("cabin/chest-opens", seconds: 1.6, tape => tape
            .Creak(seconds: 0.45, slipsPerSecond: [50, 120], hertz: 500, level: 0.5)
            .AtSecond(0.4).Thud(hertz: 120, level: 0.5)
            .AtSecond(0.45).Twinkle(count: 7, interval: 0.08, lowestHertz: 1050, level: 0.5)
            .Echo(share: 0.25));

        public static readonly SoundAsset DiamondBreaks = Once("cabin/diamond-breaks", seconds: 1.2, tape => tape
            .Clatter(Resonator.Tine, count: 14, within: 0.5, hertz: 2200, ring: 0.5).Noise(seconds: 0.05, hertz: 5200, level: 0.4)
            .Echo(share: 0.2));

        /// <summary>What the parrot says when it is tapped, one after another.</summary>
        public static readonly SoundAsset[] Parrot =
        [
            Once("cabin/parrot-1", seconds: 0.9, tape => tape
            .Squawk("aoa", seconds: 0.24, pitchFactor: [1.1, 1.6, 0.9])
            .AtSecond(0.32).Squawk("oaea", seconds: 0.45, pitchFactor: [1, 1.5, 1.3, 0.9])),
            Once("cabin/parrot-2", seconds: 1, tape => tape
            .Repeat(3, interval: 0.24, turn => tape.Squawk("ea", seconds: 0.17, pitchFactor: [1.2, 1.5 + 0.1 * turn]))),
            Once("cabin/parrot-3", seconds: 1, tape => tape.Squawk("aoeoa", seconds: 0.7, pitchFactor: [1, 1.7, 1.2, 1.8, 0.9])),
        ];
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the pirate ship's deck. <see cref="Song"/> tells how notes are written.</summary>
    public static class ShipDeck
    {
        private const double LOOP_SECONDS = 14; // of the background sounds

        /// <summary>By day: waves against the hull, creaking ropes and planks, and a gull far off.</summary>
        public static readonly SoundAsset Day = Loop("ship-deck/day", LOOP_SECONDS, tape => Sea(tape)
            .AtSecond(3).Creak(seconds: 0.9, slipsPerSecond: [60, 90, 70], hertz: 620, level: 0.12)
            .AtSecond(9.5).Creak(seconds: 1.1, slipsPerSecond: [80, 55], hertz: 540, level: 0.1)
            .AtSecond(6).Birdsong(hertz: 1500, chirps: 2, level: 0.12)
            .Echo(share: 0.3), Loudness.Faint);

        /// <summary>By night: waves, a plank that creaks, and the ship's bell far off.</summary>
        public static readonly SoundAsset Night = Loop("ship-deck/night", LOOP_SECONDS, tape => Sea(tape)
            .AtSecond(5).Creak(seconds: 1.3, slipsPerSecond: [50, 75, 45], hertz: 480, level: 0.1)
            .AtSecond(11).Strike(Resonator.Bell, hertz: 660, ring: 1.6, level: 0.05)
            .Echo(share: 0.5), Loudness.Faint);

        /// <summary>The toy cannon shoots stars.</summary>
        public static readonly SoundAsset Cannon = Once("ship-deck/cannon", seconds: 1.4, tape => tape
            .Thud(hertz: 70, level: 1).Noise(seconds: 0.35, hertz: [900, 300], level: 0.9, Envelope.Puff)
            .AtSecond(0.2).Notes(Glockenspiel, beatSeconds: 0.08, "C6 E6 G6 C7", level: 0.35)
            .Echo(share: 0.3));

        /// <summary>The ship sails through the waves.</summary>
        public static readonly SoundAsset Sailing = Loop("ship-deck/sailing", seconds: 2.4, tape => tape
            .Wash(hertz: 900, level: 0.25, sharpness: 0.8, tremolo: new(Rate: 0.8, Depth: 0.5))
            .Bubbles(count: 14, within: 2.4, lowestHertz: 400, highestHertz: 1200, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset BarrelsTumble = Once("ship-deck/barrels-tumble", seconds: 1.8, tape => tape
            .Creak(seconds: 0.25, slipsPerSecond: [90, 160], hertz: 700, level: 0.6)
            .AtSecond(0.25).Clatter(Resonator.Wood, count: 16, within: 1.2, hertz: 240, ring: 0.25)
            .AtSecond(0.5).Thud(hertz: 110)
            .AtSecond(0.95).Thud(hertz: 90));

        public static readonly SoundAsset BottlesBreak = Once("ship-deck/bottles-break", seconds: 1.4, tape => tape
            .Noise(seconds: 0.1, hertz: 4200, level: 0.5, Envelope.Puff)
            .Clatter(Resonator.Glass, count: 12, within: 0.5, hertz: 1900, ring: 0.4)
            .AtSecond(0.4).Clatter(Resonator.Glass, count: 14, within: 0.7, hertz: 2300, ring: 0.4));

        /// <summary>Two crabs fence: their swords meet six times, each time with another clang.</summary>
        public static readonly SoundAsset Duel = Once("ship-deck/duel", seconds: 2.6, tape => tape
            .AtSecond(0.3)
            .Repeat(6, interval: 0.35, turn => tape
                .Strike(Resonator.Metal, hertz: 1250 + 170 * (turn % 3), ring: 0.3, level: 0.5)
                .Knock(hertz: 700 + 90 * (turn % 2), level: 0.6)));

        public static readonly SoundAsset ChestLands = Once("ship-deck/chest-lands", seconds: 0.9, tape => tape
            .Thud(hertz: 85, level: 0.9).Knock(hertz: 260, level: 0.8)
            .AtSecond(0.08).Clatter(Resonator.Metal, count: 7, within: 0.5, hertz: 2100, ring: 0.25));

        /// <summary>Adds waves against the hull.</summary>
        private static Tape Sea(Tape tape) => tape
            .Wash(hertz: [420, 800, 500, 420], level: 0.09, sharpness: 1.1, tremolo: new(Rate: 2 / LOOP_SECONDS, Depth: 0.6))
            .Bubbles(count: 12, within: LOOP_SECONDS, lowestHertz: 300, highestHertz: 700, level: 0.05);
    }
}

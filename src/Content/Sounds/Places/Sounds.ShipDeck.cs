namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the pirate ship's deck.</summary>
    public static class ShipDeck
    {
        /// <summary>By day: waves against the hull, creaking ropes and planks, and a gull far off.</summary>
        public static readonly SoundAsset Day = Loop("ship-deck/day", seconds: 14, tape => Sea(tape)
            .At(3).Creak(0.9, slipsPerSecond: [60, 90, 70], pitch: 620, level: 0.12)
            .At(9.5).Creak(1.1, slipsPerSecond: [80, 55], pitch: 540, level: 0.1)
            .At(6).Birdsong(1500, chirps: 2, level: 0.12)
            .Echo(0.3), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("ship-deck/night", seconds: 14, tape => Sea(tape)
            .At(5).Creak(1.3, slipsPerSecond: [50, 75, 45], pitch: 480, level: 0.1)
            .At(11).Strike(Resonator.Bell, 660, ring: 1.6, level: 0.05)
            .Echo(0.5), Loudness.Faint);

        /// <summary>The toy cannon shoots stars.</summary>
        public static readonly SoundAsset Cannon = Once("ship-deck/cannon", seconds: 1.4, tape => tape
            .Thud(70, level: 1).Noise(0.35, [900, 300], level: 0.9, Envelope.Puff)
            .At(0.2).Notes(Instruments.Glockenspiel, beat: 0.08, "C6 E6 G6 C7", level: 0.35)
            .Echo(0.3));

        public static readonly SoundAsset Sailing = Loop("ship-deck/sailing", seconds: 2.4, tape => tape
            .Wash(900, level: 0.25, sharpness: 0.8, tremolo: new(Rate: 0.8, Depth: 0.5))
            .Bubbles(14, within: 2.4, lowest: 400, highest: 1200, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset BarrelsTumble = Once("ship-deck/barrels-tumble", seconds: 1.8, tape => tape
            .Creak(0.25, slipsPerSecond: [90, 160], pitch: 700, level: 0.6)
            .At(0.25).Clatter(Resonator.Wood, 16, within: 1.2, pitch: 240, ring: 0.25)
            .At(0.5).Thud(110)
            .At(0.95).Thud(90));

        public static readonly SoundAsset BottlesBreak = Once("ship-deck/bottles-break", seconds: 1.4, tape => tape
            .Noise(0.1, 4200, level: 0.5, Envelope.Puff)
            .Clatter(Resonator.Glass, 12, within: 0.5, pitch: 1900, ring: 0.4)
            .At(0.4).Clatter(Resonator.Glass, 14, within: 0.7, pitch: 2300, ring: 0.4));

        /// <summary>Two crabs fence: their swords meet six times.</summary>
        public static readonly SoundAsset Duel = Once("ship-deck/duel", seconds: 2.6, tape => tape
            .At(0.3)
            .Repeat(6, interval: 0.35, turn => tape
                .Strike(Resonator.Metal, 1250 + 170 * (turn % 3), ring: 0.3, level: 0.5)
                .Knock(700 + 90 * (turn % 2), level: 0.6)));

        public static readonly SoundAsset ChestLands = Once("ship-deck/chest-lands", seconds: 0.9, tape => tape
            .Thud(85, level: 0.9).Knock(260, level: 0.8)
            .At(0.08).Clatter(Resonator.Metal, 7, within: 0.5, pitch: 2100, ring: 0.25));

        private static Tape Sea(Tape tape) => tape
            .Wash([420, 800, 500, 420], level: 0.09, sharpness: 1.1, tremolo: new(Rate: 1 / 7.0, Depth: 0.6))
            .Bubbles(12, within: 14, lowest: 300, highest: 700, level: 0.05);
    }
}

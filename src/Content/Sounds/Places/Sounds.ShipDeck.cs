namespace Content;

public static partial class Sounds
{
    /// <summary>On the pirate ship's deck.</summary>
    public static class ShipDeck
    {
        /// <summary>Waves against the hull, ropes and planks that creak, and a gull far off.</summary>
        public static readonly SoundAsset Day = Loop("ship-deck/day", 14, t => Sea(t)
            .At(3).Creak(0.9, [60, 90, 70], 620, 0.12).At(9.5).Creak(1.1, [80, 55], 540, 0.1)
            .At(6).Birdsong(1500, 2, 0.12).Echo(0.3), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("ship-deck/night", 14, t => Sea(t)
            .At(5).Creak(1.3, [50, 75, 45], 480, 0.1).At(11).Strike(Resonator.Bell, 660, 1.6, 0.05).Echo(0.5), Loudness.Faint);

        /// <summary>A toy cannon, which shoots stars.</summary>
        public static readonly SoundAsset Cannon = Once("ship-deck/cannon", 1.4, t => t
            .Thud(70, 1).Noise(0.35, [900, 300], 0.9, Envelope.Puff)
            .At(0.2).Notes(Instruments.Glockenspiel, 0.08, "C6 E6 G6 C7", 0.35).Echo(0.3));

        public static readonly SoundAsset Sailing = Loop("ship-deck/sailing", 2.4, t => t
            .Wash(900, 0.25, 0.8, new(0.8, 0.5)).Bubbles(14, 2.4, 400, 1200, 0.3), Loudness.Soft);

        public static readonly SoundAsset BarrelsTumble = Once("ship-deck/barrels-tumble", 1.8, t => t
            .Creak(0.25, [90, 160], 700, 0.6).At(0.25).Clatter(Resonator.Wood, 16, 1.2, 240, 0.25).At(0.5).Thud(110).At(0.95).Thud(90));

        public static readonly SoundAsset BottlesBreak = Once("ship-deck/bottles-break", 1.4, t => t
            .Noise(0.1, 4200, 0.5, Envelope.Puff).Clatter(Resonator.Glass, 12, 0.5, 1900, 0.4)
            .At(0.4).Clatter(Resonator.Glass, 14, 0.7, 2300, 0.4));

        /// <summary>Two wooden swords, eight times.</summary>
        public static readonly SoundAsset Duel = Once("ship-deck/duel", 2.6, t => t
            .At(0.3).Repeat(6, 0.35, turn => t
                .Strike(Resonator.Metal, 1250 + 170 * (turn % 3), 0.3, 0.5).Knock(700 + 90 * (turn % 2), 0.6)));

        public static readonly SoundAsset ChestLands = Once("ship-deck/chest-lands", 0.9, t => t
            .Thud(85, 0.9).Knock(260, 0.8).At(0.08).Clatter(Resonator.Metal, 7, 0.5, 2100, 0.25));

        private static Tape Sea(Tape t) => t.Wash([420, 800, 500, 420], 0.09, 1.1, new(1 / 7.0, 0.6)).Bubbles(12, 14, 300, 700, 0.05);
    }
}

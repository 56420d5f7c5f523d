using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Bells of doors, shops, clocks and bicycles. <see cref="Song"/> tells how notes are written.</summary>
    public static class Bell
    {
        public static readonly SoundAsset Desk = Once("bell/desk", seconds: 1.8, tape => tape
            .Strike(Resonator.Bell, hertz: 1319, ring: 1.8).Tick(hertz: 900, level: 0.3));

        public static readonly SoundAsset Hand = Once("bell/hand", seconds: 1.6, tape => tape
            .Repeat(4, interval: 0.15, turn => tape.Strike(Resonator.Bell, hertz: 1175, ring: 1.1, level: 1 - 0.3 * (turn % 2))));

        public static readonly SoundAsset Door = Once("bell/door", seconds: 2.2, tape => tape
            .Strike(Resonator.Chime, hertz: 659, ring: 1.6)
            .AtSecond(0.45).Strike(Resonator.Chime, hertz: 523, ring: 1.75)
            .Echo(share: 0.2));

        public static readonly SoundAsset Shop = Once("bell/shop", seconds: 1.4, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.07, "G6 E6 C7 G6 E6"), Loudness.Soft);

        public static readonly SoundAsset Tower = Once("bell/tower", seconds: 3.5, tape => tape
            .Strike(Resonator.Bell, hertz: 330, ring: 3.5)
            .Echo(share: 0.3));

        public static readonly SoundAsset Jingle = Once("bell/jingle", seconds: 0.8, tape => tape
            .Clatter(Resonator.Metal, count: 16, within: 0.45, hertz: 2600, ring: 0.3), Loudness.Soft);

        public static readonly SoundAsset WindChimes = Once("bell/wind-chimes", seconds: 2.6, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.13, "A6 E6:2 G6 D6:.5 C7:2.5 E6 A6")
            .Echo(share: 0.3), Loudness.Soft);

        public static readonly SoundAsset Bicycle = Once("bell/bicycle", seconds: 1.2, tape => tape
            .Repeat(2, interval: 0.28, _ => tape.Repeat(4, interval: 0.035, _ => tape.Strike(Resonator.Bell, hertz: 2093, ring: 0.8))),
            Loudness.Soft);
    }
}

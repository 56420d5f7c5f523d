using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Daily gifts and presents. <see cref="Song"/> tells how notes are written.</summary>
    public static class Gift
    {
        public static readonly SoundAsset Popup = Once("gift/popup", seconds: 1.3, tape => tape
            .Bubble(hertz: 392)
            .AtSecond(0.08).Twinkle(count: 6, interval: 0.07, lowestHertz: 784, level: 0.6)
            .Echo(share: 0.25));

        public static readonly SoundAsset Unwrap = Once("gift/unwrap", seconds: 0.9, tape => tape
            .Crackle(count: 60, within: 0.6, hertz: 2700, level: 0.6)
            .AtSecond(0.66).Tone(seconds: 0.12, hertz: [330, 820, 1000]));

        public static readonly SoundAsset Collect = Once("gift/collect", seconds: 1.1, tape => tape
            .Whoosh(seconds: 0.3, hertz: [600, 2400], level: 0.3)
            .Notes(Marimba, beatSeconds: 0.07, "G5 A5 C6 E6+G6")
            .Echo(share: 0.2));

        public static readonly SoundAsset Fanfare = Once("gift/fanfare", seconds: 2.8, tape => tape
            .Notes(Trumpet, beatSeconds: 0.13, "G4 G4 G4 E4+C5:3 F4+A4:1.5 G4+B4:1.5 E4+G4+C5+E5:7")
            .Notes(Bass, beatSeconds: 0.13, "-:3 C3:3 F2:1.5 G2:1.5 C3:7", level: 0.5)
            .AtSecond(9 * 0.13) // with the last chord, which begins after nine beats
            .Twinkle(count: 9, interval: 0.05, lowestHertz: 1047, level: 0.2).Noise(seconds: 1.2, hertz: 5200, level: 0.1)
            .Echo(share: 0.3));
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Clocks that tick, strike and ring. <see cref="Song"/> tells how notes are written.</summary>
    public static class Clock
    {
        /// <summary>A clock that goes on ticking.</summary>
        public static readonly SoundAsset Ticking = Loop("clock/ticking", seconds: 2, tape => tape
            .TickTock(seconds: 2), Loudness.Faint);

        /// <summary>A clock ticks for a moment.</summary>
        public static readonly SoundAsset TickTock = Once("clock/tick-tock", seconds: 1.7, tape => tape
            .TickTock(seconds: 2), Loudness.Soft);

        public static readonly SoundAsset Chimes = Once("clock/chimes", seconds: 3, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.42, "E5 C5 D5 G4")
            .Echo(share: 0.3));

        /// <summary>Somebody winds up a clock.</summary>
        public static readonly SoundAsset WindUp = Once("clock/wind-up", seconds: 0.9, tape => tape
            .Repeat(3, interval: 0.3, _ => tape.Creak(seconds: 0.18, slipsPerSecond: 45, hertz: 1300)), Loudness.Soft);

        public static readonly SoundAsset Cuckoo = Once("clock/cuckoo", seconds: 1.7, tape => tape
            .Tick(hertz: 700, level: 0.4)
            .AtSecond(0.1)
            .Repeat(2, interval: 0.75, _ => tape.Hoot(seconds: 0.18, hertz: 740).AtSecond(0.24).Hoot(seconds: 0.32, hertz: 587))
            .Echo(share: 0.15));

        public static readonly SoundAsset Alarm = Loop("clock/alarm", seconds: 1.2, tape => tape
            .Repeat(14, interval: 0.055, turn => tape.Strike(Resonator.Bell, hertz: turn % 2 == 0 ? 1568 : 1760, ring: 0.35)));
    }
}

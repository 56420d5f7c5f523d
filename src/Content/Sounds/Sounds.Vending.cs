using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of vending machines. <see cref="Song"/> tells how notes are written.</summary>
    public static class Vending
    {
        /// <summary>The spiral turns, and pushes an item forward.</summary>
        public static readonly SoundAsset Push = Once("vending/push", seconds: 0.8, tape => tape
            .Tone(seconds: 0.7, hertz: [150, 190, 185, 160], level: 0.7, Envelope.Held, Timbre.Hollow, vibrato: new(Rate: 13, Depth: 0.05))
            .Noise(seconds: 0.7, hertz: 700, level: 0.2, Envelope.Held));

        /// <summary>The item lands in the tray. It falls for a moment before it is heard.</summary>
        public static readonly SoundAsset Drop = Once("vending/drop", seconds: 0.6, tape => tape
            .AtSecond(0.28).Thud(hertz: 130).Strike(Resonator.Metal, hertz: 260, ring: 0.3, level: 0.5)
            .AtSecond(0.4).Thud(hertz: 170, level: 0.4));

        /// <summary>Nothing is left.</summary>
        public static readonly SoundAsset Empty = Once("vending/empty", seconds: 0.5, tape => tape
            .Notes(Bleep, beatSeconds: 0.14, "E4 C4:2"), Loudness.Soft);

        /// <summary>The crank of a ball machine turns, and a ball rattles down.</summary>
        public static readonly SoundAsset CrankTurns = Once("vending/crank", seconds: 1, tape => tape
            .Repeat(7, interval: 0.07, turn => tape.Tick(hertz: 900 + 40 * turn))
            .AtSecond(0.5).Clatter(Resonator.Plastic, count: 9, within: 0.35, hertz: 1300, ring: 0.08));

        /// <summary>The crank doesn't turn.</summary>
        public static readonly SoundAsset CrankSticks = Once("vending/stuck", seconds: 0.45, tape => tape
            .Repeat(2, interval: 0.12, _ => tape.Tick(hertz: 700))
            .AtSecond(0.2).Tone(seconds: 0.2, hertz: [190, 150], level: 0.7, Envelope.Held, Timbre.Hollow), Loudness.Soft);

        /// <summary>A machine prints a ticket.</summary>
        public static readonly SoundAsset Ticket = Once("vending/ticket", seconds: 0.55, tape => tape
            .Noise(seconds: 0.45, hertz: [1500, 2300], level: 0.6, Envelope.Gentle, sharpness: 2, tremolo: new(Rate: 24, Depth: 0.6))
            .AtSecond(0.45).Tick(hertz: 1200), Loudness.Soft);
    }
}

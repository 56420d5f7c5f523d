using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Machines that sell something.</summary>
    public static class Vending
    {
        /// <summary>A spiral turns, and pushes what it holds.</summary>
        public static readonly SoundAsset Push = Once("vending/push", 0.8, t => t
            .Tone(0.7, [150, 190, 185, 160], 0.7, Envelope.Held, Timbre.Hollow, new(13, 0.05))
            .Noise(0.7, 700, 0.2, Envelope.Held));

        public static readonly SoundAsset Drop = Once("vending/drop", 0.6, t => t
            .At(0.28).Thud(130).Strike(Resonator.Metal, 260, 0.3, 0.5).At(0.4).Thud(170, 0.4));

        public static readonly SoundAsset Empty = Once("vending/empty", 0.5, t => t.Notes(Bleep, 0.14, "E4 C4:2"), Loudness.Soft);

        public static readonly SoundAsset Crank = Once("vending/crank", 1, t => t
            .Repeat(7, 0.07, turn => t.Tick(900 + 40 * turn)).At(0.5).Clatter(Resonator.Plastic, 9, 0.35, 1300, 0.08));

        public static readonly SoundAsset Stuck = Once("vending/stuck", 0.45, t => t
            .Repeat(2, 0.12, _ => t.Tick(700)).At(0.2).Tone(0.2, [190, 150], 0.7, Envelope.Held, Timbre.Hollow), Loudness.Soft);

        public static readonly SoundAsset Ticket = Once("vending/ticket", 0.55, t => t
            .Noise(0.45, [1500, 2300], 0.6, Envelope.Gentle, 2, new(24, 0.6)).At(0.45).Tick(1200), Loudness.Soft);
    }
}

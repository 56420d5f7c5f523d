using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The toy phone.</summary>
    public static class Phone
    {
        public static readonly SoundAsset Tap = Once("phone/tap", 0.16, t => t
            .Strike(Resonator.Bar, 1175, 0.14).Tick(1600, 0.2), Loudness.Soft);

        /// <summary>Somebody answers.</summary>
        public static readonly SoundAsset Call = Once("phone/call", 0.8, t => t
            .Repeat(2, 0.26, _ => t.Strike(Resonator.Tine, 1319, 0.2).At(0.06).Strike(Resonator.Tine, 1568, 0.2)), Loudness.Soft);

        /// <summary>There is something new. It may come from several buttons at once.</summary>
        public static readonly SoundAsset New = Once("phone/new", 1, t => t
            .Notes(Glockenspiel, 0.08, "C6 G6"), Loudness.Faint);
    }
}

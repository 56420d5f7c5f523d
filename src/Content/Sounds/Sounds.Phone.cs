using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The buttons of the toy phone. <see cref="Song"/> tells how notes are written.</summary>
    public static class Phone
    {
        public static readonly SoundAsset Tap = Once("phone/tap", seconds: 0.16, tape => tape
            .Strike(Resonator.Bar, hertz: 1175, ring: 0.14).Tick(hertz: 1600, level: 0.2), Loudness.Soft);

        /// <summary>The child has called a vehicle or started a game.</summary>
        public static readonly SoundAsset Call = Once("phone/call", seconds: 0.8, tape => tape
            .Repeat(2, interval: 0.26, _ => tape
                .Strike(Resonator.Tine, hertz: 1319, ring: 0.2).AtSecond(0.06).Strike(Resonator.Tine, hertz: 1568, ring: 0.2)),
            Loudness.Soft);

        /// <summary>A button has something new to offer. The sound is faint because several buttons may play it at once.</summary>
        public static readonly SoundAsset New = Once("phone/new", seconds: 1, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.08, "C6 G6"), Loudness.Faint);
    }
}

using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The basketball game with a clock. <see cref="Song"/> tells how notes are written.</summary>
    public static class Basketball
    {
        public static readonly SoundAsset Rim = Once("basketball/rim", seconds: 0.5, tape => tape
            .Strike(Resonator.Metal, hertz: 520, ring: 0.3, level: 0.7).Strike(Resonator.Wood, hertz: 200, ring: 0.1));

        public static readonly SoundAsset Score = Once("basketball/score", seconds: 0.6, tape => tape
            .Noise(seconds: 0.25, hertz: [2600, 1500], level: 0.5, Envelope.Swell)
            .AtSecond(0.1).Notes(Bleep, beatSeconds: 0.08, "E5 A5:3"));

        public static readonly SoundAsset TimeIsUp = Once("basketball/time-is-up", seconds: 1.3, tape => tape
            .Notes(Bleep, beatSeconds: 0.12, "G5 G5 G5 C6:5"));
    }
}

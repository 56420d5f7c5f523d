namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the harbour.</summary>
    public static class Harbour
    {
        /// <summary>The motor of the rope lift.</summary>
        public static readonly SoundAsset Crane = Once("harbour/crane", seconds: 1.1, tape => tape
            .Tone(seconds: 1.05, hertz: [96, 122, 118, 108], level: 0.5, Envelope.Held, Timbre.Reedy, tremolo: new(Rate: 16, Depth: 0.4))
            .Noise(seconds: 1, hertz: [700, 1100, 900], level: 0.12));

        /// <summary>A ratchet that clicks along while the crank is turned.</summary>
        public static readonly SoundAsset Winch = Loop("harbour/winch", seconds: 1.2, tape => tape
            .Repeat(8, interval: 0.15, turn => tape.Tick(hertz: turn % 2 == 0 ? 1500 : 1250, level: 0.7)));
    }
}

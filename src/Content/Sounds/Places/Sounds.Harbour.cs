namespace Content;

public static partial class Sounds
{
    /// <summary>On the beach and the pier.</summary>
    public static class Harbour
    {
        /// <summary>A second of a strong little motor.</summary>
        public static readonly SoundAsset Crane = Once("harbour/crane", 1.1, t => t
            .Tone(1.05, [96, 122, 118, 108], 0.5, Envelope.Held, Timbre.Reedy, tremolo: new(16, 0.4)).Noise(1, [700, 1100, 900], 0.12));

        /// <summary>A ratchet that clicks along while the crank is turned.</summary>
        public static readonly SoundAsset Winch = Loop("harbour/winch", 1.2, t => t
            .Repeat(8, 0.15, turn => t.Tick(turn % 2 == 0 ? 1500 : 1250, 0.7)));
    }
}

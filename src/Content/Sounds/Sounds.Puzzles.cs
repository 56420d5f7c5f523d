using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Whatever wants to be found out.</summary>
    public static class Puzzle
    {
        /// <summary>The keys of the code lock, from low to high.</summary>
        public static readonly SoundAsset[] Keys =
        [
            .. (new string[] { "C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6", "G6", "A6" })
                .Select(note => Once($"puzzle/key-{note.ToLowerInvariant()}", 0.9, t => t.Notes(Glockenspiel, 0.3, note), Loudness.Soft)),
        ];

        public static readonly SoundAsset Wrong = Once("puzzle/wrong", 0.6, t => t
            .Notes(Bleep, 0.14, "E4 C4:2"), Loudness.Soft);

        public static readonly SoundAsset Solved = Once("puzzle/solved", 2.2, t => t
            .Notes(Glockenspiel, 0.11, "C5 E5 G5 C6 - G5 C6:4").Echo(0.25));

        /// <summary>Hammering, sawing and sticking, all at once, for three seconds.</summary>
        public static readonly SoundAsset Handiwork = Once("puzzle/handiwork", 3.8, t => t
            .Repeat(4, 0.3, turn => t.Knock(300 + 40 * turn).Tick(900, 0.4)).At(1.2).Repeat(4, 0.2, _ => t.Whoosh(0.18, 1800, 0.5))
            .At(2.1).Repeat(3, 0.16, turn => t.Bubble(380 + 90 * turn)).At(2.7).Notes(Glockenspiel, 0.08, "G5 C6 E6:3"));

        public static readonly SoundAsset Wheel = Once("puzzle/wheel", 0.25, t => t
            .Repeat(3, 0.05, turn => t.Tick(620 + 120 * turn, 0.8)).At(0.15).Knock(480, 0.5), Loudness.Soft);
    }
}

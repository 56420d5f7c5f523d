using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Locks and other puzzles. <see cref="Song"/> tells how notes are written.</summary>
    public static class Puzzle
    {
        private static readonly string[] _keyNotes = ["C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6", "G6", "A6"];

        /// <summary>The keys of the code lock, from low to high.</summary>
        public static readonly SoundAsset[] Keys =
        [
            .. _keyNotes.Select(note => Once($"puzzle/key-{note.ToLowerInvariant()}", seconds: 0.9, tape => tape
                .Notes(Glockenspiel, beatSeconds: 0.3, note), Loudness.Soft)),
        ];

        public static readonly SoundAsset Wrong = Once("puzzle/wrong", seconds: 0.6, tape => tape
            .Notes(Bleep, beatSeconds: 0.14, "E4 C4:2"), Loudness.Soft);

        public static readonly SoundAsset Solved = Once("puzzle/solved", seconds: 2.2, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.11, "C5 E5 G5 C6 - G5 C6:4")
            .Echo(share: 0.25));

        /// <summary>Somebody repairs a toy: hammering, sawing, gluing, and a little tune at the end.</summary>
        public static readonly SoundAsset Handiwork = Once("puzzle/handiwork", seconds: 3.8, tape => tape
            .Repeat(4, interval: 0.3, turn => tape.Knock(hertz: 300 + 40 * turn).Tick(hertz: 900, level: 0.4))
            .AtSecond(1.2).Repeat(4, interval: 0.2, _ => tape.Whoosh(seconds: 0.18, hertz: 1800, level: 0.5))
            .AtSecond(2.1).Repeat(3, interval: 0.16, turn => tape.Bubble(hertz: 380 + 90 * turn))
            .AtSecond(2.7).Notes(Glockenspiel, beatSeconds: 0.08, "G5 C6 E6:3"));

        /// <summary>The wheel of a digit lock turns to the next digit.</summary>
        public static readonly SoundAsset DigitWheel = Once("puzzle/wheel", seconds: 0.25, tape => tape
            .Repeat(3, interval: 0.05, turn => tape.Tick(hertz: 620 + 120 * turn, level: 0.8))
            .AtSecond(0.15).Knock(hertz: 480, level: 0.5), Loudness.Soft);
    }
}

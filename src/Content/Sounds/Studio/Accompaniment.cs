namespace Content;

/// <summary>Chords and bass lines, written as a row of chord names and a figure that is played on each.</summary>
internal static class Accompaniment
{
    // Root and fifth for the bass, then three notes that lie close to those of the other chords.
    private static readonly Dictionary<string, string[]> _voicings = new()
    {
        ["C"] = ["C3", "G2", "G3", "C4", "E4"],
        ["Dm"] = ["D3", "A2", "A3", "D4", "F4"],
        ["D"] = ["D3", "A2", "A3", "D4", "F#4"],
        ["Em"] = ["E2", "B2", "G3", "B3", "E4"],
        ["E"] = ["E2", "B2", "G#3", "B3", "E4"],
        ["F"] = ["F2", "C3", "A3", "C4", "F4"],
        ["G"] = ["G2", "D3", "G3", "B3", "D4"],
        ["Gm"] = ["G2", "D3", "G3", "Bb3", "D4"],
        ["A"] = ["A2", "E3", "A3", "C#4", "E4"],
        ["Am"] = ["A2", "E3", "A3", "C4", "E4"],
        ["Bb"] = ["Bb2", "F2", "Bb3", "D4", "F4"],
    };

    /// <summary>
    /// In the figure, written like notes, "root" and "fifth" are bass notes, "low", "mid" and "top" those of the chord,
    /// and "all" is the whole chord.
    /// </summary>
    public static Tape Chords(this Tape tape, Instrument instrument, double beat, string chords, string figure, double level)
    {
        var bars = chords.Split(' ').Select(name => _voicings[name]).Select(notes => figure
            .Replace("all", "low+mid+top")
            .Replace("root", notes[0]).Replace("fifth", notes[1])
            .Replace("low", notes[2]).Replace("mid", notes[3]).Replace("top", notes[4]));
        return tape.Notes(instrument, beat, string.Join(" | ", bars), level);
    }
}

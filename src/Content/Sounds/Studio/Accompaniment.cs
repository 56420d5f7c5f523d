namespace Content;

/// <summary>Writes chords and bass lines: a row of chord names, and a figure that is played on each of them.</summary>
internal static class Accompaniment
{
    private static readonly Dictionary<string, Voicing> _chords = new()
    {
        ["C"] = new("C3", "G2", "G3", "C4", "E4"),
        ["Dm"] = new("D3", "A2", "A3", "D4", "F4"),
        ["D"] = new("D3", "A2", "A3", "D4", "F#4"),
        ["Em"] = new("E2", "B2", "G3", "B3", "E4"),
        ["E"] = new("E2", "B2", "G#3", "B3", "E4"),
        ["F"] = new("F2", "C3", "A3", "C4", "F4"),
        ["G"] = new("G2", "D3", "G3", "B3", "D4"),
        ["Gm"] = new("G2", "D3", "G3", "Bb3", "D4"),
        ["A"] = new("A2", "E3", "A3", "C#4", "E4"),
        ["Am"] = new("A2", "E3", "A3", "C4", "E4"),
        ["Bb"] = new("Bb2", "F2", "Bb3", "D4", "F4"),
    };

    /// <summary>Plays a figure once on each chord.</summary>
    /// <param name="chords">Names of chords, such as "C Am F G".</param>
    /// <param name="figure">
    /// Written like the notes of <see cref="Tape.Notes"/>, but with these names: "root" and "fifth" are bass notes, "low", "mid" and "top"
    /// the notes of the chord, and "all" is the whole chord. So "root all fifth all" is a march.
    /// </param>
    public static Tape Chords(this Tape tape, Instrument instrument, double beatSeconds, string chords, string figure, double level)
    {
        IEnumerable<string> bars = chords.Split(' ').Select(name => _chords[name].Write(figure));
        return tape.Notes(instrument, beatSeconds, string.Join(" | ", bars), level);
    }

    /// <summary>The notes of a chord. <paramref name="Low"/> to <paramref name="Top"/> lie close to those of the other chords.</summary>
    private sealed record Voicing(string Root, string Fifth, string Low, string Mid, string Top)
    {
        public string Write(string figure) => figure
            .Replace("all", "low+mid+top")
            .Replace("root", Root).Replace("fifth", Fifth)
            .Replace("low", Low).Replace("mid", Mid).Replace("top", Top);
    }
}

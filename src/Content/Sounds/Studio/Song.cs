using static Content.Instruments;

namespace Content;

/// <summary>A song that repeats until it is stopped. It has a row of chords, one for each bar, and parts that are played to them.</summary>
/// <remarks>
/// Tunes are written as notes: <c>"C4 E4:2 -:.5 | G4"</c>. A colon is followed by a note's length in beats, which is otherwise 1. A dash is
/// a rest, a plus joins notes to a chord, and bar lines only help the reader (<see cref="Tape.Notes"/>). Backings are written in the same
/// way, with names such as <c>root</c> and <c>all</c> for the notes of each bar's chord (<see cref="Accompaniment"/>).
/// </remarks>
/// <param name="Chords">One for each bar, such as "C Am F G": see <see cref="Accompaniment"/>.</param>
internal sealed record Song(double BeatSeconds, int BeatsInBar, string Chords)
{
    private Action<Tape>[] Parts { get; init; } = [];

    public double Seconds => BeatSeconds * BeatsInBar * Chords.Split(' ').Length;

    /// <summary>Adds a part with notes of its own, written as in <see cref="Tape.Notes"/>.</summary>
    public Song Tune(Instrument instrument, string notes, double level = 1) =>
        WithPart(tape => tape.Notes(instrument, BeatSeconds, notes, level));

    /// <summary>Adds a part that plays the same figure in every bar, with the notes of its chord.</summary>
    /// <param name="figure">See <see cref="Accompaniment.Chords"/>.</param>
    public Song Backing(Instrument instrument, string figure, double level) =>
        WithPart(tape => tape.Chords(instrument, BeatSeconds, Chords, figure, level));

    public Song BassLine(string figure) => Backing(Bass, figure, level: 0.5);

    /// <summary>Returns a longer song, which goes on with other chords and parts.</summary>
    /// <param name="chords">The chords of the new bars.</param>
    /// <param name="addParts">Adds the parts that are played to these chords.</param>
    public Song Then(string chords, Func<Song, Song> addParts)
    {
        double end = Seconds;
        Song next = addParts(new Song(BeatSeconds, BeatsInBar, chords));
        return this with { Chords = $"{Chords} {next.Chords}", Parts = [.. Parts, .. next.Parts.Select(Delay)] };

        Action<Tape> Delay(Action<Tape> part) => tape =>
        {
            part(tape.AtSecond(end));
            tape.AtSecond(0);
        };
    }

    public void Record(Tape tape)
    {
        foreach (Action<Tape> part in Parts) part(tape);
        tape.Echo(share: 0.25);
    }

    private Song WithPart(Action<Tape> part) => this with { Parts = [.. Parts, part] };
}

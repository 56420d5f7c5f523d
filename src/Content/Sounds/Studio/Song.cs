using static Content.Instruments;

namespace Content;

/// <summary>A piece that goes round and round: a row of chords, one a bar, and the parts that are played over it.</summary>
internal sealed record Song(double BeatSeconds, int BeatsInBar, string Chords)
{
    private Action<Tape>[] Parts { get; init; } = [];

    public double Seconds => BeatSeconds * BeatsInBar * Chords.Split(' ').Length;

    public Song Tune(Instrument instrument, string notes, double level = 1) => With(t => t.Notes(instrument, BeatSeconds, notes, level));

    /// <summary>A figure played on every bar's chord; see <see cref="Accompaniment.Chords"/>.</summary>
    public Song Backing(Instrument instrument, string figure, double level) =>
        With(t => t.Chords(instrument, BeatSeconds, Chords, figure, level));

    public Song BassLine(string figure) => Backing(Bass, figure, 0.5);

    /// <summary>Once it has ended, another part begins, with the same beat.</summary>
    public Song Then(Song next)
    {
        double end = Seconds;
        return this with { Chords = $"{Chords} {next.Chords}", Parts = [.. Parts, .. next.Parts.Select(Later)] };

        Action<Tape> Later(Action<Tape> part) => t =>
        {
            part(t.At(end));
            t.At(0);
        };
    }

    public void Record(Tape tape)
    {
        foreach (var part in Parts) part(tape);
        tape.Echo(0.25);
    }

    private Song With(Action<Tape> part) => this with { Parts = [.. Parts, part] };
}

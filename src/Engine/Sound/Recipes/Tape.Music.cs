using System.Globalization;

namespace Engine;

/// <summary>Records one note at the tape's cursor.</summary>
/// <param name="level">How loud the note is, compared with other layers of the sound.</param>
public delegate void Instrument(Tape tape, double hertz, double seconds, double level);

// Music that is written as text.
public sealed partial class Tape
{
    private const double STRUM_SECONDS = 0.009; // between the notes of a chord

    /// <summary>Plays written music, such as <c>"C4 E4:2 - F#4:.5 | C3+E3+Bb3:4"</c>.</summary>
    /// <param name="beatSeconds">The seconds that one beat lasts.</param>
    /// <param name="notes">
    /// Notes with their octave, separated by spaces. A note lasts one beat, or as many as a colon says. A dash is a rest, and a plus joins
    /// notes to a chord. Bar lines only help the reader.
    /// </param>
    public Tape Notes(Instrument instrument, double beatSeconds, string notes, double level = 1)
    {
        double time = 0;
        foreach (string word in notes.Split([' ', '|', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = word.Split(':');
            double seconds = beatSeconds * (parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1);
            if (parts[0] != "-") PlayChord(instrument, time, parts[0].Split('+'), seconds, level);
            time += seconds;
        }
        return this;
    }

    /// <summary>Returns the pitch of a note such as "A4" (440), "F#3" or "Bb5".</summary>
    public static double PitchOf(string note)
    {
        if (note is not [>= 'A' and <= 'G', .. "" or "#" or "b", >= '0' and <= '8'])
            throw new FormatException($"'{note}' is no note. Write a letter, perhaps # or b, and an octave: F#4.");

        int accidental = note[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        int semitonesAboveC = "C D EF G A B".IndexOf(note[0]) + accidental; // the blanks are the black keys of a piano
        int semitonesAboveA = semitonesAboveC - 9;
        int octavesAboveFourth = note[^1] - '4';
        return 440 * Math.Pow(2, octavesAboveFourth + semitonesAboveA / 12.0);
    }

    /// <summary>Plays notes one shortly after another, as a hand strums them.</summary>
    private void PlayChord(Instrument instrument, double start, string[] chord, double seconds, double level)
    {
        for (int i = 0; i < chord.Length; i++)
        {
            string note = chord[i];
            RecordLater(start + i * STRUM_SECONDS, () => instrument(this, PitchOf(note), seconds, level * Random(0.85, 1)));
        }
    }
}

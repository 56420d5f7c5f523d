using System.Globalization;

namespace Engine;

/// <summary>Records one note at the tape's cursor.</summary>
public delegate void Instrument(Tape tape, double pitch, double seconds, double level);

public sealed partial class Tape
{
    private const double STRUM = 0.009; // seconds between the notes of a chord

    /// <summary>
    /// Plays written music, such as <c>"C4 E4:2 - F#4:.5 | C3+E3+Bb3:4"</c>: a note lasts one beat unless a colon says
    /// otherwise, a dash rests, a plus joins a chord, and bar lines are for the eye.
    /// </summary>
    public Tape Notes(Instrument instrument, double beat, string notes, double level = 1)
    {
        var time = 0.0;
        foreach (var word in notes.Split([' ', '|', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = word.Split(':');
            var seconds = beat * (parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1);
            string[] chord = parts[0] == "-" ? [] : parts[0].Split('+');
            foreach (var (place, note) in chord.Index())
                Nested(time + place * STRUM, () => instrument(this, PitchOf(note), seconds, level * Random(0.85, 1)));
            time += seconds;
        }
        return this;
    }

    /// <summary>The pitch of a note such as "A4" (440), "F#3" or "Bb5".</summary>
    public static double PitchOf(string note)
    {
        if (note is not [>= 'A' and <= 'G', .. "" or "#" or "b", >= '0' and <= '8'])
            throw new FormatException($"'{note}' is no note. Write a letter, perhaps # or b, and an octave: F#4.");

        var semitone = "C D EF G A B".IndexOf(note[0]) + note[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        return 440 * Math.Pow(2, note[^1] - '4' + (semitone - 9) / 12.0);
    }
}

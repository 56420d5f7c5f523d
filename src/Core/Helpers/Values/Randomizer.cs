using System.Globalization;

namespace Framework.Utility;

/// <summary>
/// Draws whole numbers from a range by chance, each of them once. When all have been drawn, it has to be reset. Both ends belong to the
/// range.
/// </summary>
[NotSaved]
public class Randomizer(int min, int max)
{
    private const int NONE_YET = -999999;
    private const string ALL_DRAWN = "You have generated all numbers between min and max, call reset if you want to begin again.";

    private readonly List<int> _drawn = []; // since the last reset

    public Randomizer(NumberRange range) : this(range.Minimum, range.Maximum) { }

    /// <summary>One end of the range. It may also be the larger one.</summary>
    public int Minimum => min;

    /// <summary>The other end of the range.</summary>
    public int Maximum => max;

    /// <summary>How many numbers haven't been drawn since the last reset.</summary>
    public int NumbersLeft => Math.Abs(Maximum - Minimum) + 1 - _drawn.Count;

    /// <summary>The number that was returned last, or -999999 if there is none yet.</summary>
    public int LastNumber { get; private set; } = NONE_YET;

    /// <summary>
    /// Writes a number with a fixed count of decimals, and leaves out the point. For 1.25 and 3 decimals, this returns 1250. It has nothing
    /// to do with chance.
    /// </summary>
    public static int NormalizeFloat(float number, int decimals)
    {
        string[] parts = ((decimal)number).ToString(CultureInfo.InvariantCulture).Split('.');
        string fraction = parts.Length > 1 ? parts[1] : "0";
        string digits = fraction.PadRight(decimals, '0')[..decimals];
        return int.Parse(parts[0] + digits, CultureInfo.InvariantCulture);
    }

    /// <summary>Draws a number that has not been drawn since the last reset. Without any left, this throws an exception.</summary>
    public int GetRandom() => DrawNew($"{ALL_DRAWN}({Minimum},{Maximum})");

    /// <summary>Draws a number.</summary>
    /// <param name="mayRepeat">
    /// If true, this returns any number of the range, and doesn't count it as drawn. If false, this works like <see cref="GetRandom()"/>.
    /// </param>
    public int GetRandom(bool mayRepeat)
    {
        if (!mayRepeat) return DrawNew(ALL_DRAWN);
        LastNumber = DrawAny();
        return LastNumber;
    }

    /// <summary>
    /// Returns any number of the range but the one that was returned last, and doesn't count it as drawn. If the range has only one number,
    /// this returns that one.
    /// </summary>
    public int GetSemi()
    {
        bool hasOthers = Minimum != Maximum;
        int number = DrawAny();
        while (number == LastNumber && hasOthers) number = DrawAny();
        LastNumber = number;
        return number;
    }

    /// <summary>Lets all numbers be drawn again.</summary>
    public void Reset() => _drawn.Clear();

    private int DrawNew(string messageIfNoneIsLeft)
    {
        if (NumbersLeft < 1) throw new InvalidOperationException(messageIfNoneIsLeft);
        int number = DrawAny();
        while (_drawn.Contains(number)) number = DrawAny();
        _drawn.Add(number);
        LastNumber = number;
        return number;
    }

    /// <summary>
    /// Returns any number of the range. Because of the rounding, the two ends come half as often as the numbers between them.
    /// </summary>
    private int DrawAny() => (int)MathF.Round(Chance.Range((float)Minimum, Maximum));
}

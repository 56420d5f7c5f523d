using System.Globalization;

namespace Framework.Utility;

/// <summary>
/// Draws random whole numbers from a range, each of them once, like lots from a hat. <see cref="Reset"/> puts all numbers back.
/// </summary>
/// <param name="min">One end of the range. It belongs to the range, and may also be the larger end.</param>
/// <param name="max">The other end, which belongs to the range too.</param>
[NotSaved]
public class Randomizer(int min, int max)
{
    private const int NONE_YET = -999999;
    private const string NONE_LEFT = "You have generated all numbers between min and max, call reset if you want to begin again.";

    private readonly List<int> _drawn = []; // since the last reset

    public Randomizer(NumberRange range) : this(range.Minimum, range.Maximum) { }

    public int Minimum => min;

    public int Maximum => max;

    /// <summary>How many numbers haven't been drawn since the last reset.</summary>
    public int NumbersLeft => Math.Abs(Maximum - Minimum) + 1 - _drawn.Count;

    /// <summary>The number that was returned last, or -999999 if there is none yet.</summary>
    public int LastNumber { get; private set; } = NONE_YET;

    /// <summary>Draws a number that has not been drawn since the last reset.</summary>
    /// <exception cref="InvalidOperationException">All numbers have been drawn.</exception>
    public int GetRandom() => DrawNew($"{NONE_LEFT}({Minimum},{Maximum})");

    /// <inheritdoc cref="GetRandom()"/>
    /// <param name="mayRepeat">Returns any number of the range instead, and doesn't count it as drawn.</param>
    public int GetRandom(bool mayRepeat)
    {
        if (!mayRepeat) return DrawNew(NONE_LEFT);
        LastNumber = PickAny();
        return LastNumber;
    }

    /// <summary>
    /// Returns any number of the range except <see cref="LastNumber"/>, and doesn't count it as drawn. A range of one number always gives
    /// that number.
    /// </summary>
    public int GetSemi()
    {
        bool hasOthers = Minimum != Maximum;
        int number = PickAny();
        while (number == LastNumber && hasOthers) number = PickAny();
        LastNumber = number;
        return number;
    }

    /// <summary>Lets all numbers be drawn again.</summary>
    public void Reset() => _drawn.Clear();

    /// <summary>
    /// Writes a number with a fixed count of decimals, and leaves out the point: 1.25 with 3 decimals gives 1250. This draws nothing.
    /// </summary>
    public static int NormalizeFloat(float number, int decimals)
    {
        string[] parts = ((decimal)number).ToString(CultureInfo.InvariantCulture).Split('.');
        string fraction = parts.Length > 1 ? parts[1] : "0";
        string digits = fraction.PadRight(decimals, '0')[..decimals];
        return int.Parse(parts[0] + digits, CultureInfo.InvariantCulture);
    }

    private int DrawNew(string messageIfNoneIsLeft)
    {
        if (NumbersLeft < 1) throw new InvalidOperationException(messageIfNoneIsLeft);
        int number = PickAny();
        while (_drawn.Contains(number)) number = PickAny();
        _drawn.Add(number);
        LastNumber = number;
        return number;
    }

    // Each end comes half as often as a number between them, because fractions are rounded to it from one side only.
    private int PickAny() => (int)MathF.Round(Chance.Range((float)Minimum, Maximum));
}

using System.Globalization;

namespace Framework.Utility;

/// <summary>Draws the whole numbers between two ends, both included, and none twice until it is reset.</summary>
[NotSaved]
public class Randomizer(int _min, int _max)
{
    private const int NONE_YET = -999999;
    private const string ALL_DRAWN = "You have generated all numbers between min and max, call reset if you want to begin again.";

    private readonly List<int> asked = [];

    public Randomizer(NumberRange range) : this(range.Minimum, range.Maximum) { }

    public int Minimum => _min;

    public int Maximum => _max;

    public int NumbersLeft => Math.Abs(Maximum - Minimum) + 1 - asked.Count;

    public int LastNumber { get; private set; } = NONE_YET;

    /// <summary>The digits of the value with exactly that many decimals, as a whole number: 1.25 with 3 gives 1250.</summary>
    public static int NormalizeFloat(float initialValue, int decimals)
    {
        string[] pieces = ((decimal)initialValue).ToString(CultureInfo.InvariantCulture).Split('.');
        string fraction = pieces.ElementAtOrDefault(1) ?? "0";
        return int.Parse(pieces[0] + fraction.PadRight(decimals, '0')[..decimals], CultureInfo.InvariantCulture);
    }

    /// <summary>A number not drawn since the last reset; ask <see cref="NumbersLeft"/> first.</summary>
    public int GetRandom() => DrawNew($"{ALL_DRAWN}({Minimum},{Maximum})");

    /// <param name="dontCheck">Any number will do, and it is not counted as drawn.</param>
    public int GetRandom(bool dontCheck) => dontCheck ? LastNumber = Draw() : DrawNew(ALL_DRAWN);

    /// <summary>Any number but the last one, unless there is no other.</summary>
    public int GetSemi()
    {
        int drawn = Draw();
        while (drawn == LastNumber && Minimum != Maximum) drawn = Draw();
        return LastNumber = drawn;
    }

    public void Reset() => asked.Clear();

    private int DrawNew(string ifNoneIsLeft)
    {
        if (NumbersLeft < 1) throw new InvalidOperationException(ifNoneIsLeft);
        int drawn = Draw();
        while (asked.Contains(drawn)) drawn = Draw();
        asked.Add(drawn);
        return LastNumber = drawn;
    }

    // Rounding makes each end half as likely as an inner number.
    private int Draw() => (int)MathF.Round(Chance.Range((float)Minimum, Maximum));
}

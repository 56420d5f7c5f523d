using Block = Framework.Actions.RawConditions.Block;

namespace Framework.Actions;

// Each question writes and checks lines of four or five words, such as "target socket_count > 2". See Question.

/// <summary>A question whose answer is yes or no. If the object lacks the component that is asked about, neither condition holds.</summary>
public sealed record FlagQuestion : Question
{
    private const string NO_VALUE = "x"; // every line needs a value, though this one isn't read

    public Block Yes => Condition("is", $"{NO_VALUE}");

    public Block No => Condition("is_not", $"{NO_VALUE}");

    internal override string[] Comparisons => RawConditions.compareBoolean;
}

/// <summary>A question about a name or another text.</summary>
public sealed record TextQuestion : Question
{
    internal override string[] Comparisons => RawConditions.compareString;

    public Block Is(string text) => Condition("is", $"{text}");

    public Block IsNot(string text) => Condition("is_not", $"{text}");

    /// <summary>Holds if the text contains this part, in upper or lower case.</summary>
    public Block Has(string part) => Condition("has", $"{part}");

    // Saved lines may say "contains" for "has".
    internal override bool CanCompareBy(string comparison) => comparison == "contains" || base.CanCompareBy(comparison);
}

/// <summary>A question about a whole number (int) or a decimal one (float).</summary>
public sealed record NumberQuestion<T> : Question where T : INumber<T>
{
    private static bool IsWhole => typeof(T) == typeof(int);

    internal override string[] Comparisons => IsWhole ? RawConditions.compareInt : RawConditions.compareFloat;

    public Block Is(T number) => Condition("==", $"{number}");

    public Block IsNot(T number) => Condition("!=", $"{number}");

    public Block Below(T number) => Condition("<", $"{number}");

    public Block Above(T number) => Condition(">", $"{number}");

    internal override string? FindFaultInValue(string value)
    {
        if (IsWhole) return FindFaultInWholeNumber(value);
        return RawConditions.ToFloat(value) is null ? $"'{value}' is no number" : null;
    }
}

/// <summary>A question about an enumeration, such as somebody's age. Its lines contain the number of the enumeration's value.</summary>
public sealed record ChoiceQuestion<T> : Question where T : struct, Enum
{
    internal override string[] Comparisons => RawConditions.compareBoolean;

    internal override string Type => "enum";

    public Block Is(T choice) => Condition("is", $"{choice:D}");

    public Block IsNot(T choice) => Condition("is_not", $"{choice:D}");

    internal override string? FindFaultInValue(string value) => FindFaultInWholeNumber(value);
}

/// <summary>A question about a colour. Its lines contain red, green, blue and alpha, from 0 to 1, with commas between them.</summary>
public sealed record ColorQuestion : Question
{
    internal override string[] Comparisons => RawConditions.compareColor;

    /// <summary>Holds if the colours are the same to two decimals.</summary>
    public Block Is(Color color) =>
        Condition("==", $"{color.R.Simplify(2)},{color.G.Simplify(2)},{color.B.Simplify(2)},{color.A.Simplify(2)}");

    // Colours can also be compared by "<" and ">", which must hold for each of the four numbers.
    internal override bool CanCompareBy(string comparison) =>
        base.CanCompareBy(comparison) || RawConditions.compareFloat.Contains(comparison);

    internal override string? FindFaultInValue(string value) =>
        value.Split(',').All(part => RawConditions.ToFloat(part) is not null) ? null : $"'{value}' is no colour";
}

using Block = Framework.Actions.RawConditions.Block;

namespace Framework.Actions;

/// <summary>Where it needs a component that the object lacks, neither answer holds.</summary>
public sealed record FlagQuestion : Question
{
    public Block Yes => Line("is", $"x");

    public Block No => Line("is_not", $"x");

    internal override string[] Comparisons => RawConditions.compareBoolean;
}

/// <summary>About a name or a word that a thing carries.</summary>
public sealed record TextQuestion : Question
{
    internal override string[] Comparisons => RawConditions.compareString;

    public Block Is(string text) => Line("is", $"{text}");

    public Block IsNot(string text) => Line("is_not", $"{text}");

    /// <summary>Contains it, in any case.</summary>
    public Block Has(string part) => Line("has", $"{part}");

    internal override bool Knows(string comparison) => comparison == "contains" || base.Knows(comparison);
}

/// <summary>About a count or an amount.</summary>
public sealed record NumberQuestion<T> : Question where T : INumber<T>
{
    private static bool IsWhole => typeof(T) == typeof(int);

    internal override string[] Comparisons => IsWhole ? RawConditions.compareInt : RawConditions.compareFloat;

    public Block Is(T number) => Line("==", $"{number}");

    public Block IsNot(T number) => Line("!=", $"{number}");

    public Block Below(T number) => Line("<", $"{number}");

    public Block Above(T number) => Line(">", $"{number}");

    internal override string? FindFaultInValue(string value) =>
        IsWhole ? FindFaultInWholeNumber(value) : RawConditions.ToFloat(value) is null ? $"'{value}' is no number" : null;
}

/// <summary>About one of a few kinds; its lines hold the kind's number.</summary>
public sealed record ChoiceQuestion<T> : Question where T : struct, Enum
{
    internal override string[] Comparisons => RawConditions.compareBoolean;

    internal override string Type => "enum";

    public Block Is(T choice) => Line("is", $"{choice:D}");

    public Block IsNot(T choice) => Line("is_not", $"{choice:D}");

    internal override string? FindFaultInValue(string value) => FindFaultInWholeNumber(value);
}

/// <summary>About a colour; its lines hold the four channels.</summary>
public sealed record ColorQuestion : Question
{
    internal override string[] Comparisons => RawConditions.compareColor;

    /// <summary>The same to two decimals.</summary>
    public Block Is(Color color) =>
        Line("==", $"{color.R.Simplify(2)},{color.G.Simplify(2)},{color.B.Simplify(2)},{color.A.Simplify(2)}");

    internal override bool Knows(string comparison) => base.Knows(comparison) || RawConditions.compareFloat.Contains(comparison);

    internal override string? FindFaultInValue(string value) =>
        value.Split(',').All(part => RawConditions.ToFloat(part) is not null) ? null : $"'{value}' is no colour";
}

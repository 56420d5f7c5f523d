namespace Framework.Actions;

/// <summary>Reads something of an object and compares it as a line says.</summary>
/// <param name="result">The object's transform; replaced by that of what was found.</param>
internal delegate bool ConditionTest(GameObject subject, ConditionLine line, ref Transform result);

/// <summary>One property that a condition can ask about. Its kinds write the lines that make sense for their values.</summary>
public abstract record Question
{
    /// <summary>Its word in a line.</summary>
    public string Name { get; internal init; } = "";

    internal ConditionTest Test { get; init; } = null!;

    /// <summary>For a property that reads a member by name.</summary>
    internal MemberReader? Member { get; init; }

    /// <summary>Whom a line is about: its first word, "target" or "source".</summary>
    internal string Who { get; init; } = "target";

    /// <summary>The last word of some lines: which member, or which value of a data holder.</summary>
    internal string Extra { get; init; } = "";

    internal abstract string[] Comparisons { get; }

    internal virtual string Type => Member is null ? "" : "reflection";

    internal virtual bool Knows(string comparison) => comparison == "print" || Comparisons.Contains(comparison);

    internal virtual string? FindFaultInValue(string value) => null;

    private protected static string? FindFaultInWholeNumber(string value) =>
        RawConditions.ToInt(value) is null ? $"'{value}' is no whole number" : null;

    private protected RawConditions.Block Line(string comparison, FormattableString value)
    {
        string word = FormattableString.Invariant(value);
        if (word.Contains(' ')) throw new ArgumentException($"A condition's value is one word, and '{word}' is not. Try Has.");
        return new RawConditions.Block($"{Who} {Name} {comparison} {word}{(Extra == "" ? "" : " ")}{Extra}");
    }
}

/// <summary>Turns any question to another object or another value.</summary>
public static class QuestionExtensions
{
    extension<T>(T question) where T : Question
    {
        /// <summary>The same question about the source, which as a rule is the thing that asks, and not the target.</summary>
        public T OfSource => question with { Who = "source" };

        /// <summary>The same question about another value of a data holder than its first.</summary>
        public T At(int index) => question with { Extra = $"{index}" };
    }
}

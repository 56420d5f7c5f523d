namespace Framework.Actions;

/// <summary>Reads a property of an object, and compares it as a line of a condition says.</summary>
/// <param name="result">The object's transform. The test replaces it by that of the component from which it has read the property.</param>
internal delegate bool ConditionTest(GameObject subject, ConditionLine line, ref Transform result);

/// <summary>
/// A property that conditions can ask about, such as the name of an object. <see cref="When"/> lists them all. Each subclass is for one
/// type of value, and has methods that write the conditions which make sense for it.
/// </summary>
/// <remarks>
/// A condition is a line of four or five words, such as <c>target socket_count > 2</c> or <c>source dataholder_int == 3 1</c>: who,
/// property, comparison, value, and for some properties an extra word.
/// </remarks>
public abstract record Question
{
    /// <summary>The word for this property in a line, such as <c>socket_count</c>.</summary>
    public string Name { get; internal init; } = "";

    internal ConditionTest Test { get; init; } = null!;

    /// <summary>Reads any member of a component, which the extra word names. Null for all other properties.</summary>
    internal MemberReader? Member { get; init; }

    /// <summary>The first word of the lines: "target" or "source", the object that they are about.</summary>
    internal string Who { get; init; } = "target";

    /// <summary>The extra word of the lines, if they need one: the name of a member, or the index of a value in a data holder.</summary>
    internal string Extra { get; init; } = "";

    /// <summary>The comparisons for this type of value.</summary>
    internal abstract string[] Comparisons { get; }

    /// <inheritdoc cref="RawConditions.ConditionType"/>
    internal virtual string Type => Member is null ? "" : "reflection";

    internal virtual bool CanCompareBy(string comparison) => comparison == "print" || Comparisons.Contains(comparison);

    /// <returns>Why a line can't have this word as its value, or null if it can.</returns>
    internal virtual string? FindFaultInValue(string value) => null;

    private protected static string? FindFaultInWholeNumber(string value) =>
        RawConditions.ToInt(value) is null ? $"'{value}' is no whole number" : null;

    /// <summary>Writes a condition about this property.</summary>
    /// <param name="value">One word. Numbers in it are written in the same way in every language.</param>
    private protected RawConditions.Block Condition(string comparison, FormattableString value)
    {
        string word = FormattableString.Invariant(value);
        if (word.Contains(' ')) throw new ArgumentException($"A condition's value is one word, and '{word}' is not. Try Has.");
        string line = $"{Who} {Name} {comparison} {word}";
        if (Extra != "") line += $" {Extra}";
        return new RawConditions.Block(line);
    }
}

/// <summary>Makes a question about another object or another value.</summary>
public static class QuestionExtensions
{
    extension<T>(T question) where T : Question
    {
        /// <summary>
        /// The same question about the source of the conditions, instead of their target. The source is mostly the object that asks.
        /// </summary>
        public T OfSource => question with { Who = "source" };

        /// <summary>The same question about another value of a data holder. Without this, it is about the first one.</summary>
        public T At(int index) => question with { Extra = $"{index}" };
    }
}

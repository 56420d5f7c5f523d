namespace Framework.Core;

/// <summary>Replaces placeholders in a text, such as {SENDER}, with their values.</summary>
public interface IVarReplacer
{
    /// <summary>The placeholders, with their braces, and their values.</summary>
    IReadOnlyList<(string Pattern, string? Value)> ReplacementList { get; }

    /// <returns>The text with values instead of placeholders. Unknown placeholders stay as they are.</returns>
    string Replace(string input);

    /// <summary>Adds a placeholder, or gives it a new value if it exists already.</summary>
    /// <param name="key">The placeholder without its braces.</param>
    void AddEntry(string key, string? value);
}

namespace Framework.Core;

/// <summary>Fills in a template.</summary>
public interface IVarReplacer
{
    IReadOnlyList<(string Pattern, string? Value)> ReplacementList { get; }

    /// <summary>A text without any of the placeholders comes back as it is.</summary>
    string Replace(string input);

    /// <summary>From now on the key in braces stands for the value. A key that is there already gets the new value.</summary>
    void AddEntry(string key, string? value);
}

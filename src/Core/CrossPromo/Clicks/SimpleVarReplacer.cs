namespace Framework.Core;

/// <summary>Replaces placeholders one after another, in the order in which they were added.</summary>
/// <remarks>So the value of a placeholder may itself contain placeholders that were added later.</remarks>
public class SimpleVarReplacer : IVarReplacer
{
    private readonly List<(string Pattern, string? Value)> _replacementList = [];

    public SimpleVarReplacer() { }

    public SimpleVarReplacer(IVarReplacer copyFrom)
    {
        ArgumentNullException.ThrowIfNull(copyFrom);
        _replacementList.AddRange(copyFrom.ReplacementList);
    }

    public IReadOnlyList<(string Pattern, string? Value)> ReplacementList => _replacementList;

    public void AddEntry(string key, string? value)
    {
        string pattern = $"{{{key}}}"; // the key in braces
        int index = _replacementList.FindIndex(entry => entry.Pattern == pattern);
        if (index < 0) _replacementList.Add((pattern, value));
        else _replacementList[index] = (pattern, value);
    }

    public string Replace(string input)
    {
        string text = input;
        foreach ((string pattern, string? value) in _replacementList) text = text.Replace(pattern, value, StringComparison.Ordinal);
        return text;
    }
}

namespace Framework.Core;

/// <summary>Puts the values in one after the other, so one may bring along the placeholder of a later one.</summary>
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
        string pattern = $"{{{key}}}";
        int present = _replacementList.FindIndex(entry => entry.Pattern == pattern);
        if (present < 0) _replacementList.Add((pattern, value));
        else _replacementList[present] = (pattern, value);
    }

    public string Replace(string input) => _replacementList.Aggregate(
        input, (text, entry) => text.Replace(entry.Pattern, entry.Value, StringComparison.Ordinal));
}

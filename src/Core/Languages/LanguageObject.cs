using System.Diagnostics.CodeAnalysis;

namespace LanguageLocalization;

/// <summary>All texts of one language, as they are in its file.</summary>
public class LanguageObject : ISaveCallbacks
{
    public string languageName = "";
    public Entries?[]? entries;

    private Dictionary<string, string?>? _keyToTranslation;

    /// <summary>Finds a text. An empty text counts as missing.</summary>
    /// <returns>Whether the language has the text.</returns>
    public bool GetTranslation(string key, [NotNullWhen(true)] out string? result)
    {
        InitDictionary();
        string? found = _keyToTranslation.GetValueOrDefault(key);
        result = string.IsNullOrEmpty(found) ? null : found;
        return result is not null;
    }

    /// <summary>Prepares the texts for being found. If two have the same key, the later one counts.</summary>
    [MemberNotNull(nameof(_keyToTranslation))]
    public void InitDictionary()
    {
        if (_keyToTranslation is not null) return;
        _keyToTranslation = [];
        foreach (Entries? entry in entries ?? [])
        {
            if (entry?.key is { } key) _keyToTranslation[key] = entry.value;
        }
    }

    public void BeforeSave() => _keyToTranslation = null;

    public void AfterLoad() => InitDictionary();

    /// <summary>One text, and the key by which the game asks for it.</summary>
    public class Entries
    {
        public string? key;
        public string? value;
    }
}

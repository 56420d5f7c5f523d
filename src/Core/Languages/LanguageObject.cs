using System.Diagnostics.CodeAnalysis;

namespace LanguageLocalization;

/// <summary>One language's file. Of two entries with one key the later counts, and an empty text is none.</summary>
public class LanguageObject : ISaveCallbacks
{
    public string languageName = "";
    public Entries?[]? entries;

    private Dictionary<string, string?>? _keyToTranslation;

    public bool GetTranslation(string key, [NotNullWhen(true)] out string? result)
    {
        InitDictionary();
        result = _keyToTranslation.GetValueOrDefault(key) is { Length: > 0 } found ? found : null;
        return result is not null;
    }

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

    public class Entries
    {
        public string? key;
        public string? value;
    }
}

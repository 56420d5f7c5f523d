using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>A JSON document of the web host with texts in one language.</summary>
public class TranslationData
{
    public List<TranslationEntry> Entries = [];

    public void Add(TranslationData other) => Entries.AddRange(other.Entries);

    public bool TryGetTranslation(string key, [NotNullWhen(true)] out string? translation)
    {
        TranslationEntry? found = Entries.Find(entry => entry.Key == key);
        translation = found?.Translation;
        return translation is not null;
    }
}

public class TranslationEntry
{
    public string? Key; // such as "section_new", the same in all languages
    public string? Translation;
}

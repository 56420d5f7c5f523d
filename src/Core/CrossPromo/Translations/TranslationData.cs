using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>A document of the host with texts for one language.</summary>
public class TranslationData
{
    public List<TranslationEntry> Entries = [];

    public void Add(TranslationData other) => Entries.AddRange(other.Entries);

    public bool TryGetTranslation(string key, [NotNullWhen(true)] out string? translation) =>
        (translation = Entries?.Find(entry => entry.Key == key)?.Translation) is not null;
}

public class TranslationEntry
{
    public string? Key;
    public string? Translation;
}

using System.Diagnostics.CodeAnalysis;

namespace LanguageLocalization;

/// <summary>Reads the files with the texts of the languages. Each file is read when a text from it is first needed.</summary>
public static class LocalizationImporter
{
    private static Dictionary<Language, LanguageObject?>? _languageObjects;

    /// <summary>The languages whose files were opened so far. A file that couldn't be read is null.</summary>
    public static IReadOnlyDictionary<Language, LanguageObject?> LanguageObjects => OpenedFiles;

    private static Dictionary<Language, LanguageObject?> OpenedFiles
    {
        get
        {
            if (_languageObjects is not null) return _languageObjects;
            if (!Localization.HasInstance) Debug.LogError("Could not find a Localization Settings file in Resources.");
            _languageObjects = [];
            return _languageObjects;
        }
    }

    /// <summary>Reads the file of a language, unless that was done already.</summary>
    public static void CheckImportLanguage(Language language)
    {
        if (OpenedFiles.ContainsKey(language) || !Localization.HasInstance) return;
        LocalizationAsset? file = Localization.Instance!.InputFiles.Find(file => file.Language == language);
        if (file is not null) OpenedFiles[language] = Read(file);
    }

    public static void CheckImportAllLanguage()
    {
        foreach (Language language in Enum.GetValues<Language>()) CheckImportLanguage(language);
    }

    /// <summary>Finds a text as it is in the file of a language. Arabic and Hebrew can't be drawn like that yet.</summary>
    /// <returns>Whether the language has the text.</returns>
    public static bool TryGetTranslation(string? key, Language language, [NotNullWhen(true)] out string? localized)
    {
        if (key is null)
        {
            localized = "NULL_KEY";
            return false;
        }
        localized = null;
        CheckImportLanguage(language);
        return OpenedFiles.GetValueOrDefault(language)?.GetTranslation(key, out localized) ?? false;
    }

    /// <summary>Forgets all texts. Each file is read again when a text from it is needed.</summary>
    public static void Refresh()
    {
        Debug.LogInfo("Refreshing localization...");
        OpenedFiles.Clear();
    }

    /// <returns>Null if the file can't be read. The log says why.</returns>
    private static LanguageObject? Read(LocalizationAsset file)
    {
        if (file.TextAssetPath is not { IsAssigned: true } path)
        {
            Debug.LogError($"Language asset for {file.Language} not assigned!");
            return null;
        }
        if (path.LoadFromResources<TextAsset>() is not { } asset)
        {
            Debug.LogError($"Could not load text asset at path {path.Path}");
            return null;
        }
        try
        {
            return Json.Read<LanguageObject>(asset.Text);
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or IOException)
        {
            Debug.LogError($"Could not read the language file at path {path.Path}: {error.Message}");
            return null;
        }
    }

    [WhenGameEnds]
    private static void Reset() => _languageObjects = null;
}

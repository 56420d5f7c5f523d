using System.Diagnostics.CodeAnalysis;

namespace LanguageLocalization;

/// <summary>Reads each language's file once, when it is first needed.</summary>
public static class LocalizationImporter
{
    private static Dictionary<Language, LanguageObject?>? _languageObjects;

    /// <summary>The languages that were tried; none stands for one that could not be read.</summary>
    public static IReadOnlyDictionary<Language, LanguageObject?> LanguageObjects => Tried;

    private static Dictionary<Language, LanguageObject?> Tried
    {
        get
        {
            if (_languageObjects is null && !Localization.HasInstance)
                Debug.LogError("Could not find a Localization Settings file in Resources.");
            return _languageObjects ??= [];
        }
    }

    public static void CheckImportLanguage(Language language)
    {
        if (Tried.ContainsKey(language) || !Localization.HasInstance) return;
        if (Localization.Instance!.InputFiles.Find(file => file.Language == language) is { } found) Tried[language] = Read(found);
    }

    public static void CheckImportAllLanguage()
    {
        foreach (Language language in Enum.GetValues<Language>()) CheckImportLanguage(language);
    }

    /// <summary>The text as the file has it.</summary>
    public static bool TryGetTranslation(string? key, Language language, [NotNullWhen(true)] out string? localized)
    {
        localized = key is null ? "NULL_KEY" : null;
        if (key is null) return false;
        CheckImportLanguage(language);
        return Tried.GetValueOrDefault(language)?.GetTranslation(key, out localized) ?? false;
    }

    /// <summary>Forgets all files, so that each is read again.</summary>
    public static void Refresh()
    {
        Debug.LogInfo("Refreshing localization...");
        Tried.Clear();
    }

    private static LanguageObject? Read(LocalizationAsset file)
    {
        if (file.TextAssetPath is not { IsAssigned: true } path) return Fail($"Language asset for {file.Language} not assigned!");
        if (path.LoadFromResources<TextAsset>() is not { } asset) return Fail($"Could not load text asset at path {path.Path}");
        try
        {
            return Json.Read<LanguageObject>(asset.Text);
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or IOException)
        {
            return Fail($"Could not read the language file at path {path.Path}: {error.Message}");
        }
    }

    private static LanguageObject? Fail(string message)
    {
        Debug.LogError(message);
        return null;
    }

    [WhenGameEnds]
    private static void Reset() => _languageObjects = null;
}

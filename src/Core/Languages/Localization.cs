namespace LanguageLocalization;

/// <summary>
/// Knows in which language the game is shown, and finds its texts. Code asks for a text by a key, such as those in the class <c>Texts</c>.
/// </summary>
public class Localization : DataAsset
{
    public const string RESOURCE_NAME = "Localization";

    private static Localization? _instance;

    [Saved] private Language _selectedLanguage;
    [Saved] private Language _fallbackLanguage;
    [Saved] private List<LocalizationAsset> _inputFiles = [];

    /// <summary>The language has changed, so every text must be shown anew.</summary>
    public EngineEvent Localize = new();

    /// <summary>The settings of the game. If it has none, this is null and logs an error.</summary>
    public static Localization? Instance
    {
        get
        {
            if (!HasInstance) Debug.LogError("Could not load Localization Settings from Resources");
            return _instance;
        }
    }

    /// <summary>Whether the game has settings. They are loaded if need be.</summary>
    public static bool HasInstance
    {
        get
        {
            if (_instance == null) _instance = Resources.Load<Localization>(RESOURCE_NAME);
            return _instance is not null;
        }
    }

    /// <summary>One for each language.</summary>
    public List<LocalizationAsset> InputFiles => _inputFiles;

    public Language SelectedLanguage
    {
        get => _selectedLanguage;
        set
        {
            if (value == _selectedLanguage) return;
            _selectedLanguage = value;
            InvokeOnLocalize();
        }
    }

    /// <summary>The language of texts that the selected language lacks.</summary>
    public Language FallbackLanguage { get => _fallbackLanguage; init => _fallbackLanguage = value; }

    /// <summary>Returns whether a language is read from right to left.</summary>
    public static bool SupportRTL(Language language) => language is Language.Arabic or Language.Hebrew;

    /// <summary>Returns a text in the selected language, ready to be drawn.</summary>
    public static string Get(string? key) => Instance is { } settings ? Get(key, settings._selectedLanguage) : InBrackets(key);

    /// <summary>Returns a text in a language, ready to be drawn.</summary>
    /// <returns>
    /// If that language lacks the text, this is the text in the fallback language, which must be one that is read from left to right. If
    /// that lacks it too, this is the key in brackets.
    /// </returns>
    public static string Get(string? key, Language language)
    {
        if (LocalizationImporter.TryGetTranslation(key, language, out string? text))
            return SupportRTL(language) ? DisplayOrder.Arrange(ArabicLetters.Join(text)) : text;

        if (Instance?._fallbackLanguage is not { } fallback) return InBrackets(key);
        if (!LocalizationImporter.TryGetTranslation(key, fallback, out text)) return InBrackets(key);
        Debug.LogWarning($"Could not find key {key} for current language {language}. Falling back to {fallback} with {text}");
        return text;
    }

    /// <summary>Shows all texts anew.</summary>
    public void InvokeOnLocalize() => Localize.Invoke();

    /// <summary>Selects a language if the game has a file for it that can be read.</summary>
    /// <returns>Whether it could be read.</returns>
    public bool TrySelectLanguage(Language selected)
    {
        LocalizationImporter.CheckImportLanguage(selected); // reads the file, if that wasn't done yet
        bool isReadable = LocalizationImporter.LanguageObjects.GetValueOrDefault(selected) is not null;
        if (isReadable) SelectedLanguage = selected;
        else Debug.LogWarning($"{selected} is not a supported language.");
        return isReadable;
    }

    /// <summary>Returns the language that matches a device's. If the game doesn't know it, this is the selected language.</summary>
    public Language ConvertSystemLanguage(SystemLanguage device) => FindLanguage(device) ?? _selectedLanguage;

    /// <summary>Returns the language that matches a device's, or null if the game doesn't know it.</summary>
    public static Language? FindLanguage(SystemLanguage device)
    {
        switch (device)
        {
            case SystemLanguage.ChineseSimplified: return Language.SimplifiedChinese;
            case SystemLanguage.ChineseTraditional: return Language.TraditionalChinese;
            default: return Enum.TryParse(Enum.GetName(device), out Language sameName) ? sameName : null;
        }
    }

    /// <summary>
    /// Shows a text in the selected language now, and at every change of language. It may be called again for the same text.
    /// </summary>
    public void AddOnLocalizeEvent(ILocalize localize)
    {
        RemoveOnLocalizeEvent(localize); // or a text that is added again would be shown twice at each change
        Localize.AddListener(localize.OnLocalize);
        localize.OnLocalize();
    }

    /// <summary>Leaves a text as it is at further changes of language.</summary>
    public void RemoveOnLocalizeEvent(ILocalize localize) => Localize.RemoveListener(localize.OnLocalize);

    private static string InBrackets(string? key) => $"[{key}]";

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}

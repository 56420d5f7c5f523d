namespace LanguageLocalization;

/// <summary>The language in which the game is shown, and its texts by key.</summary>
public class Localization : DataAsset
{
    public const string RESOURCE_NAME = "Localization";

    private const string KeyNotFound = "[{0}]";

    private static Localization? _instance;

    [Saved] private Language _selectedLanguage;
    [Saved] private Language _fallbackLanguage;
    [Saved] private List<LocalizationAsset> _inputFiles = [];

    /// <summary>Every text must be shown anew.</summary>
    public EngineEvent Localize = new();

    /// <summary>The settings; none, and an error, if the game has none.</summary>
    public static Localization? Instance
    {
        get
        {
            if (!HasInstance) Debug.LogError("Could not load Localization Settings from Resources");
            return _instance;
        }
    }

    public static bool HasInstance => (_instance = _instance.OrNone() ?? Resources.Load<Localization>(RESOURCE_NAME)) is not null;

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

    /// <summary>Stands in where the selected language lacks a text.</summary>
    public Language FallbackLanguage { get => _fallbackLanguage; init => _fallbackLanguage = value; }

    public static bool SupportRTL(Language language) => language is Language.Arabic or Language.Hebrew;

    /// <summary>The text in the selected language, ready to be drawn.</summary>
    public static string Get(string? key) => Instance is { } settings ? Get(key, settings._selectedLanguage) : Bracketed(key);

    /// <summary>The text ready to be drawn; failing that, the fallback language's; failing that, the key in brackets.</summary>
    public static string Get(string? key, Language language)
    {
        if (LocalizationImporter.TryGetTranslation(key, language, out string? text))
            return SupportRTL(language) ? DisplayOrder.Of(ArabicLetters.Join(text)) : text;

        if (Instance?._fallbackLanguage is not { } fallback || !LocalizationImporter.TryGetTranslation(key, fallback, out text))
            return Bracketed(key);
        Debug.LogWarning($"Could not find key {key} for current language {language}. Falling back to {fallback} with {text}");
        return text;
    }

    public void InvokeOnLocalize() => Localize.Invoke();

    /// <summary>Selects the language if its file can be read.</summary>
    public bool TrySelectLanguage(Language selected)
    {
        LocalizationImporter.CheckImportLanguage(selected);
        bool isReadable = LocalizationImporter.LanguageObjects.GetValueOrDefault(selected) is not null;
        if (isReadable) SelectedLanguage = selected;
        else Debug.LogWarning($"{selected} is not a supported language.");
        return isReadable;
    }

    /// <summary>The game's language for a device's; the selected one for a language that the game does not speak.</summary>
    public Language ConvertSystemLanguage(SystemLanguage device) => FindLanguage(device) ?? _selectedLanguage;

    /// <summary>The game's language for a device's, or none.</summary>
    public static Language? FindLanguage(SystemLanguage device) => device switch
    {
        SystemLanguage.ChineseSimplified => Language.SimplifiedChinese,
        SystemLanguage.ChineseTraditional => Language.TraditionalChinese,
        _ => Enum.TryParse(Enum.GetName(device), out Language sameName) ? sameName : null,
    };

    /// <summary>Localises it now and at every change of language, once however often it is added.</summary>
    public void AddOnLocalizeEvent(ILocalize localize)
    {
        RemoveOnLocalizeEvent(localize);
        Localize.AddListener(localize.OnLocalize);
        localize.OnLocalize();
    }

    public void RemoveOnLocalizeEvent(ILocalize localize) => Localize.RemoveListener(localize.OnLocalize);

    private static string Bracketed(string? key) => string.Format(KeyNotFound, key);

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}

namespace LanguageLocalization;

/// <summary>Says in which file the texts of a language are.</summary>
public class LocalizationAsset(Language language, ObjectPath? textAssetPath)
{
    [Saved] private Language _language = language;
    [Saved] private ObjectPath? _textAssetPath = textAssetPath;

    public Language Language => _language;

    public ObjectPath? TextAssetPath => _textAssetPath;
}

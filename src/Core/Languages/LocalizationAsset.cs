namespace LanguageLocalization;

/// <summary>Where the file of one language lies.</summary>
public class LocalizationAsset(Language language, ObjectPath? textAssetPath)
{
    [Saved] private Language _language = language;
    [Saved] private ObjectPath? _textAssetPath = textAssetPath;

    public Language Language => _language;

    public ObjectPath? TextAssetPath => _textAssetPath;
}

namespace LanguageLocalization;

/// <summary>Chooses the language of the device when the game starts.</summary>
public static class LocalizationManager
{
    [BeforeFirstScene]
    public static void Initialize()
    {
        // A game without any texts is fine, as long as none is asked for. `Instance` alone would log an error.
        if (!Localization.HasInstance) return;
        Localization settings = Localization.Instance!;
        settings.TrySelectLanguage(settings.ConvertSystemLanguage(Platform.Current.Language));
    }
}

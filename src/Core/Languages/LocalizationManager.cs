namespace LanguageLocalization;

/// <summary>Makes the game speak the child's language from its first scene on.</summary>
public static class LocalizationManager
{
    /// <summary>Chooses the device's language. A game without languages says so only when a text is asked for.</summary>
    [BeforeFirstScene]
    public static void Initialize()
    {
        if (Localization.HasInstance && Localization.Instance is { } settings)
            settings.TrySelectLanguage(settings.ConvertSystemLanguage(Platform.Current.Language));
    }
}

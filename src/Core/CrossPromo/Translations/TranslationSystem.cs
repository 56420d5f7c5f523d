namespace Framework.Core;

/// <summary>Where the promotion's texts are found.</summary>
public sealed class TranslationSystem
{
    private static TranslationSystem? _instance;

    private TranslationSystem(Translator translator) => Translator = translator;

    /// <summary>None, and an error, in a game that has no translator.</summary>
    public static TranslationSystem? Instance => _instance ??= Create();

    public Translator Translator { get; }

    private static TranslationSystem? Create()
    {
        if (Resources.Load<Translator>(Translator.RESOURCE_NAME).OrNone() is { } translator) return new TranslationSystem(translator);
        Debug.LogError($"Could not find a scriptable of type translator with name {Translator.RESOURCE_NAME} in Resources");
        return null;
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}

namespace Framework.Core;

/// <summary>Gives access to the game's <see cref="Core.Translator"/>, which knows the texts about other games of the family.</summary>
public sealed class TranslationSystem
{
    private static TranslationSystem? _instance;

    private TranslationSystem(Translator translator) => Translator = translator;

    /// <summary>The only instance. Null if the game's content has no translator, which is logged as an error.</summary>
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

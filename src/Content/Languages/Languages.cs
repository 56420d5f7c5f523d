using LanguageLocalization;

namespace Content;

/// <summary>
/// The texts of the game in all languages. There is a JSON file in this folder for each <see cref="Language"/>, of the same name. The build
/// generates a constant of <c>Texts</c> for each key.
/// </summary>
public static class Languages
{
    /// <summary>The files, in the order of <see cref="Language"/>.</summary>
    public static readonly IReadOnlyList<Asset<TextAsset>> Files =
        [.. Enum.GetNames<Language>().Select(name => new Asset<TextAsset>(name, () => new TextAsset(() => Read(name))))];

    /// <summary>Tells the game which file belongs to which language.</summary>
    public static readonly Asset<Localization> Settings = new(Localization.RESOURCE_NAME, () =>
    {
        var settings = new Localization { FallbackLanguage = Language.English };
        foreach ((Language language, Asset<TextAsset> file) in Enum.GetValues<Language>().Zip(Files))
            settings.InputFiles.Add(new LocalizationAsset(language, ObjectPath.To(file)));
        return settings;
    });

    private static string Read(string name)
    {
        using var file = new StreamReader(typeof(Languages).Assembly.GetManifestResourceStream($"Languages/{name}.json")
            ?? throw new FileNotFoundException($"There is no Languages/{name}.json."));
        return file.ReadToEnd();
    }
}

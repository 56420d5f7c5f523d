using LanguageLocalization;

namespace Content;

/// <summary>The JSON files of this folder, one a language.</summary>
public static class Languages
{
    public static readonly IReadOnlyList<Asset<TextAsset>> Files =
        [.. Enum.GetNames<Language>().Select(name => new Asset<TextAsset>(name, () => new TextAsset(() => Read(name))))];

    public static readonly Asset<Localization> Settings = new(Localization.RESOURCE_NAME, () =>
    {
        var settings = new Localization { FallbackLanguage = Language.English };
        settings.InputFiles.AddRange(
            Enum.GetValues<Language>().Zip(Files, (language, file) => new LocalizationAsset(language, ObjectPath.To(file))));
        return settings;
    });

    private static string Read(string name)
    {
        using var file = new StreamReader(typeof(Languages).Assembly.GetManifestResourceStream($"Languages/{name}.json")
            ?? throw new FileNotFoundException($"There is no Languages/{name}.json."));
        return file.ReadToEnd();
    }
}

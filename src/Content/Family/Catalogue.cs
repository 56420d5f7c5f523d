namespace Content;

/// <summary>How this app knows the others of the family: by a list of its own, and by a file host, if it is given one.</summary>
public static class Catalogue
{
    /// <summary>Its last entry is no game of its own: it leads to the page from which the core app is installed.</summary>
    public static readonly Asset<TextAsset> BuiltIn = new("StreetData/data", () => new TextAsset(ReadList));

    public static readonly Asset<ScriptableWebFileClient> Host =
        new("FileHost", () => new ScriptableWebFileClient { ConfigFileUrl = $"{WebTransport.HOST}/hosting.json" });

    public static readonly Asset<AppSettings> Settings = new(AppSettings.RESOURCE_NAME, () => new AppSettings
    {
        DevelopmentFileClient = Host,
        ReleaseFileClient = Host,
        AppGroup = "talloway",
    });

    /// <summary>The games that the built-in list names, each once.</summary>
    public static IEnumerable<GamesData.MinimalGameData> Games =>
        JsonHelper.GetJsonArray<GamesData.MinimalGameData>(BuiltIn.Value.Text).DistinctBy(game => game.identifier);

    private static string ReadList()
    {
        using var list = new StreamReader(typeof(Catalogue).Assembly.GetManifestResourceStream("StreetData/data")!);
        return list.ReadToEnd();
    }
}

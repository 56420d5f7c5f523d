namespace Content;

/// <summary>
/// How the game knows the other games of the family: by a list that is built in, and by newer documents from a web host, if it is started
/// with one.
/// </summary>
public static class Catalogue
{
    /// <summary>
    /// The built-in list, which is the file data.json. Its last entry has the same identifier as the first. It stands for the page in the
    /// store from which the game at home can be installed.
    /// </summary>
    public static readonly Asset<TextAsset> BuiltIn = new("StreetData/data", () => new TextAsset(ReadList));

    /// <summary>The client that downloads files from the web host. Its address is given at the start of the program.</summary>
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

namespace Content;

/// <summary>
/// How the game knows the other games of the family: by a list that is built in, and by newer documents from a web host, if it is started
/// with one.
/// </summary>
public static class Catalogue
{
    // The name of the built-in list, both among the game's assets and among the files in this assembly (Content.csproj).
    private const string LIST_NAME = "StreetData/data";

    /// <summary>
    /// The built-in list of games, as JSON. The game at home is in it twice: the last entry only stands for the page in the store from
    /// which that game can be installed.
    /// </summary>
    public static readonly Asset<TextAsset> BuiltIn = new(LIST_NAME, () => new TextAsset(ReadList));

    /// <summary>The client that downloads files from the web host. Its address is given at the start of the program.</summary>
    public static readonly Asset<ScriptableWebFileClient> FileClient =
        new("FileHost", () => new ScriptableWebFileClient { ConfigFileUrl = $"{WebTransport.HOST}/hosting.json" });

    /// <summary>Tells the framework where to find newer documents about the games.</summary>
    public static readonly Asset<AppSettings> Settings = new(AppSettings.RESOURCE_NAME, () => new AppSettings
    {
        // Whoever starts the program chooses the host, so developers need no other client than players.
        DevelopmentFileClient = FileClient,
        ReleaseFileClient = FileClient,
        AppGroup = "talloway",
    });

    /// <summary>The games that the built-in list names, each once.</summary>
    public static IEnumerable<GamesData.MinimalGameData> Games =>
        JsonHelper.GetJsonArray<GamesData.MinimalGameData>(BuiltIn.Value.Text).DistinctBy(game => game.identifier);

    private static string ReadList()
    {
        using var list = new StreamReader(typeof(Catalogue).Assembly.GetManifestResourceStream(LIST_NAME)!);
        return list.ReadToEnd();
    }
}

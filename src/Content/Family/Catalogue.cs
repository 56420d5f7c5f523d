namespace Content;

/// <summary>The apps of the family as this one knows them without a host.</summary>
public static class Catalogue
{
    /// <summary>Not a game of its own: it leads to the page from which the core app is installed.</summary>
    public const int STORE_LINK_ID = 3001;

    /// <summary>The two apps that are there, and those that are still to come.</summary>
    public static readonly IReadOnlyList<GamesData.MinimalGameData> Apps =
    [
        App(Content.App.GAME_ID, Content.App.IDENTIFIER, "Talloway"),
        App(Content.App.SEA_GAME_ID, Content.App.SEA, "Talloway Sea"),
        App(2003, "talloway.bakery", "Talloway Bakery"),
        App(2004, "talloway.castle", "Talloway Castle"),
        App(2005, "talloway.dinosaurs", "Talloway Dinosaurs"),
        App(2006, "talloway.fairies", "Talloway Fairies"),
        App(2007, "talloway.hospital", "Talloway Hospital"),
        App(2008, "talloway.racing", "Talloway Racing"),
        App(2009, "talloway.space", "Talloway Space", isPublished: false),
        App(2010, "talloway.zoo", "Talloway Zoo", isPublished: false),
        App(STORE_LINK_ID, Content.App.IDENTIFIER, "Talloway"),
    ];

    public static readonly Asset<TextAsset> List =
        new("StreetData/data", () => new TextAsset($"[{string.Join(",\n", Apps.Select(app => Json.Write(app)))}]"));

    /// <summary>The file host, if the game was given one.</summary>
    public static readonly Asset<ScriptableWebFileClient> Host =
        new("FileHost", () => new ScriptableWebFileClient { ConfigFileUrl = $"{WebTransport.HOST}/hosting.json" });

    public static readonly Asset<AppSettings> Settings = new(AppSettings.RESOURCE_NAME, () => new AppSettings
    {
        DevelopmentFileClient = Host,
        ReleaseFileClient = Host,
        AppGroup = "talloway",
    });

    private static GamesData.MinimalGameData App(int id, string identifier, string name, bool isPublished = true) => new()
    {
        id = id,
        identifier = identifier,
        name = name,
        is_published = isPublished,
        url_scheme = identifier.Replace(".", ""),
    };
}

namespace Framework.Core;

/// <summary>
/// Says from which web host <see cref="GamesData"/> gets the list of the family's games, and under which names it finds things there.
/// </summary>
[Saved]
public class AppSettings : DataAsset
{
    /// <summary>The name by which the game finds this asset.</summary>
    public const string RESOURCE_NAME = "AppSettings";

    [NotSaved] public string? ScriptableFileName; // not used

    // The web hosts for development builds and for released games.
    public ScriptableWebFileClient? DevelopmentFileClient;
    public ScriptableWebFileClient? ReleaseFileClient;

    public string AppGroup = ""; // the list on the host has several groups of games; this is the name of the one for this game

    // The names of two properties in the host's documents.
    public string UrlPropertyKey = "click_url"; // the template for the addresses of the pages from which games can be installed
    public string UrlSchemeKey = "url_scheme"; // the scheme of links that open a game

    // The key of the list among the host's files. All platforms use AndroidConfigurationKey. Only the save format asks for the other three.
    public string FallbackConfigurationKey = "fallback/Configs/talloway_street_data.json";
    public string AndroidConfigurationKey = "android/Configs/talloway_street_data.json";
    public string AmazonConfigurationKey = "amazon/Configs/talloway_street_data.json";
    public string IosConfigurationKey = "ios/Configs/talloway_street_data.json";

    public string LocalPathInProvider = "AppStatus/"; // the folder on the host that contains the list and the icons; must end with "/"

    /// <summary>The web host for this build of the game. Null if there is none.</summary>
    public ScriptableWebFileClient? FileClient => Platform.Current.IsDevelopment ? DevelopmentFileClient : ReleaseFileClient;
}

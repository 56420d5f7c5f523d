namespace Framework.Core;

/// <summary>Where this app's catalogue of the family comes from, and by which names it finds things there.</summary>
[Saved]
public class AppSettings : DataAsset
{
    public const string RESOURCE_NAME = "AppSettings";

    [NotSaved] public string? ScriptableFileName;

    public ScriptableWebFileClient? DevelopmentFileClient;
    public ScriptableWebFileClient? ReleaseFileClient;
    public string AppGroup = ""; // this app's group in the published configuration

    public string UrlPropertyKey = "click_url";
    public string UrlSchemeKey = "url_scheme";

    // Every platform goes by Android's key; only the save format asks for the others.
    public string FallbackConfigurationKey = "fallback/Configs/talloway_street_data.json";
    public string AndroidConfigurationKey = "android/Configs/talloway_street_data.json";
    public string AmazonConfigurationKey = "amazon/Configs/talloway_street_data.json";
    public string IosConfigurationKey = "ios/Configs/talloway_street_data.json";
    public string LocalPathInProvider = "AppStatus/"; // put before each key

    public ScriptableWebFileClient? FileClient => Platform.Current.IsDevelopment ? DevelopmentFileClient : ReleaseFileClient;
}

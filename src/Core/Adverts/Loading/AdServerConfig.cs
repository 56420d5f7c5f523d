using System.Globalization;

namespace Framework.Ads;

/// <summary>Where the host says which networks are on, and the list that counts while it cannot be asked.</summary>
public class AdServerConfig : DataAsset
{
    public const string ResourcesConfigName = "AdServerConfig";

    [Saved] private AdNetworkInfo[] _config = [];
    public string AndroidConfigurationKey = ""; // "{0}" stands for this app's identifier
    public string FallbackConfigurationKey = "";
    public string AmazonConfigurationKey = "";
    public string HuaweiConfigurationKey = "";
    public string IosConfigurationKey = "";
    public ScriptableWebFileClient? WebFileClientDev; // of development builds
    public ScriptableWebFileClient? WebFileClientRelease;

    public AdNetworkInfo[] Config { init => _config = value; }

    private ScriptableWebFileClient? Client =>
        Platform.Current.IsDevelopment && WebFileClientDev != null ? WebFileClientDev : WebFileClientRelease;

    public static Task<AdServerConfig> LoadAsync() => AdSettings.LoadAsync<AdServerConfig>(ResourcesConfigName);

    /// <summary>The networks that the host names, or else the app's own list.</summary>
    public async Task<AdNetworks> InitializeAsync()
    {
        string key = string.Format(CultureInfo.InvariantCulture, AndroidConfigurationKey, Platform.Current.AppIdentifier);
        Log.Information($"Ad priority config key: {key}");
        try
        {
            if (Client.OrNone() is { } client)
            {
                if (await client.LoadObjectFromJsonAsync<AdNetworks>(key) is { } published) return published;
                Log.Error("No ads configuration found");
            }
        }
        catch (InternetNotReachableException)
        {
            // The game has a list of its own.
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
        return new AdNetworks { config = _config };
    }
}

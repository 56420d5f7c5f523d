using System.Globalization;

namespace Framework.Ads;

/// <summary>
/// Knows where the web host keeps the list of advert networks to use. It also has a list of its own, for when the host can't be reached.
/// </summary>
public class AdServerConfig : DataAsset
{
    /// <summary>The name under which the game finds this asset.</summary>
    public const string ResourcesConfigName = "AdServerConfig";

    [Saved] private AdNetworkInfo[] _config = []; // the list for when the host can't be reached

    // The key of the list among the host's files; "{0}" in it stands for this app's identifier. All platforms use Android's key.
    public string AndroidConfigurationKey = "";
    public string FallbackConfigurationKey = ""; // not used
    public string AmazonConfigurationKey = ""; // not used
    public string HuaweiConfigurationKey = ""; // not used
    public string IosConfigurationKey = ""; // not used

    public ScriptableWebFileClient? WebFileClientDev; // the host for development builds; if null, they use the other one
    public ScriptableWebFileClient? WebFileClientRelease; // null in a game without a host

    public AdNetworkInfo[] Config { init => _config = value; }

    private ScriptableWebFileClient? Client =>
        Platform.Current.IsDevelopment && WebFileClientDev != null ? WebFileClientDev : WebFileClientRelease;

    public static Task<AdServerConfig> LoadAsync() => AdSettings.LoadAsync<AdServerConfig>(ResourcesConfigName);

    /// <summary>Returns the host's list of networks, or the built-in list if the host has none or can't be reached.</summary>
    public async Task<AdNetworks> InitializeAsync()
    {
        string key = string.Format(CultureInfo.InvariantCulture, AndroidConfigurationKey, Platform.Current.AppIdentifier);
        Log.Information($"Ad priority config key: {key}");
        try
        {
            if (Client.OrNone() is { } client)
            {
                AdNetworks? published = await client.LoadObjectFromJsonAsync<AdNetworks>(key);
                if (published is not null) return published;
                Log.Error("No ads configuration found");
            }
        }
        catch (InternetNotReachableException)
        {
            // Being offline is no fault, and the built-in list will do.
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
        return new AdNetworks { config = _config };
    }
}

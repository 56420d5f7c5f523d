using System.Globalization;

namespace Framework.Ads;

/// <summary>
/// Knows where the web host keeps the list of advert networks to use. There is also a built-in list, for when the host can't be reached.
/// </summary>
public class AdServerConfig : DataAsset
{
    /// <summary>The name under which the game finds this asset.</summary>
    public const string ResourcesConfigName = "AdServerConfig";

    [Saved] private AdNetworkInfo[] _config = []; // the built-in list

    // The key of the list among the host's files, on all platforms. "{0}" in it stands for this app's identifier.
    public string AndroidConfigurationKey = "";

    // Only the save format needs these keys.
    public string FallbackConfigurationKey = "";
    public string AmazonConfigurationKey = "";
    public string HuaweiConfigurationKey = "";
    public string IosConfigurationKey = "";

    public ScriptableWebFileClient? WebFileClientDev; // the host for development builds; if null, they use the other one
    public ScriptableWebFileClient? WebFileClientRelease; // null in a game without a host

    public AdNetworkInfo[] BuiltInNetworks { init => _config = value; }

    private ScriptableWebFileClient? Client =>
        Platform.Current.IsDevelopment && WebFileClientDev != null ? WebFileClientDev : WebFileClientRelease;

    public static Task<AdServerConfig> LoadAsync() => AdSettings.LoadAsync<AdServerConfig>(ResourcesConfigName);

    /// <summary>Loads the host's list of networks, or returns the built-in one if the host has none or can't be reached.</summary>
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

namespace Framework.Ads;

/// <summary>The settings for the adverts of a network that only has adverts for children.</summary>
public class KidozAdsConfig : DataAsset
{
    /// <summary>The name under which the game finds this asset.</summary>
    public const string ResourcesConfigName = "KidozAdsConfiguration";

    // The account of the game's maker at this network.
    [Saved] private string _developerId = "";
    [Saved] private string _securityToken = "";

    [Saved] private bool _enableBanner = true;
    [Saved] private bool _enableInterstitial = true;
    [Saved] private KidozBannerPosition _bannerPosition = KidozBannerPosition.Bottom;

    public string DeveloperId => _developerId;

    public string SecurityToken => _securityToken;

    public bool EnableBanner { get => _enableBanner; set => _enableBanner = value; }

    public bool EnableInterstitial { get => _enableInterstitial; init => _enableInterstitial = value; }

    public KidozBannerPosition BannerPosition { get => _bannerPosition; init => _bannerPosition = value; }

    public static Task<KidozAdsConfig> LoadAsync() => AdSettings.LoadAsync<KidozAdsConfig>(ResourcesConfigName);
}

/// <summary>The edge of the screen at which the banner lies.</summary>
public enum KidozBannerPosition { Top, Bottom }

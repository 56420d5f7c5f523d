namespace Framework.Ads;

/// <summary>The settings of the first network for children.</summary>
public class KidozAdsConfig : DataAsset
{
    public const string ResourcesConfigName = "KidozAdsConfiguration";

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

/// <summary>As this network counts.</summary>
public enum KidozBannerPosition { Top, Bottom }

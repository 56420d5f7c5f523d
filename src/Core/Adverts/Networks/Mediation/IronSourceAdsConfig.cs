namespace Framework.Ads;

/// <summary>The settings for the adverts of the mediation network, which passes on the adverts of other networks.</summary>
public class IronSourceAdsConfig : DataAsset
{
    /// <summary>The name under which the game finds this asset.</summary>
    public const string ResourcesConfigName = "IronSourceAdsConfiguration";

    [Saved] private bool _enableAdapterDebug; // not used
    [Saved] private bool _enableIntegrationHelper; // not used
    [Saved] private bool _enableBanner = true;
    [Saved] private bool _enableInterstitial = true;
    [Saved] private IronSourceCustomBannerSize _customBannerSize = new(); // can make the banner's size follow from the screen's width
    [Saved] private bool _shouldUseAdmobAdaptiveBanner; // not used
    [Saved] private BannerSizes _bannerSizes; // the size of the banner, unless _customBannerSize is switched on
    [Saved] private BannerPosition _bannerPosition = BannerPosition.Top;
    [Saved] private string _androidKey = ""; // the account of the game's maker at this network, on all platforms
    [Saved] private string _iosKey = ""; // not used
    [Saved] private string _amazonKey = ""; // not used

    public bool EnableAdapterDebug => _enableAdapterDebug;

    public bool EnableIntegrationHelper => _enableIntegrationHelper;

    public bool EnableBanner { get => _enableBanner; set => _enableBanner = value; }

    public bool EnableInterstitial { get => _enableInterstitial; init => _enableInterstitial = value; }

    public IronSourceCustomBannerSize CustomBannerSize { get => _customBannerSize; init => _customBannerSize = value; }

    public bool ShouldUseAdmobAdaptiveBanner { get => _shouldUseAdmobAdaptiveBanner; set => _shouldUseAdmobAdaptiveBanner = value; }

    public BannerSizes BannerSize { get => _bannerSizes; set => _bannerSizes = value; }

    public BannerPosition BannerPosition { get => _bannerPosition; init => _bannerPosition = value; }

    public string Key => _androidKey;

    public static Task<IronSourceAdsConfig> LoadAsync() => AdSettings.LoadAsync<IronSourceAdsConfig>(ResourcesConfigName);
}

/// <summary>The edge of the screen at which the banner lies. The numbers are those of the network.</summary>
public enum BannerPosition { Top = 1, Bottom = 2 }

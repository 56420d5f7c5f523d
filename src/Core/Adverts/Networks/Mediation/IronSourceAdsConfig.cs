namespace Framework.Ads;

/// <summary>The mediation network's settings.</summary>
public class IronSourceAdsConfig : DataAsset
{
    public const string ResourcesConfigName = "IronSourceAdsConfiguration";

    [Saved] private bool _enableAdapterDebug;
    [Saved] private bool _enableIntegrationHelper;
    [Saved] private bool _enableBanner = true;
    [Saved] private bool _enableInterstitial = true;
    [Saved] private IronSourceCustomBannerSize _customBannerSize = new();
    [Saved] private bool _shouldUseAdmobAdaptiveBanner;
    [Saved] private BannerSizes _bannerSizes;
    [Saved] private BannerPosition _bannerPosition = BannerPosition.Top;
    [Saved] private string _androidKey = "";
    [Saved] private string _iosKey = "";
    [Saved] private string _amazonKey = "";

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

/// <summary>As the mediation network counts.</summary>
public enum BannerPosition { Top = 1, Bottom = 2 }

namespace Framework.Ads;

/// <summary>The settings for the adverts of a network that only has adverts for children.</summary>
public class SaAdsConfig : DataAsset
{
    /// <summary>The name under which the game finds this asset.</summary>
    public const string ResourcesConfigName = "SuperAwesomeAdsConfiguration";

    [Saved] private bool _enableBanner = true;
    [Saved] private bool _enableInterstitial = true;
    [Saved] private SaBannerAdsConfig _bannerConfig = new();
    [Saved] private SaInterstitialAdsConfig _interstitialConfig = new();
    [Saved] private AdKeyConfig _keyConfig = null!; // the numbers by which the network knows the adverts

    public bool EnableBanner { get => _enableBanner; init => _enableBanner = value; }

    public bool EnableInterstitial { get => _enableInterstitial; init => _enableInterstitial = value; }

    public SaBannerAdsConfig BannerConfig { get => _bannerConfig; init => _bannerConfig = value; }

    public SaInterstitialAdsConfig InterstitialConfig { get => _interstitialConfig; init => _interstitialConfig = value; }

    public AdKeyConfig KeyConfig { get => _keyConfig; init => _keyConfig = value; }

    public static Task<SaAdsConfig> LoadAsync() => AdSettings.LoadAsync<SaAdsConfig>(ResourcesConfigName);
}

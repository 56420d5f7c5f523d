namespace Framework.Ads;

/// <summary>
/// Sets up a network that only has adverts for children, with the settings of <see cref="SaAdsConfig"/>. The network's code doesn't run on
/// old releases of Android.
/// </summary>
public sealed class SaAdSystemInstaller : IInitializeAdSystem, IValidateAdSystem
{
    public int Priority { get; set; }

    public string NetworkName { get; set; } = AdNetworkNames.SUPER_AWESOME;

    public async Task<(IBannerAd Banner, IInterstitialAd Interstitial)> InitializeAsync(CancellationToken cancellation)
    {
        SaAdsConfig settings = await SaAdsConfig.LoadAsync();
        cancellation.ThrowIfCancellationRequested();

        IAdNetwork network = Platform.Current.Ads.GetNetwork(NetworkName);
        AdKeyConfig keys = settings.KeyConfig;
        var banner = new SaBannerAd(network, keys.Banner, settings.BannerConfig) { Enabled = settings.EnableBanner };
        var interstitial = new SaInterstitialAd(network, keys.Interstitial, settings.InterstitialConfig)
        {
            Enabled = settings.EnableInterstitial,
        };
        network.Initialize(default); // this network asks for no account
        return (banner, interstitial);
    }

    public bool ShouldUse()
    {
        if (Platform.Current.Kind != PlatformKind.Android) return true;
        int level = Android.Version.SDK_INT;
        Log.Information($"this is the sdk level {level}");
        return level >= Android.VersionCodes.Oreo;
    }
}

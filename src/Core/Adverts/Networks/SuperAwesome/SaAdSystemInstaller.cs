namespace Framework.Ads;

/// <summary>Gets the second network for children ready, which wants a tablet that is not too old.</summary>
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
        network.Initialize(default);
        return (banner, interstitial);
    }

    public bool ShouldUse()
    {
        if (Platform.Current.Kind != PlatformKind.Android || Platform.Current.IsInEditor) return true;
        int level = Android.Version.SDK_INT;
        Log.Information($"this is the sdk level {level}");
        return level >= Android.VersionCodes.Oreo;
    }
}

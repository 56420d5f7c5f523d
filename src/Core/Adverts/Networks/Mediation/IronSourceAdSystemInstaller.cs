namespace Framework.Ads;

/// <summary>Gets the network ready that passes on other networks' adverts.</summary>
public sealed class IronSourceAdSystemInstaller : IInitializeAdSystem
{
    public int Priority { get; set; }

    public string NetworkName { get; set; } = AdNetworkNames.IRON_SOURCE;

    public async Task<(IBannerAd Banner, IInterstitialAd Interstitial)> InitializeAsync(CancellationToken cancellation)
    {
        IronSourceAdsConfig settings = await IronSourceAdsConfig.LoadAsync();
        cancellation.ThrowIfCancellationRequested();

        IAdNetwork network = Platform.Current.Ads.GetNetwork(NetworkName);
        var banner = new IronSourceBannerAd(
            network, IronSourceBannerSize.Named(settings.BannerSize), settings.BannerPosition, settings.CustomBannerSize,
            settings.ShouldUseAdmobAdaptiveBanner);
        banner.Enabled = settings.EnableBanner;
        var interstitial = new IronSourceInterstitialAd(network) { Enabled = settings.EnableInterstitial };
        network.Initialize(new AdAccount(settings.Key));
        return (banner, interstitial);
    }
}

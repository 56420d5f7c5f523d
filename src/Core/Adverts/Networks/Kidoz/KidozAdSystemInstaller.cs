namespace Framework.Ads;

/// <summary>Sets up a network that only has adverts for children, with the settings of <see cref="KidozAdsConfig"/>.</summary>
public sealed class KidozAdSystemInstaller : IInitializeAdSystem
{
    public int Priority { get; set; }

    public string NetworkName { get; set; } = AdNetworkNames.KIDOZ;

    public async Task<(IBannerAd Banner, IInterstitialAd Interstitial)> InitializeAsync(CancellationToken cancellation)
    {
        KidozAdsConfig settings = await KidozAdsConfig.LoadAsync();
        cancellation.ThrowIfCancellationRequested();

        IAdNetwork network = Platform.Current.Ads.GetNetwork(NetworkName);
        var banner = new KidozBannerAd(network, settings.BannerPosition) { Enabled = settings.EnableBanner };
        var interstitial = new KidozInterstitialAd(network) { Enabled = settings.EnableInterstitial };
        network.Initialize(new AdAccount(settings.DeveloperId, settings.SecurityToken));
        await MainThread.Until(() => network.IsInitialized, CancellationToken.None); // this network needs a while
        return (banner, interstitial);
    }
}

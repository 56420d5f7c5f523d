/*
 * Reads the settings asset, creates the banner and the full-screen advert on one shared network
 * object, then starts the network with the account key and returns both.
 */
namespace Framework.Ads;

/// <summary>
/// Sets up the mediation network, which passes on the adverts of other networks, with the settings of <see cref="IronSourceAdsConfig"/>.
/// </summary>
public sealed class IronSourceAdSystemInstaller : IInitializeAdSystem
{
    public int Priority { get; set; }

    public string NetworkName { get; set; } = AdNetworkNames.IRON_SOURCE;

    public async Task<(IBannerAd Banner, IInterstitialAd Interstitial)> InitializeAsync(CancellationToken cancellation)
    {
        IronSourceAdsConfig settings = await IronSourceAdsConfig.LoadAsync();
        // LoadAsync takes no token, so a cancellation while the settings load takes effect only
        // here, before the network is touched.
        cancellation.ThrowIfCancellationRequested();

        IAdNetwork network = Platform.Current.Ads.GetNetwork(NetworkName);
        IronSourceBannerSize bannerSize = IronSourceBannerSize.Named(settings.BannerSize);
        var banner = new IronSourceBannerAd(network, bannerSize, settings.BannerPosition, settings.CustomBannerSize)
        {
            Enabled = settings.EnableBanner,
        };
        var interstitial = new IronSourceInterstitialAd(network) { Enabled = settings.EnableInterstitial };
        network.Initialize(new AdAccount(settings.Key));
        // Unlike KidozAdSystemInstaller, this returns without waiting for IsInitialized, so
        // callers can't take the sign-in as finished.
        return (banner, interstitial);
    }
}

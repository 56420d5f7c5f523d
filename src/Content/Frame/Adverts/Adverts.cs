using Framework.Ads;
using Framework.Extensions.Freemium;

namespace Content;

/// <summary>
/// Sets up adverts: which advertisers the game asks, and where on the screen their banners are. The advertisers are made up, so the keys of
/// their accounts are left empty.
/// </summary>
public static class Adverts
{
    private const float BANNER_HEIGHT = 0.1f; // as a share of the view's height

    public static readonly Asset<AdServerConfig> Server = new(AdServerConfig.ResourcesConfigName, () => new AdServerConfig
    {
        // If the host has this file, its list is used in place of the one below. {0} stands for this app's identifier.
        AndroidConfigurationKey = "Adverts/{0}.json",
        WebFileClientRelease = Catalogue.Host,
        BuiltInNetworks = // the network with the lowest priority number is asked first
        [
            new() { priority = 1, network = AdNetworkNames.KIDOZ, enabled = true },
            new() { priority = 2, network = AdNetworkNames.IRON_SOURCE, enabled = true },
            new() { priority = 3, network = AdNetworkNames.SUPER_AWESOME, enabled = true },
        ],
    });

    // All banners are at the top of the screen, between the menus in the two corners.

    public static readonly Asset<IronSourceAdsConfig> Mediation =
        new(IronSourceAdsConfig.ResourcesConfigName, () => new IronSourceAdsConfig { BannerPosition = BannerPosition.Top });

    public static readonly Asset<KidozAdsConfig> Kidoz =
        new(KidozAdsConfig.ResourcesConfigName, () => new KidozAdsConfig { BannerPosition = KidozBannerPosition.Top });

    private static readonly Asset<AdKeyConfig> _keys = new("AdKeys", () => new AdKeyConfig());

    public static readonly Asset<SaAdsConfig> SuperAwesome = new(SaAdsConfig.ResourcesConfigName, () => new SaAdsConfig
    {
        BannerConfig = new() { Position = SaBannerPosition.Top, Size = SABannerSize.Size728X90 },
        KeyConfig = _keys.Value,
    });

    /// <summary>Adds to the main scene what decides when a banner or a full-screen advert is shown.</summary>
    internal static void Build()
    {
        if (Platform.Current.Ads is LocalAds advertisers) advertisers.PictureFactory = AdvertPictures.Draw;

        // The banner hides while a thing is carried as high as its lower edge, so that nobody taps it by mistake.
        BannerAdHandler banners = new GameObject("Banners").AddComponent<BannerAdHandler>();
        banners.BannerBottomY = Board.Units(Board.HEIGHT * (1 - BANNER_HEIGHT));

        new GameObject("Full-screen adverts").AddComponent<InterstitialAdHandler>();
    }
}

using Framework.Ads;
using Framework.Extensions.Freemium;

namespace Content;

/// <summary>
/// Sets up adverts: which advertisers the game asks, and where on the screen their banners are. All banners are at the top, between the
/// menus in the two corners.
/// </summary>
/// <remarks>
/// There is no real advertising. <see cref="LocalAds"/> plays the part of three advertisers, so the keys of their accounts are left empty.
/// </remarks>
public static class Adverts
{
    private const float BANNER_SHARE_OF_HEIGHT = 0.1f; // how much of the view's height a banner takes up

    public static readonly Asset<AdServerConfig> Server = new(AdServerConfig.ResourcesConfigName, () => new AdServerConfig
    {
        // If the host has this file, its list is used in place of the one below. {0} stands for this app's identifier.
        AndroidConfigurationKey = "Adverts/{0}.json",
        WebFileClientRelease = Catalogue.FileClient,
        BuiltInNetworks = // the network with the lowest priority number is asked first
        [
            new() { priority = 1, network = AdNetworkNames.KIDOZ, enabled = true },
            new() { priority = 2, network = AdNetworkNames.IRON_SOURCE, enabled = true },
            new() { priority = 3, network = AdNetworkNames.SUPER_AWESOME, enabled = true },
        ],
    });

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
        // The advertisers of a computer have no pictures of their own.
        if (Platform.Current.Ads is LocalAds advertisers) advertisers.PictureFactory = AdvertPictures.Draw;

        // While a thing is carried as high as the banner, the banner hides, so that nobody taps it by mistake.
        BannerAdHandler banners = new GameObject("Banners").AddComponent<BannerAdHandler>();
        banners.BannerBottomY = Board.Units(Board.HEIGHT * (1 - BANNER_SHARE_OF_HEIGHT));

        new GameObject("Full-screen adverts").AddComponent<InterstitialAdHandler>();
    }
}

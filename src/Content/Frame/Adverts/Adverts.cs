using Framework.Ads;
using Framework.Extensions.Freemium;

namespace Content;

/// <summary>
/// The adverts that three made-up advertisers show in a game with a host. Their banner lies at the top, between the menus in the
/// corners. The accounts are left empty.
/// </summary>
public static class Adverts
{
    private const float BANNER_BOTTOM = 0.1f; // of the view's height

    public static readonly Asset<AdServerConfig> Server = new(AdServerConfig.ResourcesConfigName, () => new AdServerConfig
    {
        AndroidConfigurationKey = "Adverts/{0}.json",
        WebFileClientRelease = Catalogue.Host,
        Config =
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

    /// <summary>The rules by which the main scene shows them.</summary>
    internal static void Build()
    {
        if (Platform.Current.Ads is LocalAds advertisers) advertisers.Artist = AdvertPictures.Draw;
        new GameObject("Banners").AddComponent<BannerAdHandler>().MaxYPos = Board.Units(Board.HEIGHT * (1 - BANNER_BOTTOM));
        new GameObject("Full-screen adverts").AddComponent<InterstitialAdHandler>();
    }
}

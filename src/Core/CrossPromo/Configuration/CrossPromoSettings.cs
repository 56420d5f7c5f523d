using System.Globalization;

namespace Framework.Core;

/// <summary>Says where the promotion of other games finds its views and documents, and by which keys.</summary>
public class CrossPromoSettings : DataAsset
{
    public const string RESOURCE_NAME = "CrossPromoSettings";

    public ScriptableFileClient? FileClient;
    public ScriptableFileClient? DevelopmentClient; // used instead by development builds

    public PrefabProvider? PromotionScreenProvider; // the page of all games
    public PrefabProvider? ParentalGateProvider; // the sum for grown-ups
    public PrefabProvider? VerticalBannerProvider;

    // Views that a game may do without.
    public PrefabProvider? HorizontalBannerProvider;
    public PrefabProvider? CarouselBannerProvider;
    public PrefabProvider? CarouselScreenProvider;

    public string? CornerVariantPropertyKey; // the key of the host's option that names one of the following banners
    public ProviderVariant[]? CornerBanners;

    public string UseParentalGateKey = "parental_gate"; // the key of a group's option: false if its games open without the sum
    public string UrlPropertyKey = "click_url"; // the key of the option with the address of a game's web page

    // Keys of the configuration on the web host, for each kind of device. "{0}" stands for this game's identifier.
    public string? FallbackConfigurationKey;
    public string? AndroidConfigurationKey;
    public string? IosConfigurationKey; // not used

    public string IdentifierShortnerKey = "CrossPromo/BundleIdentifierShortner.json"; // see BundleIdentifierShortner
    public string LocalPathInProvider = "CrossPromo/"; // the folder on the web host in which all of these keys are

    /// <summary>The corner banner that is shown if the host's configuration chooses none that exists.</summary>
    public PrefabProvider? DefaultCornerBanner => CornerBanners is [var first, ..] ? first.Provider : null;

    /// <summary>The views that are fetched before the banners appear, because a tap on a banner may open them.</summary>
    public IEnumerable<PrefabProvider?> ProvidersToPreload => [ParentalGateProvider, PromotionScreenProvider, CarouselScreenProvider];

    /// <summary>The key of this game's configuration for this kind of device.</summary>
    internal string ConfigurationKey
    {
        get
        {
            bool isAndroid = Platform.Current.Kind == PlatformKind.Android;
            string? template = isAndroid ? AndroidConfigurationKey : FallbackConfigurationKey;
            return string.Format(CultureInfo.InvariantCulture, template ?? "", Platform.Current.AppIdentifier);
        }
    }

    /// <param name="variant">The name of the banner in the host's configuration.</param>
    /// <returns>False if there is no such banner.</returns>
    public bool TryGetCornerBannerProvider(string? variant, out PrefabProvider? provider)
    {
        ProviderVariant? found = CornerBanners?.FirstOrDefault(banner => banner.Variant == variant);
        provider = found?.Provider;
        return found is not null;
    }

    /// <summary>One of the corner banners from which the host's configuration chooses.</summary>
    public class ProviderVariant
    {
        public string? Variant; // its name in the configuration
        public PrefabProvider? Provider;
    }
}

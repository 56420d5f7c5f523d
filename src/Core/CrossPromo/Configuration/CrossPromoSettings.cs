using System.Globalization;

namespace Framework.Core;

/// <summary>Where the promotion's documents and views come from, and by which names it finds things there.</summary>
public class CrossPromoSettings : DataAsset
{
    public const string RESOURCE_NAME = "CrossPromoSettings";

    public ScriptableFileClient? FileClient;
    public ScriptableFileClient? DevelopmentClient; // of development builds

    public PrefabProvider? PromotionScreenProvider;
    public PrefabProvider? ParentalGateProvider;
    public PrefabProvider? VerticalBannerProvider;
    public PrefabProvider? HorizontalBannerProvider;
    public PrefabProvider? CarouselBannerProvider;
    public PrefabProvider? CarouselScreenProvider;

    public string? CornerVariantPropertyKey;
    public ProviderVariant[]? CornerBanners;

    public string UseParentalGateKey = "parental_gate";
    public string UrlPropertyKey = "click_url";

    // In these, "{0}" stands for this app's identifier.
    public string? FallbackConfigurationKey;
    public string? AndroidConfigurationKey;
    public string? IosConfigurationKey;

    public string IdentifierShortnerKey = "CrossPromo/BundleIdentifierShortner.json";
    public string LocalPathInProvider = "CrossPromo/"; // put before each key

    public PrefabProvider? DefaultCornerBanner => CornerBanners is [var first, ..] ? first.Provider : null;

    public IEnumerable<PrefabProvider?> ProvidersToPreload => [ParentalGateProvider, PromotionScreenProvider, CarouselScreenProvider];

    /// <summary>The key of this app's configuration on this kind of device.</summary>
    internal string ConfigurationKey => string.Format(
        CultureInfo.InvariantCulture,
        (Platform.Current.Kind == PlatformKind.Android ? AndroidConfigurationKey : FallbackConfigurationKey) ?? "",
        Platform.Current.AppIdentifier);

    public bool TryGetCornerBannerProvider(string? variant, out PrefabProvider? provider)
    {
        ProviderVariant? found = CornerBanners?.FirstOrDefault(banner => banner.Variant == variant);
        provider = found?.Provider;
        return found is not null;
    }

    /// <summary>A corner banner that the configuration can choose.</summary>
    public class ProviderVariant
    {
        public string? Variant;
        public PrefabProvider? Provider;
    }
}

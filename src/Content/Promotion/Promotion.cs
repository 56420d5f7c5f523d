namespace Content;

/// <summary>
/// The settings with which the main menu promotes other games of the family. They name the views, which are all in this folder, and the
/// documents of the web host that say which games the views show.
/// </summary>
public static class Promotion
{
    // The document that says which games are shown. {0} stands for the identifier of the running game.
    private const string CONFIGURATION = "Configs/{0}.json";

    public static readonly Asset<CrossPromoSettings> Settings = new(CrossPromoSettings.RESOURCE_NAME, () => new CrossPromoSettings
    {
        FileClient = Catalogue.FileClient,
        DevelopmentClient = Catalogue.FileClient,
        ParentalGateProvider = _parentsGate,
        PromotionScreenProvider = _gamesPage,
        VerticalBannerProvider = _sidePanel,
        HorizontalBannerProvider = _wideBanner,
        CarouselBannerProvider = _carouselBanner,
        CarouselScreenProvider = _carousel,

        // The web host's documents can have an option with this key. Its value names one of the banners.
        CornerBanners = [new() { Variant = "A", Provider = _cornerA }, new() { Variant = "B", Provider = _cornerB }],
        CornerVariantPropertyKey = "corner_variant",

        FallbackConfigurationKey = CONFIGURATION,
        AndroidConfigurationKey = CONFIGURATION,
        IosConfigurationKey = CONFIGURATION,
    });

    /// <summary>Finds the texts about other games, which also come from the web host.</summary>
    public static readonly Asset<Translator> Translator = new(Framework.Core.Translator.RESOURCE_NAME, () => new Translator
    {
        DefaultTranslationFile = "default.json", // in each of the folders
        TranslationFolders = ["Translations"],
        FileClient = Catalogue.FileClient,
        DevelopmentFileClient = Catalogue.FileClient,
    });

    private static readonly Asset<PrefabProvider> _parentsGate = Provider("parents-gate", ParentsGate.Template);
    private static readonly Asset<PrefabProvider> _gamesPage = Provider("games-page", GamesPage.Template);
    private static readonly Asset<PrefabProvider> _sidePanel = Provider("side-panel", SidePanel.Template);
    private static readonly Asset<PrefabProvider> _wideBanner = Provider("wide-banner", WideBanner.Template);
    private static readonly Asset<PrefabProvider> _carouselBanner = Provider("carousel-banner", CornerPictures.Carousel);
    private static readonly Asset<PrefabProvider> _carousel = Provider("carousel", CarouselPages.Template);
    private static readonly Asset<PrefabProvider> _cornerA = Provider("corner-a", CornerPictures.WithWideFrame);
    private static readonly Asset<PrefabProvider> _cornerB = Provider("corner-b", CornerPictures.WithSlimFrame);

    /// <summary>Makes a provider of a view. It prefers a view that the web host publishes under this name to the game's own.</summary>
    /// <param name="template">The game's own view.</param>
    private static Asset<PrefabProvider> Provider(string name, Asset template) => new($"Promotion/{name}", () => new PrefabProvider
    {
        FallbackSetup = new() { BundleFileKey = $"views/{name}.zip", NameInBundle = name, ResourcesKey = template.Path },
    });
}

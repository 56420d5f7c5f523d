namespace Content;

/// <summary>Where the family's other apps are promoted from.</summary>
public static class Promotion
{
    public static readonly Asset<CrossPromoSettings> Settings = new(CrossPromoSettings.RESOURCE_NAME, () => new CrossPromoSettings
    {
        FileClient = Catalogue.Host,
        DevelopmentClient = Catalogue.Host,
        ParentalGateProvider = _parentsGate,
        CornerVariantPropertyKey = "corner_variant",
        FallbackConfigurationKey = "Configs/{0}.json",
        AndroidConfigurationKey = "Configs/{0}.json",
        IosConfigurationKey = "Configs/{0}.json",
    });

    private static readonly Asset<PrefabProvider> _parentsGate = Provider("parents-gate", ParentsGate.Template);

    /// <summary>The host can publish another view under that name, in place of the one that the game has.</summary>
    private static Asset<PrefabProvider> Provider(string name, Asset template) => new($"Promotion/{name}", () => new PrefabProvider
    {
        FallbackSetup = new() { BundleFileKey = $"views/{name}.zip", NameInBundle = name, ResourcesKey = template.Path },
    });
}

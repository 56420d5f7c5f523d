namespace Framework.Ads;

public class SaInterstitialAdsConfig
{
    [Saved] private bool _enableBackButton;

    public bool EnableBackButton { get => _enableBackButton; init => _enableBackButton = value; }
}

public static class SaInterstitialAdsConfigExtension
{
    /// <summary>The picture itself is as wide as the screen, which this game never turns.</summary>
    public static AdRequest Apply(this SaInterstitialAdsConfig settings, AdRequest request) =>
        request with { IsClosedByBack = settings.EnableBackButton };
}

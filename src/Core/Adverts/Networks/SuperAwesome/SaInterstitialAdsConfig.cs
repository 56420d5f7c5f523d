namespace Framework.Ads;

/// <summary>The settings of <see cref="SaInterstitialAd"/>.</summary>
public class SaInterstitialAdsConfig
{
    [Saved] private bool _enableBackButton; // the device's back key closes the advert

    public bool EnableBackButton { get => _enableBackButton; init => _enableBackButton = value; }
}

public static class SaInterstitialAdsConfigExtension
{
    /// <summary>Returns a copy of a request with these settings. It needs no size, because the advert fills the screen.</summary>
    public static AdRequest Apply(this SaInterstitialAdsConfig settings, AdRequest request) =>
        request with { IsClosedByBack = settings.EnableBackButton };
}

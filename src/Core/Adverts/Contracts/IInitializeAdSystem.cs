namespace Framework.Ads;

/// <summary>Gets one network ready to serve adverts.</summary>
public interface IInitializeAdSystem
{
    /// <summary>The lowest comes first.</summary>
    int Priority { get; set; }

    string NetworkName { get; set; }

    Task<(IBannerAd Banner, IInterstitialAd Interstitial)> InitializeAsync(CancellationToken cancellation);
}

/// <summary>An installer that may keep its network out.</summary>
public interface IValidateAdSystem
{
    bool ShouldUse();
}
